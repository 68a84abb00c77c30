import { Component } from '../component';
import { callHandlers, type Handlers } from '../handler';
import { layOver } from './pageElement';

/**
 * Shows a web page over the box of its node: `<WebView width={900} height={500} url="https://…" />`. Without a
 * page of its own around it, it shows nothing.
 */
export class WebView extends Component {
  /** Called with the web view. */
  onLoaded: Handlers = null;
  onError: Handlers = null;
  #url = '';
  #frame: HTMLIFrameElement | null = null;

  get url(): string {
    return this.#url;
  }

  set url(url: string) {
    if (url === this.#url) return;
    this.#url = url;
    if (this.#frame) this.#frame.src = url;
    else if (this.isLive) this.#open();
  }

  override onEnable(): void {
    this.#open();
  }

  override lateUpdate(): void {
    if (this.#frame) layOver(this.#frame, this.node);
  }

  override onDisable(): void {
    this.#frame?.remove();
    this.#frame = null;
  }

  #open(): void {
    if (typeof document === 'undefined' || !this.#url) return;
    const frame = document.createElement('iframe');
    this.#frame = frame;
    frame.style.border = 'none';
    frame.addEventListener('load', () => callHandlers(this.onLoaded, this));
    frame.addEventListener('error', () => callHandlers(this.onError, this));
    frame.src = this.#url;
    layOver(frame, this.node);
    document.body.append(frame);
  }
}
