import { designSize, host } from '../engine';

/** Models whose screen has a notch. */
const fringeScreenModels: readonly string[] = [
  'iPhone X',
  'iPhone x',
  'vivo X21A',
  'ASUS Zenfone 5',
  'Ulefone T2 Pro',
  'Leagoo S9',
  'HUAWEI P20',
  'DooGee V',
  'OPPO R15',
  'LG G7',
  'SAMSUNG S9',
  'COR-AL00',
  'vivo Y83A',
  'LLD-AL20',
  'vivo Z1',
  'PACM00',
  'PAAM00',
];

/**
 * The shape of the screen, by which views move their edges.
 *
 * It goes by what the host says of the device. Web pages say nothing, so there every answer but `isIpad` is no.
 */
export class DeviceManager {
  readonly fringeScreenModels = fringeScreenModels;

  /** Pixels of the host to a design unit. */
  getPixelRatio(): number {
    const info = this.#info;
    if (!info) return 1;
    return this.isTooNarrow() ? info.windowWidth / designSize.width : info.windowHeight / designSize.height;
  }

  isTooNarrow(): boolean {
    const info = this.#info;
    return info !== null && info.windowHeight / info.windowWidth > 0.7;
  }

  /** Whether a notch takes a piece of the screen. */
  hasScreenFringe(): boolean {
    const info = this.#info;
    if (!info) return false;
    if (this.fringeScreenModels.some((model) => info.model?.includes(model))) return true;
    return !this.isTooNarrow() && (info.windowWidth >= 800 || info.windowWidth / info.windowHeight > 2);
  }

  /** Wider than the design. */
  isWidthScreen(): boolean {
    const info = this.#info;
    return info !== null && info.windowWidth / info.windowHeight > 1337 / 750;
  }

  isIpad(): boolean {
    const { width, height } = host.windowSize;
    return height / width > 0.6;
  }

  fitNarrowScreens(): void {}

  get #info() {
    return appContext.sdk.getSystemInfo();
  }
}
