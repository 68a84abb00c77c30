/*
 * Builds the whole privacy page once, when the module loads, from the titles and texts of the JSON
 * file.
 */
import sections from '../src/resources/config/privacy.json';
import { textAnswer } from './http';

/**
 * The text grows with the window: 19.2px at a width of 800, and 24px from 1000 on. The policy
 * below admits inline styles only, so a script or picture added to the page would not load.
 */
const style = `
  body { margin: 0; background: #fbf1dc; color: #3b2a1d; font: clamp(13px, 2.4vw, 24px)/1.6 sans-serif }
  h2 { margin: 0; color: #0f5a45; font-size: 1.05em }
  p { margin: 0.2em 0.5em 1em 0 }`;

/** What the client's privacy dialog shows in its web view. */
export const privacyPage = textAnswer(
  200,
  `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>隐私协议</title><style>${style}</style>
${sections.map(({ title, text }) => `<h2>${title}</h2><p>${text}</p>`).join('\n')}`,
  {
    'content-type': 'text/html; charset=utf-8',
    'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'",
  },
);
