/**
 * Labels photos by name and number, such as 'Kitchen, photo 2'.
 */
export default {
  'PHOTOS.ADD': 'Add photos',
  'PHOTOS.ONE': '{{name}}, photo {{t}}',
  'PHOTOS.REMOVE': 'Remove: {{photo}}',
} as const;
