import { Component, Label, Layout, type Node, type NodeProps, part, ScrollView } from '../../../engine';
import { type } from '../kit';

/** A paragraph, or 600 characters of a longer one: a label is one texture, and those have their limits. */
const PIECE = /.{0,600}\n|.{1,600}/gu;

/** Somebody else's text, of any length, in a window that scrolls. */
export class LongText extends Component {
  scroll!: ScrollView;
  width = 0;

  #string = '';

  get string(): string {
    return this.#string;
  }

  set string(text: string) {
    this.#string = text;
    const { content } = this.scroll;
    for (const old of [...content.children]) old.destroy();
    for (const piece of text.replace(/\r\n?/g, '\n').match(PIECE) ?? []) {
      const line = piece.replace('\n', '') || ' ';
      content.addChild(
        <Label {...type.body} string={line} width={this.width} fit="wrap" align="left" lineHeight={42} />,
      );
    }
    this.scroll.toStart();
  }
}

/** `<ScrollingText width={700} height={300} ref={link(view, 'contentLabel')} />` */
export function ScrollingText({
  ref,
  ...node
}: NodeProps & { width: number; height: number; ref?: (text: LongText) => void }): Node {
  return part(LongText, (text) => {
    text.width = node.width;
    ref?.(text);
    return (
      <ScrollView
        {...node}
        ref={(scroll) => {
          text.scroll = scroll;
        }}
      >
        <Layout direction="column" />
      </ScrollView>
    );
  });
}
