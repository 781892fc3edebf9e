import { isTextLarge } from '@/lib/device/device';

// Our own dates and hours come with blanks that break no line.
const HOUR = String.raw`\d{1,2}:\d{2}(?:\s[AP]M)?`;
const DATE = String.raw`(?:\d{1,2}\s\p{L}+\s\d{4}|\d{2}/\d{2}/\d{4})`;
const PLACE = String.raw`(?:Thành phố|Thị xã|Thị trấn|Quận|Huyện|Phường|Xã)(?: (?:\p{Lu}\p{L}*|\d+))+`;
/** In an address, between commas: "Hồ Chí Minh", "Jakarta Selatan". */
const NAME = String.raw`(?<=, )\p{Lu}\p{L}*(?: \p{Lu}\p{L}*)+(?=,|$)`;
/** Places such as "Quận Tân Bình", and days with their hour. */
const UNBROKEN = new RegExp(`${PLACE}|${NAME}|${DATE}(?: - ${HOUR})?|${HOUR}`, 'gu');
/** Thai has no blanks. Phones find its words in a dictionary, which takes this one for two. */
const THAI_TASKER = /ผู้ให้บริการ/g;

/** Breaks no line within a place, a date or an hour. */
export function keepTogether(text: string): string {
  // Large text has no room for long lines.
  if (isTextLarge()) return text;
  return (
    text
      // Behind a hyphen, a blank that breaks no line is not enough.
      .replace(UNBROKEN, (words) => words.replaceAll(' ', '\u00a0').replace('-', '-\u2060'))
      .replace(THAI_TASKER, 'ผู้\u2060ให้\u2060บริการ')
  );
}
