import { expect, it } from 'vitest';
import { voiceFor } from './speakers';

it.each([
  [['en-US', 'zh-HK', 'zh-CN'], 'zh-CN'],
  [['zh_HK', 'zh_CN_#Hans'], 'zh_CN_#Hans'],
  [['en-US', 'zh-TW'], 'zh-TW'],
  [['en-US'], undefined],
])('of the voices %j speaks Mandarin with %s', (languages, chosen) => {
  const voices = languages.map((lang) => ({ lang }));
  expect(voiceFor('zh-CN', voices)?.lang).toBe(chosen);
});
