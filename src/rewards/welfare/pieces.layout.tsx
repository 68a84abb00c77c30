/** What the layouts of the daily activities share. */
import { CheckBox, fonts, PictureButton, type } from '../../core/ui/kit';
import { frame, type Handlers, Label, Layout, type Node, type NodeProps, Sprite } from '../../engine';
import { earnSigns, isEarnedAtOnce } from '../earn/earnSigns';
import type { VideoAndShare } from '../earn/OfferedPoint';

type Look = 'main' | 'grey';

const HEIGHT = 92;

export const earnFrames = (look: Look): VideoAndShare =>
  earnSigns(`earn/${look}-video`, `earn/${look}-share`, `button/${look}`);

/** Where the words stand: beside the sign, if there is one. */
export const wordsX = (): number => (isEarnedAtOnce() ? 0 : 22);

/** The words on a button that is put together from its own pictures. */
export const buttonType = (look: Look) => ({
  fontFamily: fonts.title,
  fontSize: 36,
  color: '#fffdf4',
  outline: { color: look === 'main' ? '#9a4208' : '#57514a', width: 2.5 },
});

interface EarnProps extends NodeProps {
  text?: string;
  spriteRef?: (sprite: Sprite) => void;
}

/** Its picture shows whether a video or a share comes first. Children stand before the text. */
export function EarnButton({ text, children, ...button }: EarnProps & { onPress: Handlers }): Node {
  return (
    <PictureButton picture={earnFrames('main')[0]} width={320} height={HEIGHT} {...button}>
      <Layout x={wordsX()} y={4}>
        {children}
        <Label {...buttonType('main')} string={text} />
      </Layout>
    </PictureButton>
  );
}

/** Stands in the place of an `EarnButton` while there is nothing to earn. */
export function GreyEarnButton({ text, spriteRef, ...node }: EarnProps): Node {
  return (
    <Sprite frame={earnFrames('grey')[0]} width={320} height={HEIGHT} {...node} ref={spriteRef}>
      <Label {...buttonType('grey')} string={text} x={wordsX()} y={4} />
    </Sprite>
  );
}

export const RuleButton = (button: NodeProps & { onPress: Handlers }): Node => (
  <PictureButton name="Rule" picture="welfare/rule" width={76} height={76} {...button} />
);

/** Ticked at first. */
export const Choice = (props: Parameters<typeof CheckBox>[0]): Node => (
  <CheckBox name="Choice" isChecked {...props} />
);

/** Beans in a warm light, from a single one (1) to a chest full (7). */
export function Beans({ size, ...node }: NodeProps & { size: number }): Node {
  return (
    <node {...node}>
      <Sprite frame={frame('welfare/halo')} width={230} height={190} />
      <Sprite frame={frame(`welfare/beans-${size}`)} />
    </node>
  );
}

/** Makes what is over, or empty, pale. */
export const Veil = ({ width = 0, height = 0, ...node }: NodeProps): Node => (
  <Sprite frame={frame('panel/card')} color="#ecdcbcb4" width={width} height={height} {...node} />
);

/** An amount of beans on a card. */
export const amountType = { ...type.sum, fontSize: 30, fit: 'shrink' } as const;
