/*
 * Answers HTTP calls on behalf of one world object. Each request runs through serve: the body is
 * read, calls under /_control/ branch off, and a rule or the current storm may delay, replace,
 * drop or cut the reply; otherwise the shared answer function works it out from the world. The
 * log, rules, storm and world are plain fields on the service, which the control calls receive
 * whole. A timer and a socket hub run beside the server, so stop has to end all of them.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import './areas';
import { control } from './control';
import { answer } from './frame/answer';
import { CORS, PREFLIGHT } from './frame/cors';
import { runTasks } from './frame/everySecond';
import { readBody } from './frame/readBody';
import { Refusal } from './frame/Refusal';
import { Reply } from './frame/Reply';
import { type LoggedRequest, withoutSecrets } from './frame/requestLog';
import { type Rule, takeRule } from './frame/Rule';
import type { Storm } from './frame/Storm';
import { Hub } from './realtimeSocket/Hub';
import { demoWorld } from './world/demoWorld';
import type { World } from './world/World';

const LOG_LENGTH = 5000;

/** One running platform with a world of its own. */
export class Service {
  /**
   * Set by reset, which the constructor calls, hence the exclamation mark.
   */
  world!: World;
  readonly log: LoggedRequest[] = [];
  readonly rules: Rule[] = [];
  storm: Storm | null = null;
  /** The app on the web: the pages of shared links lead there. */
  appUrl?: string;
  /**
   * The hub gets a function rather than the world itself, because reset puts a new object in its
   * place.
   */
  readonly hub = new Hub(() => this.world);
  readonly server = createServer((request, response) => void this.serve(request, response));
  private readonly clock = setInterval(() => runTasks(this.world), 1000);

  constructor() {
    // On a busy machine the next call may come seconds later, just as its connection is given up.
    this.server.keepAliveTimeout = 60_000;
    this.reset();
    this.server.on('upgrade', (request, socket, head) => this.hub.upgrade(request, socket, head));
  }

  /**
   * Replaces the world alone: the log, the rules and a running storm stay as they are.
   */
  reset() {
    this.world = demoWorld((...told) => this.hub.publish(...told));
  }

  /**
   * The callback of close waits for open connections, and idle ones may be kept for 60 seconds, so
   * they are cut first.
   */
  async stop() {
    this.storm?.end();
    clearInterval(this.clock);
    this.hub.close();
    this.server.closeAllConnections();
    await new Promise((done) => this.server.close(done));
  }

  private async answer(method: string, request: IncomingMessage, body: unknown): Promise<Reply> {
    const { url = '/', headers } = request;
    const reply = await answer(this.world, { method, url, headers, body, origin: originOf(request) });
    const { code } = (reply.body ?? {}) as { code?: string };
    const isPage = code === 'route.not_found' && method === 'GET' && !url.startsWith('/v1/');
    return isPage && this.appUrl ? new Reply(302, undefined, { location: this.appUrl + url }) : reply;
  }

  private async serve(request: IncomingMessage, response: ServerResponse) {
    const start = performance.now();
    const method = request.method ?? 'GET';
    const url = request.url ?? '/';
    // Answered ahead of the rules, so that a preflight neither uses up a rule nor shows in the
    // log.
    if (method === 'OPTIONS') return response.writeHead(204, PREFLIGHT).end();

    // A failed read becomes the value of body instead of ending the call, so a rule still comes
    // before the refusal.
    const body = await readBody(request).catch((error) => error);
    if (url.startsWith('/_control/'))
      return send(
        response,
        attempt(() => control(this, request, body)),
        {},
      );

    const rule = takeRule(this.rules, method, url) ?? this.storm?.trouble(url);
    if (rule?.delayMs) await wait(rule.delayMs);
    await rule?.until?.();
    // The first match wins: drop, a set status, a refused body, then the real answer. A set status
    // therefore leaves the world untouched, while a rule with only lose lets the handler do its
    // work and spoils just the reply.
    const reply = rule?.drop
      ? null
      : rule?.status
        ? new Reply(rule.status, rule.body ?? {}, rule.headers)
        : body instanceof Refusal
          ? new Reply(body.status, body.body)
          : await this.answer(method, request, body);

    // Status 0 stands for a dropped call, which had no reply.
    this.log.push({
      method,
      path: url,
      status: reply?.status ?? 0,
      ms: Math.round(performance.now() - start),
      authorised: Boolean(request.headers.authorization),
      ...(body !== undefined && { body: withoutSecrets(body) }),
    });
    if (this.log.length > LOG_LENGTH) this.log.shift();
    if (reply && rule?.lose) return sendHalf(response, reply);
    return reply ? send(response, reply, CORS) : request.socket.destroy();
  }
}

const originOf = ({ headers }: IncomingMessage) => `http://${headers.host}`;

function attempt(act: () => Reply): Reply {
  try {
    return act();
  } catch (error) {
    if (error instanceof Refusal) return new Reply(error.status, error.body);
    throw error;
  }
}

/**
 * The reply's own headers come last, so a file can replace the JSON content type.
 */
function send(response: ServerResponse, { status, body, headers }: Reply, always: Record<string, string>) {
  const bytes = body === undefined || body instanceof Uint8Array ? body : Buffer.from(JSON.stringify(body));
  response
    .writeHead(status, {
      'cache-control': 'no-store',
      ...(bytes && { 'content-type': 'application/json', 'content-length': bytes.length }),
      ...always,
      ...headers,
    })
    .end(bytes);
}

/** Browsers send a call again by themselves when not even the head of an answer came. */
function sendHalf(response: ServerResponse, { status, body, headers }: Reply) {
  // The length promises more than is sent: 1 byte of 1000 for JSON, 5 of 10 for a small file.
  const file = body instanceof Uint8Array ? body : null;
  const json = { 'content-type': 'application/json', 'content-length': 1000 };
  response
    .writeHead(file ? status : 200, {
      ...(file ? { ...headers, 'content-length': file.length } : json),
      ...CORS,
    })
    // A browser throws away what it hasn't read when the line breaks.
    .write(file ? file.subarray(0, file.length / 2) : '{', () => setTimeout(() => response.destroy(), 100));
}
