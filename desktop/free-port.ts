import { createSocket } from 'node:dgram';
import { once } from 'node:events';
import { createServer } from 'node:net';

/**
 * A free port that a test keeps until it ends, even while the program that uses the port is restarted. The port lies
 * below the range from which systems assign ports, and an open UDP socket of the same number reserves it among the
 * tests.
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
      // Windows reserves some ports, and reports EACCES for these.
      if (!['EADDRINUSE', 'EACCES'].includes((error as NodeJS.ErrnoException).code!)) throw error;
    }
  }
}
