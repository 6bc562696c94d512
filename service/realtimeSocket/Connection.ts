import type { WebSocket } from 'ws';
import { nextId } from '../frame/ids';
import { hasExpired, readToken } from '../frame/tokens';
import type { World } from '../world/World';
import { mayListen } from './mayListen';

/** Seconds between the pings by which both sides know that the other is there. */
export const PING_SECONDS = 25;

const TOKEN_EXPIRED = { code: 109, message: 'token expired' };
const NOT_ALLOWED = { code: 103, message: 'permission denied' };
const UNAUTHORISED = { code: 101, message: 'unauthorized' };

interface Command {
  id?: number;
  connect?: { token?: string };
  refresh?: { token?: string };
  subscribe?: { channel: string; token?: string };
  sub_refresh?: { channel: string; token?: string };
  unsubscribe?: { channel: string };
}

/** One client of the publish/subscribe service, which speaks the Centrifugo client protocol in JSON. */
export class Connection {
  personId: string | null = null;
  sessionId: string | null = null;
  readonly channels = new Set<string>();

  constructor(
    readonly socket: WebSocket,
    private readonly world: () => World,
  ) {
    socket.on('message', (data) => this.read(String(data)));
  }

  publish(channel: string, dataFor: (personId: string) => object) {
    if (this.channels.has(channel) && this.personId && mayListen(this.world(), this.personId, channel))
      this.send({ push: { channel, pub: { data: dataFor(this.personId) } } });
  }

  /** An empty reply is a ping. */
  ping() {
    const session = this.sessionId && this.world().sessions.get(this.sessionId);
    if (session && session.endedBy) this.socket.close(3501, 'session ended');
    else if (this.personId) this.send({});
  }

  private send(reply: object) {
    this.socket.send(JSON.stringify(reply));
  }

  private read(text: string) {
    for (const line of text.split('\n').filter(Boolean)) {
      let command: Command;
      try {
        command = JSON.parse(line);
      } catch {
        return this.socket.close(3501, 'bad request');
      }
      if (command.id) this.send({ id: command.id, ...this.answer(command) });
    }
  }

  private answer({ connect, refresh, subscribe, sub_refresh, unsubscribe }: Command): object {
    if (connect) return this.enter('connect', connect.token);
    if (!this.personId) return { error: UNAUTHORISED };
    if (refresh) return this.enter('refresh', refresh.token);
    if (subscribe) return this.listen('subscribe', subscribe);
    if (sub_refresh) return this.listen('sub_refresh', sub_refresh);
    if (unsubscribe) {
      this.channels.delete(unsubscribe.channel);
      return { unsubscribe: {} };
    }
    return { error: { code: 104, message: 'method not found' } };
  }

  private enter(reply: 'connect' | 'refresh', token: string | undefined): object {
    const claims = readToken(token);
    if (claims?.use !== 'socket') return { error: UNAUTHORISED };
    if (hasExpired(claims)) return { error: TOKEN_EXPIRED };
    this.personId = claims.sub as string;
    this.sessionId = claims.sid as string;
    const left = { client: nextId(), version: '1', expires: true, ttl: secondsLeft(claims) };
    return { [reply]: { ...left, ping: PING_SECONDS, pong: true } };
  }

  private listen(reply: 'subscribe' | 'sub_refresh', asked: { channel: string; token?: string }): object {
    const claims = readToken(asked.token);
    if (claims?.use !== 'channel' || claims.sub !== this.personId || claims.channel !== asked.channel)
      return { error: NOT_ALLOWED };
    if (hasExpired(claims)) return { error: TOKEN_EXPIRED };
    this.channels.add(asked.channel);
    return { [reply]: { expires: true, ttl: secondsLeft(claims) } };
  }
}

const secondsLeft = ({ exp }: { exp: number }) => Math.max(1, exp - Math.floor(Date.now() / 1000));
