import { useQueryClient } from '@tanstack/react-query';
import { useAuth } from '@/core/session/useAuth';
import { applyUserEvent } from './applyUserEvent';
import { channels } from './channels';
import { useChannel } from './useChannel';

/** Listens to the signed-in account's own channel for as long as the app runs. */
export function AccountLive() {
  const client = useQueryClient();
  const accountId = useAuth(({ status, session }) =>
    status === 'signedIn' ? session?.account.id : undefined,
  );
  useChannel(accountId ? channels.user(accountId) : null, (event) => applyUserEvent(client, event));
  return null;
}
