export default {
  'PHOTOS.ADD': 'Add photos',
  'PHOTOS.ONE': '{{name}}, photo {{t}}',
  'PHOTOS.REMOVE': 'Remove: {{photo}}',
  'PHOTOS.MOST': '{{max}} photos at most',
} as const;
