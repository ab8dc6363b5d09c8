import { createSocket } from 'node:dgram';
import { once } from 'node:events';
import { createServer } from 'node:net';

/**
 * Finds a free port that a test keeps until it ends, even while the program that uses the port is restarted. Operating
 * systems assign only higher ports to other programs. Other tests skip the port, because this one keeps a UDP socket
 * with the same number open.
 */
export async function freePort(): Promise<number> {
  for (;;) {
    const port = 11_000 + Math.floor(Math.random() * 20_000);
    try {
      await once(createSocket('udp4').unref().bind(port, '127.0.0.1'), 'listening');
      const server = createServer().listen(port, '127.0.0.1');
      await once(server, 'listening');
      server.close();
      return port;
    } catch (error) {
      // Windows reports EACCES for ports that it reserves, so another port is tried.
      if (!['EADDRINUSE', 'EACCES'].includes((error as NodeJS.ErrnoException).code!)) throw error;
    }
  }
}
