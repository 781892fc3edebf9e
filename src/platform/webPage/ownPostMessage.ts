/** Payment and campaign pages post only through a function of the window's own that passes for the built-in one. */
export const OWN_POST_MESSAGE = `(function () {
  var post = window.postMessage;
  var wrapper = function () {
    return post.apply(window, arguments);
  };
  wrapper.toString = function () {
    return String(Object.prototype.hasOwnProperty).replace('hasOwnProperty', 'postMessage');
  };
  window.postMessage = wrapper;
})();
true;`;
