const http = require('node:http');

const marketplacePaths = require('../../server/paths.json');

/** Makes the bundler's server forward the marketplace's paths to this port. */
exports.marketplaceAt = (port) => (bundler) => (request, response, next) => {
  const isForMarketplace = marketplacePaths.some((path) => request.url.startsWith(path));
  if (!isForMarketplace) return bundler(request, response, next);
  const { method, url: path, headers } = request;
  const forwarded = http.request({ host: '127.0.0.1', port, method, path, headers }, (reply) => {
    response.writeHead(reply.statusCode, reply.headers);
    response.flushHeaders();
    reply.pipe(response);
  });
  // While the marketplace restarts, the app sees a lost connection and tries again.
  forwarded.on('error', () => response.destroy());
  // When the browser closes a request, such as an event stream, the forwarded request is closed, too.
  response.on('close', () => forwarded.destroy());
  request.pipe(forwarded);
};
