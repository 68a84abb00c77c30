/** Runs in Vite, which alone can load the whole client: shows samples without a screen, and presses what can be pressed. */
import '../../src/engine/headless/globals';
import '../../tests/headless/modules';
import { OperateEnum } from '../../src/core/enums/OperateEnum';
import { ServerGameState } from '../../src/core/enums/ServerGameState';
import { LoadStatics } from '../../src/core/LoadStatics';
import {
  Button,
  input,
  type Node,
  resetScenes,
  root,
  ScrollView,
  scenes,
  screen,
  type Vec2,
} from '../../src/engine';
import { boxOnScreen } from '../../src/engine/2d/boxOnScreen';
import { TouchTarget } from '../../src/engine/2d/touch';
import { TouchArea } from '../../src/engine/2d/touchArea';
import { HeadlessApp, HeadlessHost } from '../../src/engine/headless';
import { openGallery } from '../../src/gallery';
import { loadSamples, type Samples } from '../../src/gallery/samples';
import { launch } from '../../src/launch';
import { CmdType } from '../../src/net/CmdType';
import { RoomCmd } from '../../src/net/messages';
import { MineCardRaycast } from '../../src/table/cards/MineCardRaycast';
import { showTable } from '../../src/table/ui/panel/panel.sample';
import type { Display } from '../../tests/minigame/displays';
import { Thumb } from './thumb';

/** Of 200 presses, how many did what was meant, and how many something else. */
export interface Hits {
  right: number;
  wrong: number;
}

/** `press` gives true for what was meant, false for something else, and undefined for nothing. */
function count(press: (index: number) => boolean | undefined): Hits {
  const results = Array.from({ length: 200 }, (_, index) => press(index));
  const numberOf = (wanted: boolean) => results.filter((result) => result === wanted).length;
  return { right: numberOf(true), wrong: numberOf(false) };
}

async function show({ width, height, notch }: Display, sample: Samples[string]): Promise<void> {
  resetScenes();
  // One sample pretends it, for the rest of the run.
  Reflect.deleteProperty(LoadStatics, 'isWechat');
  const request = () => ({ reply: Promise.resolve({ ok: true, status: 200, text: '{}' }), abort() {} });
  const host = Object.assign(new HeadlessHost(), { windowSize: { width, height }, notch, request });
  const app = new HeadlessApp(host);
  await launch(
    async () => {},
    () => openGallery(''),
  );
  // What the samples rely on begins with the first frame.
  app.step();
  const stage = scenes.node?.find('stage');
  stage?.destroyChildren();
  let isSet = false;
  const setUp = async () => {
    const piece = await sample();
    if (piece) stage?.addChild(piece);
    isSet = true;
  };
  // A sample may wait for frames.
  await Promise.all([setUp(), app.run(20, () => isSet && Boolean(gallery?.isShown), 0.1)]);
  await app.run(3, undefined, 0.1);
}

/** A player who has had a look at the last change. */
function touch([start, ...way]: Vec2[]): void {
  if (input.quietUntil < Infinity) input.quietUntil = 0;
  input.quietSpot.until = 0;
  input.touchStart(start.x, start.y);
  for (const { x, y } of way) input.touchMove(x, y);
  const end = way.at(-1) ?? start;
  input.touchEnd(end.x, end.y);
}

const tiles = [11, 12, 13, 14, 15, 16, 21, 22, 23, 31, 32, 33, 35, 39];

