/*
 * Pins the link's ending: `abc` turns into `ZiCa`, between `aR` and the language's first letter.
 */
import { writeInvitationLink } from './invite';

it.each([
  ['abc', 'en', 'https://x.io/aRZiCae'],
  ['abc', 'th', 'https://x.io/aRZiCat'],
  ['abc', 'ms', 'https://x.io/aRZiCam'],
] as const)('writes code %s and language %s at the end of an invitation', (code, locale, link) => {
  expect(writeInvitationLink('https://x.io/', code, locale)).toBe(link);
});
