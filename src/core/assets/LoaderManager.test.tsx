/*
 * Runs scene loads against a test interface whose clock is moved by hand, with fetches that the
 * tests answer late, twice or with a failure. Counters for built scenes and launch callbacks show
 * that a load takes effect once, while the tip and the mask show what the player sees meanwhile.
 * The later tests cover a newer load overtaking an older one, a rejection without another attempt,
 * and the reuse of a loaded resource.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { type Node, Prefab, resources, type SceneRecipe, scenes } from '../../engine';
import { settled } from '../../engine/headless';
import { SceneEnum } from '../enums/SceneEnum';
import { startInterface, type TestInterface } from '../ui/testing/startInterface';

vi.spyOn(console, 'error').mockImplementation(() => {});

let app: TestInterface;
/**
 * Runs on through the whole file without a reset. The first test can expect exactly 1, while later
 * ones must compare with the value they started from.
 */
let built = 0;

/** A scene whose attempts a test answers itself. */
function slowScene(name: string) {
  // Gets one entry for each fetch, in order, so index 0 answers the first attempt and index 1 the
  // one made after a confirmed tip.
  const answers: Array<(isThere: boolean) => void> = [];
  const recipe: SceneRecipe = () => {
    built++;
    return [<node />];
  };
  scenes.register(
    name,
    () =>
      new Promise((resolve, reject) =>
        answers.push((isThere) => (isThere ? resolve({ default: recipe }) : reject(new Error('offline')))),
      ),
  );
  return answers;
}

beforeEach(() => {
  app = startInterface();
  app.step();
});

afterEach(() => {
  expect(app.errors).toEqual([]);
});

const tips = () => app.find('Tip').children;
const mask = () => app.find('Mask/Background').active;
const confirm = (tip: Node) => app.press(tip.find('Content/Layout/ButtonConfirm') as Node);

test('a scene that comes late is taken once, and its tip then does nothing', async () => {
  const { loaderMgr, uiMgr } = appContext;
  const answers = slowScene(SceneEnum.ROOM);
  const clears = vi.spyOn(uiMgr, 'clearPanel');
  let launched = 0;
  const loaded = loaderMgr.loadScene(SceneEnum.ROOM, true, () => launched++);
  expect(mask()).toBe(true);
  // After 20.2 seconds without an answer the tip has taken the place of the mask.
  await app.run(20.2);
  expect([tips().length, mask()]).toEqual([1, false]);

  // Another load's mask stays up whatever the late scene does.
  uiMgr.showLoading();
  confirm(tips()[0]);
  // Confirming starts a second fetch while the first is still open. Both then succeed, yet the
  // scene is built, launched and cleared for only once.
  expect(answers).toHaveLength(2);
  answers[0](true);
  answers[1](true);
  await app.run(0.1);
  await loaded;
  expect([built, launched, clears.mock.calls.length, mask()]).toEqual([1, 1, 1, true]);

  // Loading the scene that is already there calls back again but neither builds nor clears. The 21
  // seconds after it show that no tip is left to come.
  await loaderMgr.loadScene(SceneEnum.ROOM, true, () => launched++);
  await app.run(21);
  expect([built, launched, clears.mock.calls.length, tips().length]).toEqual([1, 2, 1, 0]);
});

test('a scene that is fetched ahead and comes late takes the question back', async () => {
  const answers = slowScene('late');
  const loaded = appContext.loaderMgr.preloadScene('late');
  await app.run(20.2);
  expect(tips()).toHaveLength(1);
  // Nobody confirms the tip here: the first fetch itself arrives, settles the promise and takes
  // the tip away.
  answers[0](true);
  await loaded;
  await app.run(1);
  expect(tips()).toHaveLength(0);
});

test('an attempt that fails late does not ask again while the next one is on its way', async () => {
  const answers = slowScene('twice');
  const loaded = appContext.loaderMgr.preloadScene('twice');
  await app.run(20.2);
  confirm(tips()[0]);
  // The second attempt is already running, so this failure must not bring up another tip. Only the
  // answer to the second one settles the load.
  answers[0](false);
  await app.run(1);
  expect(tips()).toHaveLength(0);
  answers[1](true);
  await loaded;
});

