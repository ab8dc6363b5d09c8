import { createSocket } from 'node:dgram';
import { once } from 'node:events';
import { createServer } from 'node:net';

/**
 * Finds a free port for a test. No other program takes it while the tested one restarts, because operating systems
 * assign only higher ports. Other tests skip it, because a UDP socket with the same number stays open.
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
