/*
 * Takes WebSocket upgrades on one path, keeps the open connections in a set and passes published
 * data on to them. An upgrade adds a connection and its socket's close event removes it, so pings,
 * counts and publishing all work from that one set.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import type { World } from '../world/World';
import { Connection, PING_SECONDS } from './Connection';

export const SOCKET_PATH = '/connection/websocket';

/** All open sockets of one service. */
export class Hub {
  private readonly server = new WebSocketServer({ noServer: true });
  private readonly connections = new Set<Connection>();
  /**
   * Runs until close() clears it; a live interval would keep the Node process from ending.
   */
  private readonly pings = setInterval(
    () => this.connections.forEach((each) => each.ping()),
    PING_SECONDS * 1000,
  );
  private shutUntil = 0;

  constructor(private readonly world: () => World) {}

  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
    if (request.url?.split('?')[0] !== SOCKET_PATH || Date.now() < this.shutUntil) return socket.destroy();
    this.server.handleUpgrade(request, socket, head, (ws) => {
      const connection = new Connection(ws, this.world);
      this.connections.add(connection);
      ws.on('close', () => this.connections.delete(connection));
      // Node throws an 'error' event that nobody listens to. Terminating leads to 'close', which
      // takes the connection out of the set.
      ws.on('error', () => ws.terminate());
    });
  }

  /** How many are connected. */
  get size() {
    return this.connections.size;
  }

  /** Whether what is published there now reaches anybody. */
  isHeard(channel: string) {
    return [...this.connections].some(({ channels }) => channels.has(channel));
  }

  /**
   * A person for whom more() gives null gets the common data.
   */
  publish(
    channel: string,
    data: object,
    notTo: readonly string[] = [],
    more: (personId: string) => object | null = () => null,
  ) {
    for (const connection of this.connections)
      if (!notTo.includes(connection.personId!))
        connection.publish(channel, (personId) => more(personId) ?? data);
  }

  /** Breaks every connection, as a lost network does, and lets nobody in for a while. */
  cut(forMs = 0) {
    // cut(5000) refuses upgrades for five seconds; with 0 the next one is let in.
    this.shutUntil = Date.now() + forMs;
    for (const { socket } of this.connections) socket.terminate();
  }

  close() {
    clearInterval(this.pings);
    this.cut();
  }
}
