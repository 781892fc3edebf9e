/** Reads the stories of the local backend aloud into assets/stories. Needs espeak-ng and ffmpeg. */
import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { tellingStories } from '../../backend/world/stories.ts';

const folder = fileURLToPath(new URL('../../assets/stories/', import.meta.url));
/**
 * A language without an entry is passed to espeak-ng by its own code.
 */
const VOICES: Record<string, string> = {
  en: 'en-gb+f4',
  vi: 'vi-vn-x-south+f4',
  th: 'th+f4',
  id: 'id+f4',
  ms: 'ms+f4',
  ko: 'ko+f4',
};

mkdirSync(folder, { recursive: true });
for (const { title, description, audioUrl } of tellingStories()) {
  for (const [language, address] of Object.entries(audioUrl)) {
    // The full stop and the empty line make the voice pause between title and description.
    const text = [title, description].map((texts) => texts[language as keyof typeof texts]).join('.\n\n');
    // The WAV comes back through stdout as a buffer. Uncompressed speech soon passes Node's
    // default limit of 1 MB, at which the process would be killed, hence `maxBuffer`.
    const spoken = execFileSync('espeak-ng', ['-v', VOICES[language] ?? language, '-s', '130', '-g', '4', '--stdout'], {
      input: text,
      maxBuffer: 1e9,
    });
    // Takes the last part of the address as the file name, so the recording matches the link in
    // the story.
    const file = folder + new URL(String(address)).pathname.split('/').at(-1);
    const sound = ['-af', 'lowpass=f=6000,volume=0.8', '-ac', '1', '-ar', '16000', '-b:a', '24k'];
    execFileSync('ffmpeg', ['-y', '-loglevel', 'error', '-i', '-', ...sound, file], { input: spoken });
  }
}
