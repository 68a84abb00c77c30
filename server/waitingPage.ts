import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { textAnswer } from './http';

/** Not every device can write Chinese. The game's own letters include those of the server's texts. */
const font = readFileSync(new URL('../src/generated/fonts/title.woff2', import.meta.url), 'base64');

const style = `
  @font-face { font-family: title; src: url(data:font/woff2;base64,${font}) }
  body { display: grid; place-content: center; justify-items: center; gap: 28px; height: 100dvh; margin: 0;
    background: radial-gradient(circle, #0f5a45, #14100c 75%); color: #ffe7a3; font: 24px/1.5 title; text-align: center }
  b { padding: 0 10px; border-radius: 14px; background: #fdf8ea; box-shadow: 0 9px #2fa07a; color: #d63a2b;
    font: 76px/116px title; animation: breathe 1s ease-in-out infinite alternate }
  @keyframes breathe { to { transform: translateY(-12px) } }`;

const script = `
  const ask = async () => {
    const { ok } = await fetch(location.href, { method: 'HEAD', cache: 'no-store' }).catch(() => ({ ok: false }));
    if (ok) location.reload();
    else setTimeout(ask, 500);
  };
  ask();`;

const scriptHash = createHash('sha256').update(script).digest('base64');

/** Stands at the game's address until there is a game, and then opens it. Its status tells programs to wait as well. */
export const waitingPage = textAnswer(
  503,
  `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>红中麻将</title><style>${style}</style>
<b>中</b><div>正在构建游戏<br>完成后会自动打开</div><script>${script}</script>`,
  {
    'content-type': 'text/html; charset=utf-8',
    'content-security-policy': `default-src 'none'; style-src 'unsafe-inline'; font-src data:; script-src 'sha256-${scriptHash}'; connect-src 'self'`,
  },
);
