import type { FileHandle } from 'expo-file-system';

/** Where the phone was, as cameras write it: "+10.7626+106.6602+003.000/". */
const PLACE = /[+-]\d{2}(?:\.\d+)?[+-]\d{3}(?:\.\d+)?(?:[+-]\d+(?:\.\d+)?)?(?=\/|CRS)/g;

/** Boxes within "moov" that tell it in other ways, each with its length before its kind. */
const NOTES = /[^]{4}(?:loci|XMP_)/g;

/** The same, beside "moov": a box that is known by 16 bytes after its kind. */
const NOTE = 'uuid\xbe\x7a\xcf\xcb\x97\xa9\x42\xe8\x9c\x71\x99\x94\x91\xe3\xaf\xac';

const CHUNK = 8192;

function read(bytes: Uint8Array): string {
  let text = '';
  for (let start = 0; start < bytes.length; start += CHUNK) {
    text += String.fromCharCode(...bytes.subarray(start, start + CHUNK));
  }
  return text;
}

async function write(film: FileHandle, start: number, text: string): Promise<void> {
  film.offset = start;
  await film.writeBytes(Uint8Array.from(text, (letter) => letter.charCodeAt(0)));
}

/** Players pass over a box of the kind "free". */
const empty = (film: FileHandle, start: number, length: number): Promise<void> =>
  write(film, start + 4, `free${'\0'.repeat(length - 8)}`);

/** Films are boxes in a row, each with its length and its kind. "moov" tells about the film; a place in it becomes 0, 0. */
export async function forgetPlace(film: FileHandle): Promise<void> {
  const end = film.size ?? 0;
  for (let start = 0; start + 16 <= end; ) {
    film.offset = start;
    const head = await film.readBytes(24);
    const numbers = new DataView(head.buffer, head.byteOffset);
    const short = numbers.getUint32(0);
    // 1: the length follows the kind. 0: to the end.
    const length = short === 1 ? numbers.getUint32(8) * 2 ** 32 + numbers.getUint32(12) : short || end - start;
    if (length < 8) return;
    const kind = read(head.subarray(4));
    if (kind === NOTE) await empty(film, start, length);
    if (kind.startsWith('moov')) {
      film.offset = start;
      const text = read(await film.readBytes(length));
      for (const { 0: place, index } of text.matchAll(PLACE)) {
        await write(film, start + index, place.replace(/\d/g, '0'));
      }
      for (const { index } of text.matchAll(NOTES)) {
        const size = [0, 1, 2, 3].reduce((sum, at) => sum * 256 + text.charCodeAt(index + at), 0);
        // Else these letters are part of a word.
        if (size >= 8 && index + size <= length) await empty(film, start + index, size);
      }
    }
    start += length;
  }
}
