/** As long as browsers keep a cookie: 400 days, in seconds. */
const LIFE = 400 * 86_400;

/**
 * Where a browser keeps its player's token when it empties the page's storage. No script can read it, and no page of
 * another site has it sent.
 */
export class LoginCookie {
  readonly #name: string;
  /** What the browser has kept. */
  readonly token: string | undefined;
  /** Of the answer. */
  readonly headers: Record<string, string> = {};

  constructor(host: string, cookies: string) {
    // Browsers send each port of a machine the cookies of all.
    this.#name = `login-${/:(\d+)$/.exec(host)?.[1] ?? 80}`;
    const pairs = cookies.split('; ').map((cookie) => cookie.split('='));
    this.token = pairs.find(([name]) => name === this.#name)?.[1];
  }

  /** An empty text takes the cookie away. */
  keep(token: string) {
    const life = token ? LIFE : 0;
    const cookie = `${this.#name}=${token}; Max-Age=${life}; Path=/api/auth/; HttpOnly; SameSite=Strict`;
    this.headers['set-cookie'] = cookie;
  }
}
