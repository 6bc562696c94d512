import { useAuth } from '@/core/session/useAuth';

/** False only for a signed-in account without a phone number. */
export function accountHasPhone() {
  const { session } = useAuth.getState();
  return !session || Boolean(session.account.phone);
}
