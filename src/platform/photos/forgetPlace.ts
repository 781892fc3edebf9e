import type { FileHandle } from 'expo-file-system';

/** Where the phone was, as cameras write it: "+10.7626+106.6602+003.000/". */
const PLACE = /[+-]\d{2}(?:\.\d+)?[+-]\d{3}(?:\.\d+)?(?:[+-]\d+(?:\.\d+)?)?(?=\/|CRS)/g;

const CHUNK = 8192;

function read(bytes: Uint8Array): string {
  let text = '';
  for (let start = 0; start < bytes.length; start += CHUNK) {
    text += String.fromCharCode(...bytes.subarray(start, start + CHUNK));
  }
  return text;
}

/** Films are boxes in a row, each with its length and its kind. "moov" tells about the film; a place in it becomes 0, 0. */
export async function forgetPlace(film: FileHandle): Promise<void> {
  const end = film.size ?? 0;
  for (let start = 0; start + 16 <= end; ) {
    film.offset = start;
    const head = await film.readBytes(16);
    const numbers = new DataView(head.buffer, head.byteOffset);
    const short = numbers.getUint32(0);
    // 1: the length follows the kind. 0: to the end.
    const length = short === 1 ? numbers.getUint32(8) * 2 ** 32 + numbers.getUint32(12) : short || end - start;
    if (length < 8) return;
    if (read(head.subarray(4, 8)) === 'moov') {
      film.offset = start;
      for (const { 0: place, index } of read(await film.readBytes(length)).matchAll(PLACE)) {
        film.offset = start + index;
        await film.writeBytes(Uint8Array.from(place.replace(/\d/g, '0'), (letter) => letter.charCodeAt(0)));
      }
    }
    start += length;
  }
}
