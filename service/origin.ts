import type { IncomingMessage } from 'node:http';

const local = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/** What a proxy adds, which stands on this machine and asks for somebody elsewhere. */
const forwarded = /^(forwarded|via|x-real-ip|x-forwarded-.+)$/;

interface Asking extends Pick<IncomingMessage, 'headers' | 'httpVersion'> {
  socket: Pick<IncomingMessage['socket'], 'remoteAddress'>;
}

/**
 * Whether somebody asks on this machine itself, and no website does it behind their back: neither from
 * its own address, nor by a name of its own that leads here.
 */
export function isFromHere({ socket, headers, httpVersion }: Asking): boolean {
  const { host = '', origin = `http://${host}` } = headers;
  return (
    /^(::ffff:)?127\.|^::1$/.test(socket.remoteAddress ?? '') &&
    local.test(host) &&
    local.test(origin.replace(/^https?:\/\//, '')) &&
    headers['sec-fetch-site'] !== 'cross-site' &&
    !Object.keys(headers).some((name) => forwarded.test(name)) &&
    // No browser speaks it any more: a proxy does that adds nothing unless it is told to.
    httpVersion !== '1.0'
  );
}

/**
 * The address by which the app reaches this service, for those that it sends back. A page knows its own;
 * a proxy tells neither https nor always the port.
 */
export function addressOf({ host = '', origin = '' }: Asking['headers']): string {
  const [, name, port = ''] = /^https?:\/\/([^/]+?)(:\d+)?$/.exec(origin) ?? [];
  return host === name || host === `${name}${port}` ? origin : `http://${host}`;
}
