import {
  Button,
  type Children,
  frame,
  type Handler,
  type Handlers,
  Label,
  Layout,
  type Node,
  type NodeProps,
  on,
  Sprite,
  type SpriteFrame,
  Toggle,
} from '../../../engine';
import { ButtonClickAudio } from '../widget/ButtonClickAudio';
import { ClearOfMenu } from '../widget/ClearOfMenu';
import { fonts, type } from './type';

/** The handler together with the sound of a press. */
function withSound(onPress: Handlers | undefined, audio: ButtonClickAudio): Handler[] {
  return [...(onPress ? [onPress].flat() : []), on(audio, 'playAudio')] as Handler[];
}

const looks = {
  main: '#9a4208',
  second: '#0a4a38',
  grey: '#57514a',
  red: '#6d1210',
} as const;

interface TextButtonProps extends NodeProps {
  text?: string;
  onPress?: Handlers;
  isUrgent?: boolean;
  isKey?: boolean;
  /** By default as large as the height allows. */
  fontSize?: number;
  /** A small picture before the text, by its frame's name: "mark/video". */
  icon?: string;
  ref?: (button: Button) => void;
  labelRef?: (label: Label) => void;
  /** The sprite with the button's shape. */
  spriteRef?: (sprite: Sprite) => void;
  children?: Children;
}

function textButton(look: keyof typeof looks, props: TextButtonProps): Node {
  const {
    text = '',
    onPress,
    icon,
    labelRef,
    spriteRef,
    children,
    width = 210,
    height = 88,
    ...node
  } = props;
  const picture = frame(`button/${look}`);
  const fontSize = props.fontSize ?? Math.round(height * 0.4);
  const mark = icon ? frame(icon) : null;
  const audio = new ButtonClickAudio();
  // The picture is drawn at its own height and scaled as a whole, so that its corners stay round.
  const scale = height / (picture?.height ?? height);
  return (
    <Button
      {...node}
      width={width}
      height={height}
      onPress={withSound(onPress, audio)}
      use={[...(node.use ?? []), audio]}
    >
      <Sprite frame={picture} width={width / scale} height={height / scale} scale={scale} ref={spriteRef} />
      {mark && (
        <Sprite frame={mark} width={fontSize} height={fontSize} x={-width / 2 + fontSize * 1.25} y={4} />
      )}
      <Label
        string={text}
        x={mark ? fontSize * 0.55 : 0}
        y={height * 0.045}
        width={width - (mark ? fontSize * 1.8 : 0) - 30}
        height={height * 0.9}
        fit="shrink"
        fontFamily={fonts.title}
        fontSize={fontSize}
        color="#fffdf4"
        outline={{ color: looks[look], width: fontSize * 0.07 }}
        ref={labelRef}
      />
      {children}
    </Button>
  );
}

/** What the player should do now; one on a view. `<MainButton text="确定" onPress={on(view, 'clickConfirm')} />` */
export const MainButton = (props: TextButtonProps): Node => textButton('main', props);
/** The second choice. */
export const SecondButton = (props: TextButtonProps): Node => textButton('second', props);
/** What is not possible now. */
export const GreyButton = (props: TextButtonProps): Node => textButton('grey', props);
/** What cannot be taken back. */
export const RedButton = (props: TextButtonProps): Node => textButton('red', props);

interface PictureButtonProps extends NodeProps {
  onPress?: Handlers;
  isUrgent?: boolean;
  isKey?: boolean;
  ref?: (button: Button) => void;
  children?: Children;
}

/** A button that is a picture: `<PictureButton picture="claim/peng" onPress={…} />` */
export function PictureButton({
  picture,
  onPress,
  children,
  spriteRef,
  ...node
}: PictureButtonProps & {
  picture: string | SpriteFrame | null;
  spriteRef?: (sprite: Sprite) => void;
}): Node {
  const shown = typeof picture === 'string' ? frame(picture) : picture;
  const { width = shown?.width, height = shown?.height } = node;
  const audio = new ButtonClickAudio();
  return (
    <Button
      {...node}
      width={width}
      height={height}
      onPress={withSound(onPress, audio)}
      use={[...(node.use ?? []), audio]}
    >
      <Sprite frame={shown} width={width} height={height} ref={spriteRef} />
      {children}
    </Button>
  );
}

