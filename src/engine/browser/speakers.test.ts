import { beforeEach, expect, it, vi } from 'vitest';
import { HeadlessHost } from '../headless/host';
import { setHost } from '../host';
import { AudioClip, effects, music, SpokenClip } from '../sound';
import { PageSpeakers, voiceFor } from './speakers';

it.each([
  [['en-US', 'zh-HK', 'zh-CN'], 'zh-CN'],
  [['zh_HK', 'zh_CN_#Hans'], 'zh_CN_#Hans'],
  [['en-US', 'zh-TW'], 'zh-TW'],
  [['en-US'], undefined],
])('of the voices %j speaks Mandarin with %s', (languages, chosen) => {
  // "zh_CN_#Hans" is compared as "zh-CN_#Hans" and so fits the region. With only "zh-TW" there,
  // the second search, for "zh", finds it.
  const voices = languages.map((lang) => ({ lang }));
  expect(voiceFor('zh-CN', voices)?.lang).toBe(chosen);
});

/** An iPhone: it makes a sound only after a touch, which is a finger that is lifted, and stops all for a call. */
const phone = {
  host: new HeadlessHost(),
  page: new EventTarget(),
  heard: [] as string[],
  state: 'suspended',
  isTouched: false,
  isUnlocked: false,
  /** Milliseconds until the device begins to speak. */
  breath: 100,

  async touch(): Promise<void> {
    // Listeners run for all four events, but only during `touchend` may sound be unlocked. By the
    // `click` the context runs already, so resuming it again is no error.
    for (const name of ['pointerdown', 'pointerup', 'touchend', 'click']) {
      phone.isTouched = name === 'touchend';
      phone.page.dispatchEvent(new Event(name));
    }
    phone.isTouched = false;
    await vi.waitFor(() => expect(phone.state).toBe('running'));
  },
};

class Context {
  get state() {
    return phone.state;
  }
  get currentTime() {
    return phone.state === 'running' ? phone.host.elapsed() : 0;
  }
  async resume() {
    if (phone.isTouched) phone.state = 'running';
    else if (phone.state !== 'running') throw new Error('not in a touch');
  }
  async suspend() {
    phone.state = 'suspended';
  }
  createDynamicsCompressor = () => {
    const settings = { threshold: {}, knee: {}, ratio: {}, attack: {} };
    return { context: this, ...settings, connect() {} };
  };
  createGain = () => ({ gain: {}, connect() {}, disconnect: () => phone.heard.push('dropped') });
  createBufferSource = () => {
    const source = { buffer: { name: '' }, context: this, connect() {}, stop() {} };
    return Object.assign(source, { start: () => phone.heard.push(source.buffer.name) });
  };
}

class Speech {
  onstart?: () => void;
  onend?: () => void;
  onerror?: () => void;
  constructor(readonly text: string) {}
}

const voice = {
  speaking: false,
  pending: false,
  now: null as Speech | null,
  getVoices: () => [{ lang: 'zh-CN' }],
  // Reports both an error and an end for what is cancelled. The speakers forget the speech before
  // they cancel it, so neither report counts.
  cancel() {
    voice.now?.onerror?.();
    voice.now?.onend?.();
    voice.now = null;
    voice.speaking = false;
  },
  speak(speech: Speech) {
    phone.isUnlocked ||= phone.isTouched;
    if (!phone.isUnlocked || !speech.text) return;
    voice.now = speech;
    voice.speaking = true;
    // A speech replaced or cancelled before its breath is over stays unheard. One that has begun
    // never ends by itself: `speaking` holds until `cancel` or a test clears it.
    phone.host.setTimer(() => {
      if (voice.now !== speech) return;
      phone.heard.push(`says ${speech.text}`);
      speech.onstart?.();
    }, phone.breath);
  },
};

const clip = (name: string) =>
  new AudioClip(name, { name, getChannelData: () => new Float32Array([1]), sampleRate: 1 } as never);

function call(words: string): void {
  const speaker = { language: 'zh-CN', pitch: 1, rate: 1 };
  effects.playOnce(new SpokenClip(words, clip(words), words, speaker));
}

beforeEach(() => {
  const { host, page } = Object.assign(phone, {
    host: new HeadlessHost(),
    page: new EventTarget(),
    heard: [],
    state: 'suspended',
    isUnlocked: false,
    breath: 100,
  });
  voice.cancel();
  vi.stubGlobal('document', page);
  vi.stubGlobal('AudioContext', Context);
  vi.stubGlobal('speechSynthesis', voice);
  vi.stubGlobal('SpeechSynthesisUtterance', Speech);
  setHost(host);
  // Must follow the stubs: the constructor listens on `document` and looks for `speechSynthesis`.
  Object.assign(host, { speakers: new PageSpeakers() });
});

it('speaks outside a touch once there has been one, and never late', async () => {
  call('一万');
  await phone.touch();
  phone.host.pass(1000);
  call('二万');
  phone.host.pass(1000);
  expect(phone.heard).toEqual(['says 二万']);
});

it('lets a tile cut off a tile, but nobody who is talking', async () => {
  await phone.touch();
  // The first two have at most two characters, so the next call cuts them off. The sentence is
  // longer and goes on, so the last call gets its recording.
  for (const words of ['三万', '碰', '快点吧，我等到花儿都谢了', '四条']) {
    call(words);
    phone.host.pass(200);
  }
  // Nor does a call that has been cut off before it began count as one that the device could not say.
  voice.speaking = false;
  call('杠');
  call('五条');
  phone.host.pass(1000);
  expect(phone.heard).toEqual(['says 三万', 'says 碰', 'says 快点吧，我等到花儿都谢了', '四条', 'says 五条']);
});

it('plays the recording where the device does not begin to speak, and at once when that happens again', async () => {
  await phone.touch();
  // Against the limit of 500 ms, 800 is too late: one failure, and the recording plays. The 100 is
  // in time and sets the count back to zero. The last two fail in a row, which makes two, and from
  // then on the voice is not asked.
  for (const [words, breath] of [
    ['六条', 800],
    ['七条', 100],
    ['八条', 10_000],
    ['九条', 10_000],
  ] as const) {
    phone.breath = breath;
    call(words);
    phone.host.pass(600);
  }
  expect(phone.heard).toEqual(['六条', 'says 七条', '八条', '九条']);
  call('一条');
  expect(phone.heard.at(-1)).toBe('一条');
  // Long enough for the voices of 10,000 ms, which must not come after their recordings.
  phone.host.pass(20_000);
  expect(phone.heard).toHaveLength(5);
});

it('comes back with the next touch after a call, with the music where it was and nothing that was missed', async () => {
  music.clip = clip('tune');
  music.whenAudible(() => music.play());
  await phone.touch();
  await phone.touch();
  phone.state = 'interrupted';
  call('八条');
  phone.host.pass(1000);
  phone.host.hide();
  phone.host.show();
  // Showing the page asks to resume outside a touch, which this phone refuses.
  expect(phone.state).not.toBe('running');
  await phone.touch();
  call('九条');
  phone.host.pass(1000);
  // The tune stands here once: it was not started anew. The call made during the interruption is
  // started as a recording, not spoken, since the context was not running.
  expect(phone.heard).toEqual(['tune', '八条', 'dropped', 'says 九条']);
});