/** Two taps discard a tile: the drawn one, or each of the others in turn. */
export async function discardTiles(display: Display): Promise<{ drawn: Hits; others: Hits }> {
  const round = { state: ServerGameState.CHU_PAI, curSeat: 1 };
  await show(display, () =>
    showTable({ round, own: { cards: tiles, cardLeftCount: tiles.length, pengGangList: [] } }),
  );
  const hand = gameContext.mineHandCards;
  const [{ cam }] = hand.node.getComponentsInChildren(MineCardRaycast);
  if (!cam) throw new Error('nobody sees the hand');
  const places = hand.cardList.map(({ node }) => screen.toPixels(cam.toNode(node.worldPosition, root)));
  let discards: number[] = [];
  appContext.networkManager.send = (packet) => {
    if (packet?.type !== CmdType.PLAY_CARD || !packet.content) return;
    discards.push(RoomCmd.PlayCard.fromBinary(packet.content).card);
  };
  const thumb = new Thumb(display);
  const discard = (slot: number) => {
    discards = [];
    hand.playedCard = null;
    for (const card of hand.cardList) {
      card.setActive(true);
      card.select = false;
    }
    for (let tap = 0; tap < 2; tap++) touch(thumb.press(places[slot]));
    return discards.length > 0 ? discards[0] === tiles[slot] : undefined;
  };
  const last = tiles.length - 1;
  return { drawn: count(() => discard(last)), others: count((index) => discard(index % last)) };
}

/** 碰, 杠 and 过 lie side by side. */
export async function answerOffers(display: Display): Promise<Hits[]> {
  const { PENG, GANG, PASS } = OperateEnum;
  const round = { state: ServerGameState.OPERATE, curSeat: 2, lastSeat: 2, lastCard: 38 };
  const operateList = [PENG, GANG, PASS].map((type) => ({ type, cards: [38] }));
  await show(display, () => showTable({ round, own: { operateList } }));
  const offers = silencedButtons().filter(({ name }) => ['Peng', 'Gang', 'Guo'].includes(name));
  const thumb = new Thumb(display);
  return offers.map((button) => pressButton(button, thumb));
}

/** All buttons of all samples. */
export async function pressButtons(display: Display) {
  const thumb = new Thumb(display);
  const pressed = [];
  for (const sample of Object.values(await loadSamples())) {
    await show(display, sample);
    const buttons = silencedButtons();
    const listed = liveLists()
      .filter(({ range }) => range.x > 0 || range.y > 0)
      .flatMap(({ content }) => [...content.walk()]);
    for (const button of buttons)
      pressed.push({ name: button.name, isInList: listed.includes(button), ...pressButton(button, thumb) });
  }
  return pressed;
}

function pressButton(button: Node, thumb: Thumb): Hits {
  return count(() => {
    const hit = pressedBy(thumb.press(middleOf(button)));
    return hit && hit === button;
  });
}

/** Whatever can be pressed now, by its middle. */
function silencedButtons(): Node[] {
  silence();
  const buttons = [...TouchTarget.live].filter((it) => it instanceof Button && it.interactable);
  const nodes = new Set(buttons.map(({ node }) => node));
  return [...nodes].filter((node) => node.activeInHierarchy && pressedBy([middleOf(node)]) === node);
}

let hit: Node | undefined;

/** From now on, what is pressed only says so. */
function silence(): void {
  const ignore = () => {};
  for (const target of TouchTarget.live) {
    const tell = () => {
      hit ??= target.node;
    };
    if (target instanceof Button) Object.assign(target, { press: tell });
    if (!(target instanceof TouchArea)) continue;
    const { passThrough, onStart, onMove, onEnd, onCancel } = target;
    const isPressed = !passThrough && (onStart || onMove || onEnd || onCancel);
    const onTouchEnd = isPressed ? tell : ignore;
    Object.assign(target, { onTouchStart: ignore, onTouchMove: ignore, onTouchCancel: ignore, onTouchEnd });
  }
}

/** What a touch presses. A list that it has moved is put back. */
function pressedBy(way: Vec2[]): Node | undefined {
  const places = liveLists().map((list) => ({ list, x: -list.content.x, y: list.content.y }));
  hit = undefined;
  touch(way);
  for (const { list, x, y } of places) list.scrollTo({ x, y });
  return hit;
}

const liveLists = () =>
  [...TouchTarget.live].filter((it): it is ScrollView => it instanceof ScrollView && Boolean(it.content));

function middleOf(node: Node): Vec2 {
  const { left, top, width, height } = boxOnScreen(node);
  return { x: left + width / 2, y: screen.window.height - top - height / 2 };
}
