/**
 * Composes assets/sounds and src/lib/built/sounds.ts: small mono files made of a few struck and blown notes.
 * The `incallmanager_….mp3` beside them are `sound_ringback`, `sound_busy` and `sound_ringtone` for calls on iPhones. When one
 * of these changes, encode it again: `lame -b 48`.
 */
import { mkdirSync, writeFileSync } from 'node:fs';

/**
 * Samples per second, both for composing and in the WAV header. Half of it, 11025 Hz, is the
 * highest pitch the samples can hold.
 */
const rate = 22050;

/** What a note sounds like: partials as [times the pitch, loudness, seconds until it has faded to a third]. */
type Voice = { partials: [number, number, number][]; attack: number; noise?: number; glide?: number };
const voices = {
  bell: {
    partials: [
      [1, 1, 0.5],
      [2.76, 0.45, 0.25],
      [5.4, 0.2, 0.1],
    ],
    attack: 0.002,
  },
  wood: {
    partials: [
      [1, 1, 0.14],
      [3.93, 0.3, 0.04],
      [9.2, 0.08, 0.015],
    ],
    attack: 0.002,
  },
  celesta: {
    partials: [
      [1, 1, 0.45],
      [2, 0.15, 0.3],
      [4, 0.18, 0.12],
    ],
    attack: 0.003,
  },
  plucked: {
    partials: [
      [1, 1, 0.28],
      [2, 0.5, 0.18],
      [3, 0.25, 0.1],
      [4, 0.12, 0.06],
    ],
    attack: 0.002,
  },
  piano: {
    partials: [
      [1, 1, 0.7],
      [2, 0.35, 0.45],
      [3, 0.15, 0.25],
      [5, 0.05, 0.1],
    ],
    attack: 0.006,
  },
  horn: {
    partials: [
      [1, 1, 0.5],
      [2, 0.6, 0.4],
      [3, 0.4, 0.3],
      [4, 0.2, 0.2],
    ],
    attack: 0.02,
  },
  flute: {
    partials: [
      [1, 1, 0.6],
      [2, 0.12, 0.5],
    ],
    attack: 0.06,
  },
  drum: { partials: [[1, 1, 0.12]], attack: 0.003, glide: 1.2 },
  water: { partials: [[1, 0.3, 0.07]], attack: 0.004, noise: 0.7, glide: 2 },
} satisfies Record<string, Voice>;
type VoiceName = keyof typeof voices;

/**
 * `at` is in seconds from the start and `pitch` in hertz. `loudness` only weighs a note against
 * the others of its sound, since the finished sound is scaled as a whole.
 */
type Note = { at: number; pitch: number; voice: VoiceName; loudness?: number };
/**
 * `seconds` fixes the length of the file, whatever its notes need. In `tone`, each pair of `on` is
 * the start and end of one burst, in seconds.
 */
type Sound = { seconds: number; loop?: true; notes?: Note[]; tone?: { pitch: number; on: [number, number][] } };

