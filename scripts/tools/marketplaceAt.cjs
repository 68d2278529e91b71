const { request } = require('node:http');

const ownPaths = require('../../server/paths.json');

/** Has the bundler's server leave the marketplace's own paths to the one at this port. */
exports.marketplaceAt = (port) => (page) => (asked, answer, next) => {
  if (!ownPaths.some((path) => asked.url.startsWith(path))) return page(asked, answer, next);
  const { method, url: path, headers } = asked;
  const passedOn = request({ host: '127.0.0.1', port, method, path, headers }, (reply) => {
    answer.writeHead(reply.statusCode, reply.headers);
    answer.flushHeaders();
    reply.pipe(answer);
  });
  // Also while it starts anew: the app takes that for a lost connection, and tries again.
  passedOn.on('error', () => answer.destroy());
  // Whoever stops listening ends the stream behind it, too.
  answer.on('close', () => passedOn.destroy());
  asked.pipe(passedOn);
};
