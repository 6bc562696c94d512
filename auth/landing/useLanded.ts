import { useRouter } from 'expo-router';

import type { SignInResult } from '@/contract/account';
import { queryClient } from '@/core/cache/queryClient';
import { askAtPushMoment } from '@/core/push/registerForPush';
import { readMyCommunitiesAnew } from '@/core/queries/myCommunities';
import { useWelcomeBack } from '@/core/session/sessionNotices';
import { useAuth } from '@/core/session/useAuth';

import { flushPendingRevokes } from '../deviceKey/revokes';
import { useQuickSignIn } from '../deviceKey/useQuickSignIn';
import { joinItemCommunity } from '../items/joinItemCommunity';
import { clearPendingLink, entryRoute, markLinkThroughSignIn } from '../links/entryRoute';
import { beginSession } from './beginSession';
import { leftAt } from './lastPage';
import { landingPath, needsPasswordScreen, routeOf, signInDestination } from './signInDestination';
import { landWith } from './useLanding';
import { useLeaveWayIn } from './useLeaveWayIn';
import { useStartIntent } from './useStartIntent';

interface LandingOptions {
  /** This way of signing in works without a password. */
  passwordOptional?: boolean;
  /** The person came to start a community; without this, what they chose on the start page counts. */
  creator?: boolean;
}

/** Finishes a sign-in: keeps the session, and shows the page that the person was on the way to. */
export function useLanded() {
  const router = useRouter();
  const leaveWayIn = useLeaveWayIn();
  const land = async (result: SignInResult, reset: boolean, options: LandingOptions) => {
    const { accessToken, refreshToken, account, isNewAccount, deletionCancelled } = result;
    const before = leftAt(account.id);
    leaveWayIn();
    await beginSession({ accessToken, refreshToken, account });
    void flushPendingRevokes(account.id);
    useWelcomeBack.getState().set(deletionCancelled);
    // Who is new here has enough to decide. Everybody else counts on the alerts that their last phone showed.
    if (!isNewAccount) {
      useQuickSignIn.setState({ offerFor: account.id });
      void askAtPushMoment();
    }

    const opened = entryRoute();
    const entry = opened ?? before;
    const { pendingJoinCode } = useAuth.getState();
    const destination = signInDestination({ pendingJoinCode, entryRoute: entry, isNewAccount });
    const next = routeOf(destination, entry);
    if (destination.kind === 'resume') {
      clearPendingLink();
      if (opened && next.startsWith('/open/')) markLinkThroughSignIn();
    }
    const { joins, setJoins } = useStartIntent.getState();
    // The community's own page joins by itself. Whoever may not come in at once reads why on the page they came for.
    if (joins && next.startsWith(`/community/${joins}`)) {
      setJoins(null);
      await joinItemCommunity(joins).catch(() => false);
      // The new session has read this list from before they were in.
      void readMyCommunitiesAnew(queryClient);
    }
    if (needsPasswordScreen(account, { reset, ...options })) {
      router.replace({ pathname: '/(app)/set-password', params: { next, ...(reset && { reset: '1' }) } });
    } else {
      router.replace(landingPath(next, options.creator ?? useStartIntent.getState().creator));
    }
  };
  return (result: SignInResult, reset = false, options: LandingOptions = {}) =>
    landWith(() => land(result, reset, options));
}
