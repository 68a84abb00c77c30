/*
 * Builds a `wx` object whose calls check the kinds of their options, note them and then end in one
 * of three ways. Some are merely noted, some wait until the test calls `answer`, and some succeed
 * by themselves through `machine.later`. The public fields are read at the moment of a call, so a
 * test can change the display, the launch options or the profile between two calls. Requests go
 * out through the machine's `fetch`, and ads are kept in a list where the test finds the one that
 * is shown.
 */
import type { LaunchOptions } from '../../src/core/util/wechat';
import type { Callbacks, RequestOptions } from '../../src/engine/minigame/runtime';
import { type Display, displays, menuOf, systemInfoOf } from './displays';
import { StandInAd, type Supply } from './StandInAd';
import { demand, demandAddress, Listeners, refuse } from './strictly';

/**
 * Loose on purpose: what the game passes is checked at run time by `demand`, not by the compiler.
 */
type Options = Callbacks & Record<string, unknown>;

/** What the stand-in needs of the machine on which it runs. */
export interface Machine {
  /**
   * Is handed to the ads as a bare function, so an implementation must work without `this`.
   */
  later(run: () => void): void;
  fetch(url: string, init: RequestInit): Promise<Response>;
}

/** Calls that are only noted, with what they demand. */
const noted: Record<string, Record<string, string>> = {
  setKeepScreenOn: { keepScreenOn: 'boolean' },
  showShareMenu: { withShareTicket: 'boolean' },
  showLoading: { title: 'string', mask: 'boolean' },
  shareAppMessage: { title: 'string', imageUrl: 'string', query: 'string' },
};

/** Calls that wait for the player: a test answers them with `answer`. */
const asked: Record<string, Record<string, string>> = {
  showModal: { title: 'string', content: 'string', showCancel: 'boolean' },
  requestMidasPayment: {
    mode: 'string',
    env: 'number',
    offerId: 'string',
    buyQuantity: 'number',
    zoneId: 'string',
  },
  requestSubscribeMessage: { tmplIds: 'object' },
  navigateToMiniProgram: { appId: 'string', 'path?': 'string', 'extraData?': 'object' },
  openCustomerServiceConversation: {},
};

/**
 * Stands in for the WeChat runtime, written from what the client expects of it: `wx` is what the game sees, the rest
 * is for the test. It has no screen, files, sounds or sockets: `worker/index.ts` adds them.
 */
export class StandIn {
  readonly device = { platform: 'android', SDKVersion: '3.0.0', pixelRatio: 1 };
  display: Display = displays.notched;
  launch: LaunchOptions = { scene: 1001, query: {} };
  /** The local server takes it for the name of the account. */
  code = 'wx-player';
  /**
   * Passed to an ad when it is created; a later change affects only the ads created after it.
   */
  supply: Supply = 'loads';
  /** What the player has let the game know. */
  profile: object | null = null;
  /**
   * Holds JSON text, not the values themselves.
   */
  readonly storage = new Map<string, string>();
  readonly ads: StandInAd[] = [];
  readonly calls: Array<{ name: string; options: Options }> = [];
  /**
   * Open to the test, which plays the player's tap on the user info button through it.
   */
  readonly taps = new Listeners<{ errMsg: string }>();
  readonly #shows = new Listeners<object>();
  readonly #hides = new Listeners();
  readonly wx: Record<string, unknown>;

