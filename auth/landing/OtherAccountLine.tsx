import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';

import { AuthFootLine } from '../page/AuthFootLine';
import { TABS } from './signInDestination';
import { useSignInAnew } from './useSignInAnew';

/** Whoever signed up by phone, and comes with Google on a new one, finds nothing of theirs: it is in the other account. */
export function OtherAccountLine() {
  const { account } = useStrings();
  const hasPhone = useAuth(({ session }) => Boolean(session?.account.phone));
  const signInAnew = useSignInAnew();
  const { mutate } = useMutation({ mutationFn: () => signInAnew(TABS) });
  return hasPhone ? null : (
    <AuthFootLine lead={account.cameByPhone} action={account.signIn} onPress={() => mutate()} />
  );
}
