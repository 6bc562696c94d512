import type { QueryClient } from '@tanstack/react-query';

import { eventTicketsKey, passesKey } from './keys';

/** For whoever has looked at tickets here before: without a network they show what was read last. */
export function readMyTickets(client: QueryClient) {
  if (!client.getQueryData(eventTicketsKey) && !client.getQueryData(passesKey)) return;
  void import('./events').then(
    ({ readTicketsAgain }) => readTicketsAgain(client),
    () => undefined,
  );
}
