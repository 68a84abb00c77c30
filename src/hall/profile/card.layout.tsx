import { Avatar, colours, Surface, type } from '../../core/ui/kit';
import { type Children, frame, Label, Layout, type Node, type NodeProps, Sprite } from '../../engine';

// The pieces of a player's card, the own one as that of somebody at the table.

type Ref<T> = (part: T) => void;

export const sexFrames = () => [frame('sex/male'), frame('sex/female')];

/** The player before a landscape, with name and beans; 760 × 200. */
export function Portrait({
  faceRef,
  sexRef,
  nameRef,
  moneyRef,
  unitRef,
  children,
  ...node
}: NodeProps & {
  faceRef: Ref<Sprite>;
  sexRef: Ref<Sprite>;
  nameRef: Ref<Label>;
  moneyRef: Ref<Label>;
  unitRef?: Ref<Label>;
  children?: Children;
}): Node {
  const gold = { ...type.caption, color: colours.goldLight };
  return (
    <Sprite name="Portrait" frame={frame('card/landscape')} {...node}>
      <Avatar size={148} x={-266} spriteRef={faceRef} />
      <Sprite x={-212} y={-52} ref={sexRef} />
      <Label
        {...type.light}
        bold
        fontSize={38}
        x={-160}
        y={34}
        anchorX={0}
        width={300}
        height={56}
        align="left"
        fit="shrink"
        ref={nameRef}
      />
      <Layout x={-164} y={-32} anchorX={0} spacing={4}>
        <Sprite frame={frame('bean')} width={50} height={50} />
        <Label {...gold} fontSize={36} ref={moneyRef} />
        {unitRef && <Label {...gold} fontSize={30} ref={unitRef} />}
      </Layout>
      {children}
    </Sprite>
  );
}

/** A figure of the player's record, behind what it counts. */
export function Figure({ caption, ref, ...node }: NodeProps & { caption: string; ref: Ref<Label> }): Node {
  return (
    <Surface width={372} height={96} {...node}>
      <Layout spacing={10}>
        <Label {...type.head} string={caption} />
        <Label {...type.sum} fontSize={38} string="0" ref={ref} />
      </Layout>
    </Surface>
  );
}
