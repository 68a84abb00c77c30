import { Component, Label, Node, type Size2D, sizeOf, type Vec3, vec3 } from '../../engine';
import { ListenerEnum } from '../enums/ListenerEnum';
import { StringExtension } from '../util/StringExtension';
import { type UIData, UIEventEnum, UIType } from './UIData';

/**
 * The marquee: texts cross it one after the other.
 *
 *     appContext.listenerMgr.trigger(ListenerEnum.BROADCAST, '适度游戏益脑，沉迷游戏伤身');
 */
export class Broadcast extends Component {
  /** Shown only while a text runs. */
  content!: Node;
  txtParent!: Node;
  fontSize = 30;
  /** Added to the place of the text in every frame. */
  speed: Vec3 = vec3(-2, 0, 0);

  readonly txtList: string[] = [];
  curTxt: Node | null = null;

  override onEnable(): void {
    appContext.listenerMgr.add(ListenerEnum.BROADCAST, this, this.broadcast);
    appContext.listenerMgr.add(ListenerEnum.END_BROADCAST, this, this.#end);
    appContext.listenerMgr.add(UIEventEnum.UI_CLOSE, this, this.#endWithPanel);
  }

  override onDisable(): void {
    appContext.listenerMgr.removeAll(this);
  }

  broadcast(text: unknown): void {
    if (!StringExtension.validString(text)) return;
    this.content.active = true;
    this.txtList.push(text);
  }

  override update(): void {
    const { curTxt, speed } = this;
    if (!curTxt) {
      this.#next();
      return;
    }
    const { x, y, z } = curTxt.position;
    curTxt.setPosition(x + speed.x, y + speed.y, z + speed.z);
    if (curTxt.x >= -this.contentTrans.width / 2 - sizeOf(curTxt).width) return;
    curTxt.destroy();
    this.curTxt = null;
  }

  get contentTrans(): Size2D {
    return sizeOf(this.content);
  }

  /** What a panel had to say does not follow the player to the next one. */
  #endWithPanel({ type }: UIData): void {
    if (type === UIType.PANEL) this.#end();
  }

  #end(): void {
    this.content.active = false;
    this.txtList.length = 0;
    this.curTxt?.destroy();
    this.curTxt = null;
  }

  #next(): void {
    const text = this.txtList.shift();
    if (text === undefined) this.content.active = false;
    else this.curTxt = this.#createText(text);
  }

  /** It starts with its left edge at the right edge of the strip. */
  #createText(text: string): Node {
    const node = new Node('Text');
    const label = node.addComponent(Label);
    label.string = text;
    label.fontSize = this.fontSize;
    label.lineHeight = this.fontSize + 3;
    sizeOf(node).anchorX = 0;
    node.x = this.contentTrans.width / 2;
    this.txtParent.addChild(node);
    return node;
  }
}
