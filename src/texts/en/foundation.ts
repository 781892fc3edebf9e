export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'We can’t reach Vindaro. Check your connection and try again.',
};