  constructor(private readonly machine: Machine) {
    this.wx = {
      ...Object.fromEntries(
        Object.entries({ ...noted, ...asked }).map(([name, kinds]) => [
          name,
          (options: Options) => this.#note(name, options, kinds),
        ]),
      ),
      // The display comes last, so its values win over those of the device where both have the
      // same key.
      getSystemInfoSync: () => ({ ...this.device, ...systemInfoOf(this.display) }),
      getMenuButtonBoundingClientRect: () => menuOf(this.display),
      getLaunchOptionsSync: () => this.launch,
      onShow: this.#shows.add,
      onHide: this.#hides.add,
      onShareAppMessage: new Listeners().add,
      hideLoading() {},
      // The event's name is laid among the values of its record, so that one noted object holds
      // both.
      reportEvent: (event: string, record: Options) =>
        this.#note('reportEvent', { event, ...record }, { event: 'string' }),

      // A key that was never stored reads as an empty string, not as undefined.
      getStorageSync: (key: string) => JSON.parse(this.storage.get(key) ?? '""'),
      setStorageSync: (key: string, value: unknown) => {
        // `JSON.stringify` gives undefined for undefined or a function, which is no string, so the
        // check comes before anything is stored.
        demand('setStorageSync', { key, value: JSON.stringify(value) }, { key: 'string', value: 'string' });
        this.storage.set(key, JSON.stringify(value));
      },
      removeStorageSync: (key: string) => void this.storage.delete(key),

      login: (options: Options) => this.#succeed('login', options, { code: this.code }),
      // Without a profile the scope is missing altogether, as for a player who was never asked.
      getSetting: (options: Options) =>
        this.#succeed('getSetting', options, { authSetting: this.profile ? { 'scope.userInfo': true } : {} }),
      getUserInfo: (options: Options) => this.#succeed('getUserInfo', options, { userInfo: this.profile }),
      createUserInfoButton: (options: Options) => {
        this.#note('createUserInfoButton', options, { type: 'string', image: 'string', style: 'object' });
        return { onTap: this.taps.add, destroy() {} };
      },

      request: (options: RequestOptions) => this.#request(options),
      createRewardedVideoAd: (options: Options) => this.#createAd('video', options, {}),
      createInterstitialAd: (options: Options) => this.#createAd('interstitial', options, {}),
      createBannerAd: (options: Options) =>
        this.#createAd('banner', options, { style: 'object', adIntervals: 'number' }),
    };
  }

  /** The options of all calls of that name. */
  callsOf(name: string): Options[] {
    return this.calls.filter((call) => call.name === name).map(({ options }) => options);
  }

  /** Ends the last call of that name. */
  answer(name: string, how: 'success' | 'fail', result: object = {}): void {
    // The call stays in the list, so a second answer would run the same callbacks again.
    const options = this.callsOf(name).at(-1);
    if (!options) throw new Error(`nobody has called ${name}`);
    options[how]?.(result);
    options.complete?.();
  }

  shownAd(kind: StandInAd['kind']): StandInAd | undefined {
    return this.ads.find((ad) => ad.kind === kind && ad.isShown);
  }

  hide(): void {
    this.#hides.tell();
  }

  show(options: object = { scene: 1001, query: {} }): void {
    this.#shows.tell(options);
  }

  #note(name: string, options: Options, kinds: Record<string, string> = {}): void {
    // Checks first, so that a call is noted only once its options have passed.
    demand(name, options, kinds);
    this.calls.push({ name, options });
  }

  #succeed(name: string, options: Options, result: object): void {
    this.#note(name, options);
    // The callbacks come after the call has returned, so the game can't rely on an answer within
    // the call.
    this.machine.later(() => {
      options.success?.(result);
      options.complete?.();
    });
  }

  #createAd(kind: StandInAd['kind'], options: Options, kinds: Record<string, string>): StandInAd {
    demand(kind, options, { adUnitId: 'string', ...kinds });
    // `demand` looks at the kind only; an empty id is a string too and is refused here.
    if (!options.adUnitId) refuse(`${kind}: no ad unit`);
    const ad = new StandInAd(
      kind,
      String(options.adUnitId),
      options.style as object,
      this.supply,
      this.machine.later,
    );
    this.ads.push(ad);
    return ad;
  }

  /** Every reply is a success, whatever its status. */
  #request(options: RequestOptions) {
    const { url, method = 'GET', header, data, dataType = 'json', success, fail } = options;
    this.#note('request', options as never, { url: 'string', 'header?': 'object' });
    demandAddress('request', url, 'http');
    // Objects travel as JSON, while text and a missing body go out as they are.
    const body = typeof data === 'object' ? JSON.stringify(data) : data;
    // `fail` is the second argument of `then`, so it hears only of a fetch that was rejected, not
    // of an error thrown while the reply is handled.
    this.machine.fetch(url, { method, headers: header, body }).then(
      async (reply) => {
        const text = await reply.text();
        // Only text that begins with a brace or bracket is parsed: `{"a":1}` becomes an object,
        // while `ok` or `12` stays text even when JSON was asked for.
        const isJson = dataType === 'json' && /^[[{]/.test(text);
        success?.({ statusCode: reply.status, data: isJson ? JSON.parse(text) : text });
      },
      (error) => fail?.({ errMsg: `request:fail ${error}` }),
    );
    // Gives the caller something to call; the request itself runs on.
    return { abort() {} };
  }
}
