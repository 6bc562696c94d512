import type { IncomingHttpHeaders } from 'node:http';
import type { NamesIn } from '@/contract/call';
import type { Endpoints } from '@/contract/endpoints';
import type { Person } from '../world/Person';
import type { Session } from '../world/Session';
import type { World } from '../world/World';
import type { Reply } from './Reply';
import { addRoute } from './routes';

type Paths = keyof Endpoints & string;

/** An endpoint as one line: its method and its path. */
export type EndpointLine = {
  [P in Paths]: `${Uppercase<keyof Endpoints[P] & string>} ${P}`;
}[Paths];

type CallAt<L> = L extends `${infer M} ${infer P extends Paths}`
  ? Endpoints[P][Lowercase<M> & keyof Endpoints[P]]
  : never;

/** Query values arrive as text. */
type AsText<Q> = {
  [K in keyof Q]: Q[K] extends infer V
    ? V extends string | undefined
      ? V
      : V extends number | boolean
        ? `${V}`
        : string
    : never;
};

export interface Asked<L = unknown, Me = Person> {
  world: World;
  /** Who asks. */
  me: Me;
  session: Me extends Person ? Session : Session | null;
  path: Record<NamesIn<L & string>, string>;
  query: CallAt<L> extends { query: infer Q } ? AsText<Q> : Record<string, string | undefined>;
  body: CallAt<L> extends { body: infer B } ? B : undefined;
  headers: IncomingHttpHeaders;
  /** Where the caller reaches this service, as in "http://127.0.0.1:4100". */
  origin: string;
  /** What the same caller would get for another path. */
  ask: (pathAndQuery: string) => Promise<Reply>;
}

type Answer<L> = (CallAt<L> extends { answer: infer A } ? A : never) | Reply;

type Handlers<Me> = { [L in EndpointLine]: (asked: Asked<L, Me>) => Answer<L> | Promise<Answer<L>> };

export type Handler = (asked: Asked<never, never>) => unknown;

/** Answers an endpoint of the contract to people who are signed in. */
export const on = <L extends EndpointLine>(line: L, handler: Handlers<Person>[L]) =>
  addRoute(line, handler as Handler, false);

/** Answers an endpoint to everyone: `me` is null for people who are not signed in. */
export const onOpen = <L extends EndpointLine>(line: L, handler: Handlers<Person | null>[L]) =>
  addRoute(line, handler as Handler, true);