export const CloseButton = (props: PictureButtonProps): Node => (
  <PictureButton picture="button/close" {...props} use={[...(props.use ?? []), new ClearOfMenu()]} />
);
export const BackButton = (props: PictureButtonProps): Node => (
  <PictureButton picture="button/back" {...props} />
);
export const PlusButton = (props: PictureButtonProps): Node => (
  <PictureButton picture="button/plus" {...props} />
);

/** A picture with its caption below, 84 units wide, as the entries of the hall. */
export function IconButton({
  icon,
  text,
  fontSize = type.caption.fontSize,
  children,
  labelRef,
  ...node
}: PictureButtonProps & {
  icon: string;
  text: string;
  fontSize?: number;
  labelRef?: (label: Label) => void;
}): Node {
  return (
    <PictureButton picture={icon} width={84} height={84} {...node}>
      <Label {...type.caption} fontSize={fontSize} string={text} y={-42} ref={labelRef} />
      {children}
    </PictureButton>
  );
}

interface ToggleProps extends NodeProps {
  isChecked?: boolean;
  onCheck?: Handlers;
  onPress?: Handlers;
  ref?: (toggle: Toggle) => void;
  children?: Children;
}

/** One of several pages. Tabs lie below a node with a `ToggleGroup`. */
export function Tab({
  text,
  icon,
  width = 180,
  height = 66,
  onPress,
  children,
  ...node
}: ToggleProps & { text: string; icon?: string }): Node {
  const audio = new ButtonClickAudio();
  const iconSize = icon ? height * 0.66 : 0;
  const face = (state: 'on' | 'off', color: string, outline: string) => (
    <Sprite frame={frame(`button/tab-${state}`)} width={width} height={height}>
      {icon ? (
        <Sprite frame={frame(icon)} x={(iconSize - width) / 2 + 12} width={iconSize} height={iconSize} />
      ) : null}
      <Label
        string={text}
        x={iconSize / 2}
        width={width - 24 - iconSize}
        fit="shrink"
        fontFamily={fonts.title}
        fontSize={Math.round(height * 0.42)}
        color={color}
        outline={{ color: outline, width: 2 }}
      />
    </Sprite>
  );
  return (
    <Toggle
      {...node}
      width={width}
      height={height}
      onPress={withSound(onPress, audio)}
      whenOn={face('on', '#fffdf4', '#9a4208')}
      whenOff={face('off', '#e8cfa2', '#2a130c')}
      use={[...(node.use ?? []), audio]}
    >
      {children}
    </Toggle>
  );
}

function twoPictures(name: string, { onPress, ...props }: ToggleProps): Node {
  const audio = new ButtonClickAudio();
  const on = frame(`button/${name}-on`);
  return (
    <Toggle
      width={on?.width}
      height={on?.height}
      {...props}
      onPress={withSound(onPress, audio)}
      whenOn={<Sprite frame={on} />}
      whenOff={<Sprite frame={frame(`button/${name}-off`)} />}
      use={[...(props.use ?? []), audio]}
    />
  );
}

/** Something of the settings that is on or off. */
export const Switch = (props: ToggleProps): Node => twoPictures('toggle', props);
/** A choice, with words to its right that can be pressed as well. */
export const CheckBox = ({ children, width = 240, ...toggle }: ToggleProps): Node =>
  twoPictures('check', {
    width,
    height: 84,
    anchorX: 36 / width,
    ...toggle,
    children: (
      <Layout x={32} anchorX={0}>
        {children}
      </Layout>
    ),
  });
