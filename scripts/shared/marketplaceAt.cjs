const { request } = require('node:http');

const ownPaths = require('../../server/paths.json');

/** Makes the bundler's server forward the marketplace's paths to this port. */
exports.marketplaceAt = (port) => (page) => (asked, answer, next) => {
  if (!ownPaths.some((path) => asked.url.startsWith(path))) return page(asked, answer, next);
  const { method, url: path, headers } = asked;
  const passedOn = request({ host: '127.0.0.1', port, method, path, headers }, (reply) => {
    answer.writeHead(reply.statusCode, reply.headers);
    answer.flushHeaders();
    reply.pipe(answer);
  });
  // While the marketplace restarts, the app sees a lost connection and tries again.
  passedOn.on('error', () => answer.destroy());
  // When the browser closes a request, such as an event stream, the forwarded request is closed, too.
  answer.on('close', () => passedOn.destroy());
  asked.pipe(passedOn);
};
