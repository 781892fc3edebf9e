/**
 * Asks for the amount and reminds customers to provide the tools.
 */
export default {
  'IRONING_SERVICE.HOW_MUCH': 'How much is there to iron?',
  'IRONING_SERVICE.PREPARE_IRONING_TOOL': 'Have your iron and ironing board ready. Taskers don’t bring their own.',
} as const;
