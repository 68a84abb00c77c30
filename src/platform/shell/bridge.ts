import { LogUtil } from '../../core/log/LogUtil';
import { host } from '../../engine';
import { appPackage } from '../settings';

const folder = appPackage.replaceAll('.', '/');

/** The paths of the Android shell's classes, and the name of the iOS shell's. */
export const shellClasses = {
  game: `${folder}/GameContext`,
  helper: `${folder}/JavaAppHelper`,
  huawei: `${folder}/huawei/JavaAppHelper`,
  ios: 'AppController',
};

/** The Java types of the shell's methods. */
export const Signature = {
  RUN: '()V',
  GIVES_FLAG: '()Z',
  GIVES_TEXT: '()Ljava/lang/String;',
  TAKES_NUMBER: '(I)V',
  TAKES_TEXT: '(Ljava/lang/String;)V',
  TAKES_TWO_TEXTS: '(Ljava/lang/String;Ljava/lang/String;)V',
} as const;

/** Null when the shell has failed. That is logged without the error, which may repeat the arguments. */
export function callShell(
  className: string,
  method: string,
  signature: string,
  ...args: unknown[]
): { result: unknown } | null {
  try {
    return { result: host.callNative(className, method, signature, ...args) };
  } catch {
    LogUtil.error(`the shell failed in ${className} ${method}`);
    return null;
  }
}

/** Another app has come back by this address. What follows its path may be a login code. */
export function logOpenUrl(address: string): void {
  LogUtil.error('wx open url:', String(address).split(/[?#]/)[0]);
}
