import type { ApiErrorBody, Call, NamesIn } from '@/contract/call';
import type { Endpoints } from '@/contract/endpoints';

type Json<T> = { content: { 'application/json': T } };

type PathNames<P extends string> = [NamesIn<P>] extends [never]
  ? { path?: never }
  : { path: Record<NamesIn<P>, string> };

type QueryOf<C extends Call> = C extends { query: infer Q extends object }
  ? Partial<Q> extends Q
    ? { query?: Q }
    : { query: Q }
  : { query?: never };

type Operation<P extends string, C extends Call> = {
  parameters: PathNames<P> & QueryOf<C> & { header?: Record<string, string> };
  responses: { 200: Json<C['answer']>; default: Json<ApiErrorBody> };
} & (C extends { body: infer B } ? { requestBody: Json<B> } : { requestBody?: never });

/** The contract in the form that the typed client reads. */
export type OpenApiPaths = {
  [P in keyof Endpoints & string]: {
    [M in keyof Endpoints[P]]: Endpoints[P][M] extends Call ? Operation<P, Endpoints[P][M]> : never;
  };
};
