import type { IncomingMessage } from 'node:http';

const local = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/**
 * Whether somebody asks on this machine itself, and no website does it behind their back: neither from
 * its own address, nor by a name of its own that leads here.
 */
export function isFromHere({
  socket,
  headers,
}: {
  socket: Pick<IncomingMessage['socket'], 'remoteAddress'>;
  headers: IncomingMessage['headers'];
}): boolean {
  const { host = '', origin = `http://${host}` } = headers;
  return (
    /^(::ffff:)?127\.|^::1$/.test(socket.remoteAddress ?? '') &&
    local.test(host) &&
    local.test(origin.replace(/^https?:\/\//, '')) &&
    headers['sec-fetch-site'] !== 'cross-site'
  );
}
