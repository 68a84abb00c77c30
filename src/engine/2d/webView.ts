import { Component } from '../component';
import { callHandlers, type Handlers } from '../handler';
import { host } from '../host';
import type { Overlay } from '../hostOverlays';
import { boxOnScreen } from './boxOnScreen';

/**
 * Shows a web page over the box of its node: `<WebView width={900} height={500} url="https://…" />`. On a
 * host without `showPage` it shows nothing.
 */
export class WebView extends Component {
  /** Called with the web view. */
  onLoaded: Handlers = null;
  onError: Handlers = null;
  #url = '';
  #page: Overlay | undefined;

  get url(): string {
    return this.#url;
  }

  set url(url: string) {
    if (url === this.#url) return;
    this.#url = url;
    if (this.isLive) this.#open();
  }

  override onEnable(): void {
    this.#open();
  }

  override lateUpdate(): void {
    this.#page?.place(boxOnScreen(this.node));
  }

  override onDisable(): void {
    this.#page?.close();
    this.#page = undefined;
  }

  #open(): void {
    this.onDisable();
    if (!this.#url) return;
    this.#page = host.showPage?.(this.#url, {
      onLoaded: () => callHandlers(this.onLoaded, this),
      onError: () => callHandlers(this.onError, this),
    });
    this.lateUpdate();
  }
}
