/*
 * Starts a Service and answers once its server accepts connections, with its address and a way to
 * stop it.
 */
import type { AddressInfo } from 'node:net';
import { Service } from './Service';

const FIRST_PORT = 4100;

export interface RunningService {
  service: Service;
  url: string;
  port: number;
  stop: () => Promise<void>;
}

/** Listens on loopback, at the given port or at the first free one. */
export async function startService({ port }: { port?: number } = {}): Promise<RunningService> {
  const service = new Service();
  for (let at = port ?? FIRST_PORT; ; at += 1) {
    try {
      await listen(service, at);
      break;
    } catch (error) {
      // Only the search from 4100 moves on, and only past a port in use: 4100 taken means 4101
      // next. A given port is tried once.
      if (port !== undefined || (error as { code?: string }).code !== 'EADDRINUSE') {
        await service.stop();
        throw error;
      }
    }
  }
  // Read from the server, since port 0 leaves the choice to the system.
  const { port: found } = service.server.address() as AddressInfo;
  return { service, url: `http://127.0.0.1:${found}`, port: found, stop: () => service.stop() };
}

const listen = ({ server }: Service, port: number) =>
  new Promise<void>((done, fail) => {
    server.once('error', fail);
    server.listen(port, '127.0.0.1', () => {
      server.off('error', fail);
      done();
    });
  });
