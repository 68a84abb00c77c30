import { expect, it, vi } from 'vitest';
import { PageSpeakers, voiceFor } from './speakers';

it.each([
  [['en-US', 'zh-HK', 'zh-CN'], 'zh-CN'],
  [['zh_HK', 'zh_CN_#Hans'], 'zh_CN_#Hans'],
  [['en-US', 'zh-TW'], 'zh-TW'],
  [['en-US'], undefined],
])('of the voices %j speaks Mandarin with %s', (languages, chosen) => {
  const voices = languages.map((lang) => ({ lang }));
  expect(voiceFor('zh-CN', voices)?.lang).toBe(chosen);
});

it('lets a tile cut off a tile, but nobody who is talking', () => {
  const heard: string[] = [];
  const speech = {
    speaking: false,
    pending: false,
    getVoices: () => [{ lang: 'zh-CN' }],
    cancel: () => speech.speaking && heard.push('cut off'),
    speak: ({ words }: { words: string }) => {
      speech.speaking = true;
      heard.push(words);
    },
  };
  vi.stubGlobal('document', { addEventListener: () => {} });
  vi.stubGlobal('speechSynthesis', speech);
  vi.stubGlobal(
    'SpeechSynthesisUtterance',
    class {
      constructor(readonly words: string) {}
    },
  );
  const speakers = Object.assign(new PageSpeakers(), { input: {} as AudioNode });
  const say = (words: string) => speakers.speak(words, { language: 'zh-CN', pitch: 1, rate: 1 }, 1);
  expect(['三万', '碰', '快点吧，我等到花儿都谢了', '四条', '杠'].map(say)).toEqual([
    true,
    true,
    true,
    false,
    false,
  ]);
  expect(heard).toEqual(['三万', 'cut off', '碰', 'cut off', '快点吧，我等到花儿都谢了']);
  speech.speaking = false;
  expect(say('五条')).toBe(true);
});
