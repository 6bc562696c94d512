/*
 * Tries ports in turn by listening on each for a moment.
 */
import { createServer } from 'node:net';

const isFree = (port: number) =>
  new Promise<boolean>((answer) => {
    const probe = createServer();
    probe.once('error', () => answer(false));
    // Answers only once the probe has closed, so the caller can take the port.
    probe.listen(port, '127.0.0.1', () => probe.close(() => answer(true)));
  });

/** The first free port from this one on. */
export async function freePort(from: number): Promise<number> {
  for (let port = from; port < from + 200; port++) if (await isFree(port)) return port;
  throw new Error(`No free port between ${from} and ${from + 199}`);
}
