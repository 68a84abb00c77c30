import { fonts, PictureButton, PopIn, Rays, Surface, type } from '../../../core/ui/kit';
import {
  attach,
  Effect,
  frame,
  type Handler,
  Label,
  Layout,
  link,
  type Node,
  type NodeProps,
  on,
  part,
  prefab,
  Sprite,
} from '../../../engine';
import { ABOVE_HAND, atEdge } from '../panel/edge';
import { ripple } from '../panel/ripple.layout';
import { TileFace } from '../TileFace';
import { InPlaceOfHint } from '../ting/waits.layout';
import { CritHuButton } from './CritHuButton';
import { GangUIItem } from './GangUIItem';
import { OperateButtonDisplay } from './OperateButtonDisplay';
import { SelectGangUI } from './SelectGangUI';

const SIZE = 98;
const WIN = 140;
/** So much lies between two of them: a thumb that misses one must not claim, or pass, with the other. */
const APART = 42;

/** What the player may do now, at the right thumb. To pass stands always in the same place. */
export function offers({ withCrit = true, hint }: { withCrit?: boolean; hint?: Node } = {}): Node {
  return part(OperateButtonDisplay, (display) => (
    <node name="Offers" y={ABOVE_HAND + SIZE / 2} use={atEdge({ right: 12 })}>
      <Layout height={SIZE} anchorX={1} spacing={APART} ref={link(display, 'layout')}>
        {claim('Peng', 'peng', on(display, 'clickPeng'), link(display, 'peng'))}
        {claim('Gang', 'gang', on(display, 'clickGang'), link(display, 'gang'))}
        {win(display, withCrit, hint)}
        {/* Whoever has won cannot pass: then this place stays empty, and a win stands where it always does. */}
        <node width={SIZE}>{claim('Guo', 'guo', on(display, 'clickGuo'), link(display, 'guo'))}</node>
      </Layout>
    </node>
  ));
}

function claim(
  name: string,
  picture: string,
  onPress: Handler,
  nodeRef: (node: Node) => void,
  size = SIZE,
): Node {
  return (
    <PictureButton
      isUrgent
      name={name}
      picture={`claim/${picture}`}
      width={size}
      height={size}
      active={false}
      onPress={onPress}
      nodeRef={nodeRef}
      use={[new PopIn(), attach(Effect, { data: ripple })]}
    />
  );
}

function win(display: OperateButtonDisplay, withCrit: boolean, hint: Node | undefined): Node {
  return (
    <Layout
      name="Win"
      height={SIZE}
      active={false}
      nodeRef={link(display, 'huNode')}
      use={[attach(InPlaceOfHint, { hint })]}
    >
      {withCrit && critWin(display)}
      <node width={WIN + 24} height={SIZE}>
        <Rays scale={0.36} />
        {claim('Hu', 'hu', on(display, 'clickHu'), link(display, 'hu'), WIN)}
        {/* To the left, clear of the buttons that stand at that edge. */}
        <Worth
          x={-38}
          y={110}
          nodeRef={link(display, 'huShowNode')}
          cardRef={link(display, 'card2D')}
          fanRef={link(display, 'fanLabel')}
        />
      </node>
    </Layout>
  );
}

/** The same win for a crit card. */
function critWin(display: OperateButtonDisplay): Node {
  return part(CritHuButton, (crit) => {
    display.critButton = crit;
    return (
      <Layout height={SIZE}>
        <node width={SIZE + 30} height={SIZE} active={false} nodeRef={link(crit, 'content')}>
          <PictureButton
            isUrgent
            name="CritHu"
            picture="claim/crit"
            width={SIZE}
            height={SIZE}
            onPress={on(crit, 'clickCritHuButton')}
            spriteRef={link(crit, 'grayButtonHu')}
          >
            <Label {...type.sum} x={38} y={34} fontSize={28} ref={link(crit, 'mutipleLabel')} />
          </PictureButton>
          <Sprite
            frame={frame('seat/plate')}
            y={-52}
            width={118}
            height={30}
            ref={link(crit, 'grayButtonBg')}
          >
            <Label {...type.small} ref={link(crit, 'countLabel')} />
          </Sprite>
          <node nodeRef={link(crit, 'captions')}>
            <Worth x={-22} y={110} cardRef={link(crit, 'card2D')} fanRef={link(crit, 'fanLabel')} />
            <Sprite frame={frame('seat/plate')} y={63} width={84} height={28}>
              <Label {...type.small} string="暴击胡" ref={link(crit, 'grayLabel')} />
            </Sprite>
          </node>
        </node>
      </Layout>
    );
  });
}

/** The winning tile, and what it is worth. */
function Worth({
  cardRef,
  fanRef,
  ...node
}: NodeProps & {
  cardRef: (card: NonNullable<OperateButtonDisplay['card2D']>) => void;
  fanRef: (label: Label) => void;
}): Node {
  return (
    <Surface look="glass" height={64} {...node} use={[attach(Layout, { spacing: 5, padding: 9 })]}>
      <TileFace width={39} cardRef={cardRef} />
      <Label {...type.light} fontFamily={fonts.title} letterSpacing={-1} color="#ffe7a3" ref={fanRef} />
    </Surface>
  );
}

/** A kong to choose, as its four tiles. */
const gangRow = prefab(GangUIItem, (row) => (
  <PictureButton
    isUrgent
    name="Kong"
    picture="panel/row"
    width={188}
    height={70}
    onPress={on(row, 'clickSelect')}
  >
    <Layout spacing={1}>
      {[0, 1, 2, 3].map(() => (
        <TileFace width={41} cardRef={(card) => row.cardList.push(card)} />
      ))}
    </Layout>
  </PictureButton>
));

/** Well above where the buttons were: the second touch of a double tap must not pick a kong unseen. */
export function kongs(): Node {
  return part(SelectGangUI, (choice) => {
    choice.gangPrefab = gangRow;
    return (
      <node name="Kongs" y={ABOVE_HAND + SIZE + 24} use={atEdge({ right: 156 })}>
        <Sprite
          frame={frame('panel/glass')}
          anchorX={1}
          anchorY={0}
          active={false}
          nodeRef={(node) => {
            choice.content = node;
            choice.parents = node;
          }}
          use={[attach(Layout, { direction: 'grid', columns: 3, spacing: 8, padding: 10 })]}
        />
      </node>
    );
  });
}