test('a scene that is asked for twice while it is on its way is built once', async () => {
  const answers = slowScene(SceneEnum.GREEN_ROOM);
  const before = built;
  const launched = vi.fn();
  for (const _ of [1, 2]) void appContext.loaderMgr.loadScene(SceneEnum.GREEN_ROOM, false, launched);
  // Answers however many fetches the two loads have made. One build must serve both callbacks.
  for (const answer of answers) answer(true);
  await app.run(0.1);
  expect([built - before, launched.mock.calls.length]).toEqual([1, 2]);
});

describe('the last place asked for counts, when another', () => {
  /** Pictures are fetched before a scene is built, and looked at again before it shows. */
  function slowPictures(name: string) {
    // Each look at the pictures adds a resolver and holds the load until it is called, so a test
    // can stop the older load before the build or just before it shows.
    const answers: Array<(value?: unknown) => void> = [];
    const fetchAssets = () => new Promise((resolve) => answers.push(resolve));
    scenes.register(name, async () => ({ default: () => [<node />], fetchAssets }));
    return answers;
  }

  // The numbers are the seconds waited and the picture fetches answered before the newer load
  // begins. Waiting 21 seconds brings up the tip, while after 1 second the mask is still up.
  test.each([
    ['is being fetched', 1, 0],
    ['is about to show', 1, 1],
    ['has led to a question', 21, 0],
  ])('%s', async (state, seconds, answered) => {
    const { loaderMgr } = appContext;
    // Once with the newer place already open before the older load starts, and once with it never
    // loaded. The names carry the case and this flag, so no two runs share a scene.
    for (const isOpen of [true, false]) {
      const [place, older] = [`place ${state} ${isOpen}`, `older ${state} ${isOpen}`];
      scenes.register(place, async () => ({ default: () => [<node />] }));
      if (isOpen) await loaderMgr.loadScene(place);
      const pictures = slowPictures(older);
      const [onOlder, onPlace, onDropped] = [vi.fn(), vi.fn(), vi.fn()];
      loaderMgr.loadScene(older, true, onOlder).catch(onDropped);
      await settled();
      for (let i = 0; i < answered; i++) pictures[i]();
      await app.run(seconds);
      const tip = tips().at(0);
      expect([Boolean(tip), mask()]).toEqual([seconds > 20, seconds < 20]);

      void loaderMgr.loadScene(place, false, onPlace);
      // Agreeing to the older load's question after another place was asked for must not bring the
      // older place back.
      if (tip) confirm(tip);
      await app.run(0.5);
      // The older load's pictures all arrive now, too late to count. Resolving one that was
      // answered before does nothing.
      for (const answer of pictures) answer();
      await app.run(1);
      expect([scenes.current, tips().length, mask()]).toEqual([place, 0, false]);
      // The overtaken load rejects once and never launches, while the newer one launches once.
      expect([onOlder, onPlace, onDropped].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 1]);
    }
  });
});

test('a failure without another attempt rejects and gives its mask back', async () => {
  const { loaderMgr } = appContext;
  const answers = slowScene(SceneEnum.HALL);
  const failed = vi.fn();
  loaderMgr.preloadScene(SceneEnum.HALL, false).catch(failed);
  answers[0](false);
  await settled();
  await settled();
  // The rejection carries undefined, not the 'offline' error of the fetch, so callers cannot read
  // a cause from it.
  expect([failed.mock.calls, mask(), tips().length]).toEqual([[[undefined]], false, 0]);
});

test('a resource is fetched once', async () => {
  const load = vi.spyOn(resources, 'load');
  const { loaderMgr } = appContext;
  const first = await loaderMgr.loadRes('ui/tip/Toast', Prefab);
  // The second call returns the very same object without asking the engine again.
  expect(await loaderMgr.loadRes('ui/tip/Toast', Prefab)).toBe(first);
  expect(load).toHaveBeenCalledTimes(1);
});
