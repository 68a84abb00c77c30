import type { Host } from '../host';

declare global {
  interface Window {
    /** Put there by an app that shows the page in its web view. Arguments and result travel as JSON: see `SHELLS.md`. */
    nativeShell?: {
      call(className: string, method: string, signature: string, args: string): string | null | undefined;
    };
  }
}

/** Whether the page lies in an app, and the way to call that. */
export function pageShell(): Pick<Host, 'isNative' | 'isBrowser' | 'callNative'> {
  const shell = window.nativeShell;
  const isNative = typeof shell?.call === 'function';
  return {
    isNative,
    isBrowser: !isNative,
    callNative(className, method, signature, ...args) {
      const result = shell?.call(className, method, signature, JSON.stringify(args));
      return result ? JSON.parse(result) : undefined;
    },
  };
}