/** "c4" is the middle c; a half tone up is written as "c#4". */
function pitchOf(name: string): number {
  // A name that doesn't match gives no error: the defaults turn it into a4, 440 Hz.
  const [, letter = 'a', sharp, octave = '4'] = /^([a-g])(#?)(\d)$/.exec(name) ?? [];
  const steps = { c: -9, d: -7, e: -5, f: -4, g: -2, a: 0, b: 2 }[letter] ?? 0;
  // Half tones are counted from a4, and the octave number changes at c. So c4 is 440 * 2^(-9/12),
  // about 261.6 Hz, and c5 is twice that.
  return 440 * 2 ** ((steps + (sharp ? 1 : 0)) / 12 + Number(octave) - 4);
}

/** Notes one beat apart: "-" rests, "c4,e4" sounds together. */
const tune = (voice: VoiceName, beat: number, text: string, loudness = 1): Note[] =>
  text
    .trim()
    .split(/\s+/)
    .flatMap((names, i) =>
      names === '-' ? [] : names.split(',').map((name) => ({ at: i * beat, pitch: pitchOf(name), voice, loudness })),
    );

/**
 * Four half tones down, so c6 at about 1046.5 Hz becomes g#5 at about 830.6 Hz. The notes are
 * copied because `bells` and `notify` are also used at their own pitch.
 */
const lower = (notes: Note[]): Note[] => notes.map((note) => ({ ...note, pitch: note.pitch * 2 ** (-4 / 12) }));

const bells = tune('bell', 0.28, 'g5 c6');
const notify = tune('wood', 1, 'e5,b5');

/**
 * A loop comes round in time when its length is a whole number of beats: the 48 steps of
 * `christmas`, 0.2 s each, fill exactly 9.6 s. The keys give both the file names and the keys of
 * the built module.
 */
const sounds: Record<string, Sound> = {
  'bells.mp3': { seconds: 1.2, notes: bells },
  'notify.mp3': { seconds: 0.5, notes: notify },
  'id_bells.mp3': { seconds: 1.2, notes: lower(bells) },
  'id_notify.mp3': { seconds: 0.5, notes: lower(notify) },
  click: { seconds: 0.3, notes: [{ at: 0, pitch: 520, voice: 'water' }] },
  win: { seconds: 1.5, notes: tune('celesta', 0.12, 'c5 e5 g5 c6 e6') },
  'sound-win': {
    seconds: 2,
    notes: [...tune('horn', 0.16, 'g4 g4 g4 c5,e5 - a4,f5 - c5,e5,g5'), ...tune('drum', 0.64, 'c2 c2', 0.8)],
  },
  'sound-lose': { seconds: 1, notes: tune('flute', 0.35, 'e4 c4') },
  soundRingtone: { seconds: 3, loop: true, notes: tune('wood', 0.15, 'c5 e5 g5 c6 g5 e5 - - a4 c5 e5 a5 e5 c5') },
  soundRingback: { seconds: 5, loop: true, tone: { pitch: 425, on: [[0, 1]] } },
  soundBusy: {
    seconds: 1.5,
    tone: {
      pitch: 425,
      on: [
        [0, 0.25],
        [0.5, 0.75],
        [1, 1.25],
      ],
    },
  },
  christmas: {
    seconds: 9.6,
    loop: true,
    notes: [
      ...tune(
        'celesta',
        0.2,
        'e5 - g5 c6 - b5 a5 - g5 e5 - - f5 - a5 d6 - c6 b5 - a5 g5 - - e5 - g5 c6 - b5 a5 - c6 e6 - - d6 - b5 g5 - b5 c6 - - - - -',
      ),
      ...tune(
        'celesta',
        0.2,
        'c4 - e4,g4 - e4,g4 - f4 - a4,c5 - a4,c5 - d4 - f4,a4 - f4,a4 - g4 - b4,d5 - b4,d5 - c4 - e4,g4 - e4,g4 - f4 - a4,c5 - a4,c5 - g4 - b4,d5 - b4,d5 - c4 - e4,g4 - e4,g4 -',
        0.35,
      ),
    ],
  },
  'look-back': {
    seconds: 22.4,
    loop: true,
    notes: [
      ...tune(
        'celesta',
        0.35,
        'e5 - - g5 - - e5 - c5 - - e5 - - - - f5 - - a5 - - g5 f5 d5 - - - g5 - - - e5 - - g5 - - c6 - b5 - - g5 - - - - a5 - - f5 - e5 d5 - d5 - - b4 - - - -',
        0.8,
      ),
      ...tune(
        'wood',
        0.35,
        'c4 g4 e4 g4 c5 g4 e4 g4 a3 e4 c4 e4 a4 e4 c4 e4 f3 c4 a3 c4 f4 c4 a3 c4 g3 d4 b3 d4 g4 d4 b3 d4 c4 g4 e4 g4 c5 g4 e4 g4 e4 b4 g4 b4 e4 b4 g4 b4 f3 c4 a3 c4 f4 c4 a3 c4 g3 d4 b3 d4 g4 d4 b3 d4',
        0.5,
      ),
      ...tune('piano', 2.8, 'c3,g3 a3,c4 f3,c4 g3,d4 c3,g3 e3,b3 f3,c4 g3,d4', 0.45),
    ],
  },
  ramada: {
    seconds: 9.6,
    loop: true,
    notes: [
      ...tune('flute', 0.4, 'd5 - e5 f5 - e5 d5 - a4 - c5 d5 - - - - f5 - g5 a5 - g5 f5 e5', 0.6),
      ...tune(
        'drum',
        0.2,
        'd2 - - g2 - - d2 - g2 - - - d2 - - g2 - - d2 - g2 - g2 - d2 - - g2 - - d2 - g2 - - - d2 - - g2 - - d2 - g2 - g2 -',
        0.5,
      ),
    ],
  },
  songkran: {
    seconds: 8,
    loop: true,
    notes: [
      ...tune(
        'wood',
        0.2,
        'c5 d5 e5 g5 - e5 g5 a5 - g5 e5 d5 c5 - - - a4 c5 d5 e5 - d5 e5 g5 - e5 d5 c5 d5 - - -',
        0.9,
      ),
      ...tune('wood', 0.4, 'c4 g4 c4 g4 c4 g4 c4 g4 a3 e4 a3 e4 g3 d4 g3 d4', 0.5),
    ],
  },
  'sound-game': {
    seconds: 8,
    loop: true,
    notes: [
      ...tune(
        'plucked',
        0.25,
        'g4 - b4 d5 - b4 g4 - a4 - c5 e5 - c5 a4 - b4 - d5 g5 - d5 b4 - a4 c5 b4 a4 g4 - - -',
        0.8,
      ),
      ...tune('plucked', 0.5, 'g3 d4 g3 d4 a3 e4 a3 e4 b3 d4 b3 d4 d4 d3 g3 -', 0.5),
    ],
  },
};

/**
 * Adds every note and burst into one buffer, so sounds that overlap simply sum. The sums may go
 * beyond 1; `toWav` scales them afterwards.
 */
function play({ seconds, loop, notes = [], tone }: Sound): Float64Array {
  const length = Math.round(seconds * rate);
  const samples = new Float64Array(length);
  for (const { at, pitch, voice, loudness = 1 } of notes) {
    const { partials, attack, noise = 0, glide = 0 }: Voice = voices[voice];
    // After six fade times a partial is down to e^-6, about a quarter of a percent, so the note
    // can stop there unheard. A bell is computed for 3 s, as its slowest partial has 0.5.
    const longest = Math.max(...partials.map(([, , fade]) => fade)) * 6;
    // The same noise at every build.
    let seed = 1;
    for (let i = 0; i < longest * rate; i++) {
      const place = Math.round(at * rate) + i;
      // Without a loop, the rest of a note past the end is dropped.
      if (!loop && place >= length) break;
      const time = i / rate;
      // Bends time rather than pitch, so the wave has no jumps. The pitch starts at (1 + glide)
      // times its own and settles within a few twentieths of a second: the click at 520 Hz begins
      // at 1560 Hz.
      const bent = glide ? glide * 0.05 * (1 - Math.exp(-time / 0.05)) + time : time;
      // The product stays below 2^53, so it is exact, and the seed stays between 1 and 2147483646.
      // The next line maps that to noise between about -1 and 1.
      seed = (seed * 48271) % 2147483647;
      let value = noise * (seed / 1073741823 - 1) * Math.exp(-time / 0.05);
      for (const [times, strength, fade] of partials) {
        // A partial at or above half the rate would come back as a false, lower tone. For wood,
        // the partial at 9.2 times falls away for notes above about 1198 Hz.
        if (pitch * times < rate / 2)
          value += strength * Math.sin(2 * Math.PI * pitch * times * bent) * Math.exp(-time / fade);
      }
      // What still sounds at the end of a loop goes on at its beginning.
      samples[place % length]! += value * loudness * Math.min(1, time / attack);
    }
  }
  for (const [from, to] of tone?.on ?? []) {
    // `i` counts from the start of the sound, not of the burst. Nothing wraps round here, so a
    // burst has to end within `seconds`.
    for (let i = Math.round(from * rate); i < to * rate; i++) {
      // Ramps of 10 ms at both ends keep a burst from clicking: 5 ms after its start it has half
      // its strength.
      const edge = Math.min(1, (i / rate - from) / 0.01, (to - i / rate) / 0.01);
      samples[i]! += Math.sin((2 * Math.PI * tone!.pitch * i) / rate) * edge;
    }
  }
  // The last 60 ms, 1323 samples, fade to zero, so notes cut off by the end don't click. A loop is
  // left alone, because a fade would be heard as a gap at each round.
  if (!loop) {
    const end = Math.round(0.06 * rate);
    for (let i = 0; i < end; i++) samples[length - 1 - i]! *= i / end;
  }
  return samples;
}

/**
 * Writes a header of 44 bytes and then 16-bit mono samples. The loudest sample always lands at 60
 * % of full scale, so turning all notes of a sound up or down together changes nothing.
 */
function toWav(samples: Float64Array): Buffer {
  // A reduce, because spreading the 493920 samples of `look-back` into `Math.max` could overflow
  // the stack.
  const loudest = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const file = Buffer.alloc(44 + samples.length * 2);
  file.write('RIFF', 0);
  // The RIFF size leaves out the first 8 bytes, the tag and the size itself.
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  // The format block: 16 bytes long, then 1 for plain PCM and 1 for a single channel. Rate, bytes
  // per second, bytes per sample and bits per sample follow and must agree with each other.
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((value, i) => file.writeInt16LE(Math.round((value / loudest) * 0.6 * 32767), 44 + i * 2));
  return file;
}

/**
 * Found from the place of this script, so it can be run from any folder. The slash at the end
 * makes later names resolve inside it.
 */
const root = new URL('../../', import.meta.url);
mkdirSync(new URL('assets/sounds/', root), { recursive: true });
/**
 * Writes each WAV file on the way and returns its line for the module. `soundRingtone` goes to
 * `sound_ringtone.wav` and `id_bells.mp3` to `id_bells.wav`, while the app keeps the name as
 * written here.
 */
const lines = Object.entries(sounds).map(([name, sound]) => {
  // Android takes the sounds of its channels by names of small letters, digits and underscores.
  const file = `${name
    .replace('.mp3', '')
    .replace(/([A-Z])/g, '_$1')
    .replaceAll('-', '_')
    .toLowerCase()}.wav`;
  writeFileSync(new URL(`assets/sounds/${file}`, root), toWav(play(sound)));
  // Names with a dot or a hyphen, such as `sound-win`, are no plain identifiers and need quotes.
  const key = /^\w+$/.test(name) ? name : `'${name}'`;
  // The path is written out in full because Metro finds assets by the literal text in `require`.
  // The function around it puts off loading until `source` is read.
  return `  ${key}: sound(${sound.loop ?? false}, () => require('../../../assets/sounds/${file}')),\n`;
});
writeFileSync(
  new URL('src/lib/built/sounds.ts', root),
  `// Built by scripts/sounds/build.ts. Change the sounds there, not here.

export type Sound = { readonly source: number; readonly loop: boolean };

const sound = (loop: boolean, load: () => number): Sound => ({
  loop,
  get source() {
    return load();
  },
});

export const sounds = {
${lines.join('')}};

export type SoundName = keyof typeof sounds;
`,
);
console.log(`${lines.length} sounds`);
