import { contain } from './errors';

/** A method that a button or toggle calls. It is looked up when it fires, as scripts may replace it. */
export interface Handler {
  owner: object;
  method: string;
  /** Passed on as the last argument. */
  text: string;
}

type MethodNames<T> = {
  [K in keyof T]: T[K] extends ((...args: never[]) => unknown) | undefined ? K : never;
}[keyof T] &
  string;

/** `onPress={on(view, 'clickClose')}` */
export function on<T extends object>(owner: T, method: MethodNames<T>, text = ''): Handler {
  return { owner, method, text };
}

export function callHandler({ owner, method, text }: Handler, subject: unknown): void {
  contain(`${owner.constructor.name}.${method}`, () => {
    const run = (owner as Record<string, ((subject: unknown, text: string) => void) | undefined>)[method];
    if (!run) throw new Error('there is no such method');
    run.call(owner, subject, text);
  });
}

/** What a prefab may give where a component calls handlers: one, several or none. */
export type Handlers = Handler | readonly Handler[] | null;

export function callHandlers(handlers: Handlers, subject: unknown): void {
  for (const handler of handlers ? [handlers].flat() : []) callHandler(handler as Handler, subject);
}
