import type { BrowserContext } from 'playwright-core';

declare global {
  /** What the game has asked of the shell, and what of that the shell has refused. */
  var shellCalls: Array<[method: string, ...args: unknown[]]>;
  var shellRefusals: string[];
}

const TEXT = 'Ljava/lang/String;';

/** The methods of `SHELLS.md`, by class and signature. */
const contract: Record<string, Record<string, string[]>> = {
  'com/example/tarnix/GameContext': {
    '()V': [
      ...['wxAuthRequest', 'testCallStaticMethod', 'deleteOutDateLog', 'agreePrivacyAgreement', 'quitGame'],
      ...['reportLogInSuccess', 'reportGameMatch', 'showBanner', 'hideBanner', 'ShowInterstitial'],
    ],
    '()Z': ['isWxInstalled', 'isUserAgreePolicy'],
    [`()${TEXT}`]: ['getDeviceId'],
    '(I)V': ['pay', 'reportRetention'],
    [`(${TEXT})V`]: ['setClipboardData', 'ShowRewarded', 'Log2'],
    [`(${TEXT}${TEXT})V`]: ['writeLog'],
  },
  'com/example/tarnix/huawei/JavaAppHelper': { '()V': ['login'] },
};

/** Makes every page of the context lie in an Android shell whose videos are watched and whose payments succeed. */
export async function putIntoShell(context: BrowserContext): Promise<void> {
  await context.addInitScript((classes) => {
    globalThis.shellCalls = [];
    globalThis.shellRefusals = [];
    const answers: Record<string, string> = { ShowRewarded: 'videoAdFinish', pay: 'onPaySuccess' };
    window.nativeShell = {
      call(className, method, signature, text) {
        const args: unknown[] = JSON.parse(text);
        const typeOf = (value: unknown) =>
          typeof value === 'string' ? 'Ljava/lang/String;' : Number.isInteger(value) ? 'I' : '?';
        const isKnown = classes[className]?.[signature]?.includes(method);
        if (!isKnown || !signature.startsWith(`(${args.map(typeOf).join('')})`)) {
          shellRefusals.push(`${className} ${method} ${signature}`);
          throw new Error('no such method');
        }
        shellCalls.push([method, ...args]);
        if (method in answers)
          setTimeout(() => Reflect.get(appContext.sdk, answers[method]).call(appContext.sdk));
        return signature.endsWith('V') ? null : JSON.stringify(signature.endsWith('Z') || 'device-1');
      },
    };
  }, contract);
}
