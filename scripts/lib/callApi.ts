import type { Call } from '@/contract/call';
import type { Endpoints } from '@/contract/endpoints';

type Answer<P extends keyof Endpoints, M extends keyof Endpoints[P]> = Endpoints[P][M] extends Call
  ? Endpoints[P][M]['answer']
  : never;

interface Asking {
  token?: string;
  body?: unknown;
  at?: Record<string, string>;
  query?: Record<string, string>;
}

/** Asks the platform as a person would, outside of the app. Fill the names of the path in by `at`. */
export async function callApi<P extends keyof Endpoints & string, M extends keyof Endpoints[P] & string>(
  api: string,
  method: M,
  path: P,
  { token, body, at = {}, query }: Asking = {},
): Promise<Answer<P, M>> {
  const url = api + path.replace(/\{(\w+)\}/g, (_, name: string) => encodeURIComponent(at[name] ?? ''));
  const response = await fetch(query ? `${url}?${new URLSearchParams(query)}` : url, {
    method: method.toUpperCase(),
    headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
    ...(body !== undefined && { body: JSON.stringify(body) }),
  });
  if (!response.ok)
    throw new Error(`${method} ${path} answered ${response.status}: ${await response.text()}`);
  return response.json() as Promise<Answer<P, M>>;
}
