import type { IncomingHttpHeaders } from 'node:http';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import type { Asked } from './on';
import { Refusal, refuse } from './Refusal';
import { Reply } from './Reply';
import { findRoute } from './routes';
import { sessionOf } from './signedIn';

export interface Call {
  method: string;
  /** The path with its query. */
  url: string;
  headers: IncomingHttpHeaders;
  body?: unknown;
  origin: string;
}

/** Finds out who asks, lets the right handler answer and turns refusals into answers. */
export async function answer(world: World, call: Call): Promise<Reply> {
  try {
    const { pathname, searchParams } = new URL(call.url, call.origin);
    const found = findRoute(call.method, pathname);
    if (!found) return refuse(404, 'route.not_found', `Nothing answers ${call.method} ${pathname}`);

    const token = call.headers.authorization?.replace(/^Bearer /i, '');
    const session = token || !found.route.open ? sessionOf(world, token, 'access') : null;
    const given = await found.route.handler({
      world,
      me: world.people.find(({ id }) => id === session?.personId) ?? null,
      session,
      path: found.path,
      query: Object.fromEntries(searchParams),
      body: call.body,
      headers: call.headers,
      origin: call.origin,
      ask: (url: string) => answer(world, { ...call, method: 'GET', url, body: undefined }),
    } satisfies Asked<unknown, Person | null> as never);
    return given instanceof Reply ? given : new Reply(200, given ?? {});
  } catch (error) {
    if (error instanceof Refusal) return new Reply(error.status, error.body, error.headers);
    console.error(`${call.method} ${call.url.split('?')[0]} failed:`, error);
    return new Reply(500, { code: 'server.error', message: 'Something went wrong' });
  }
}
