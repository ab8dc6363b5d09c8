import { createSocket } from 'node:dgram';
import { once } from 'node:events';
import { createServer } from 'node:net';

/**
 * A port for what a test starts, ends and starts again, and for nobody else until the test has ended: it lies below those
 * that systems hand out by themselves, and a UDP socket keeps its number from other tests.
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
      // Windows keeps some ports for itself, and says EACCES.
      if (!['EADDRINUSE', 'EACCES'].includes((error as NodeJS.ErrnoException).code!)) throw error;
    }
  }
}
