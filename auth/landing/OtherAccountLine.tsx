import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';

import { AuthFootLine } from '../page/AuthFootLine';
import { TABS } from './signInDestination';
import { useSignInAnew } from './useSignInAnew';

/** Whoever comes with Google, or by a number, and signed up the other way before, finds nothing of theirs here. */
export function OtherAccountLine() {
  const { account } = useStrings();
  const hasPhone = useAuth(({ session }) => Boolean(session?.account.phone));
  const signInAnew = useSignInAnew();
  const { mutate } = useMutation({ mutationFn: () => signInAnew(TABS) });
  return (
    <AuthFootLine
      lead={hasPhone ? account.cameOtherwise : account.cameByPhone}
      action={account.signIn}
      onPress={() => mutate()}
    />
  );
}
