/*
 * Picks what an invite shows, from the state of its read and of the join that `useInvite` runs.
 * The order of the returns matters: without data there is a skeleton or a failed read, a null
 * preview gives the dead-invite page, a signed-in person sees the join in progress, and what
 * remains is the preview. The same branches serve a page and a window, with `framed` changing the
 * ways out.
 */
import { type Href, useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';

import { Share21Card as InviteSkeleton } from '../items/Share21';
import { JoinFrame } from './JoinFrame';
import { Joining } from './Joining';
import { JoinPreview } from './JoinPreview';
import { type InviteFlow, useInvite } from './useInvite';

/**
 * `active` is optional because a framed flow counts as active by default. A page has to pass it,
 * or no join starts there.
 */
interface JoinFlowProps extends Omit<InviteFlow, 'active'> {
  active?: boolean;
  /** Drawn in a window over another page. */
  framed?: boolean;
}

/** What an invite opens: what it is for those who are signed out, and the way in for everyone else. */
export function JoinFlow({ framed = false, active = framed, ...flow }: JoinFlowProps) {
  const router = useRouter();
  const { common, discover, gateNL, shareItem } = useStrings();
  const { read, join, signedIn } = useInvite({ ...flow, active });
  const { code, group, onClose } = flow;
  const invite = read.data;
  // Stands above the returns because a hook has to run on each render; until a preview is there it
  // gets undefined.
  useCommunityTheme(invite?.preview?.community);
  const frame = { framed, onClose };

  const goHome = () => {
    onClose?.();
    router.replace('/');
  };
  // Data is tested before the error, so a later read that fails leaves an invite already read on
  // screen.
  if (!invite) {
    return (
      <JoinFrame {...frame}>
        {read.isError ? (
          <>
            <ReadFailed error={read.error} onRetry={read.refetch} />
            {framed ? null : <Button variant="quiet" title={shareItem.home} onPress={goHome} />}
          </>
        ) : (
          <InviteSkeleton />
        )}
      </JoinFrame>
    );
  }
  if (!invite.preview) {
    const { name, handle } = invite;
    // Leaving a window just closes it and keeps the page below; leaving a page replaces it with
    // home.
    const leave = { label: framed ? common.done : shareItem.home, go: framed ? onClose : goHome };
    const look = () => {
      onClose?.();
      router.push(`/${handle}` as Href);
    };
    // Who comes by an old poster has nobody to ask for a new one: the page is there for everybody.
    const ways = handle
      ? {
          body: name,
          action: gateNL.seeCommunity,
          onAction: look,
          secondary: leave.label,
          onSecondary: leave.go,
        }
      : { body: discover.deadInviteBody(name), action: leave.label, onAction: leave.go };
    return (
      <JoinFrame {...frame}>
        <EmptyState kitIcon="link" title={discover.deadInviteTitle} {...ways} />
      </JoinFrame>
    );
  }
  const { preview } = invite;
  const answer = join.data;
  // `payment_required` with a `productId` does not stay, since `useInvite` moves on to the
  // purchase. Without one there is nowhere to go, so the preview explains it.
  const stays =
    answer?.outcome === 'pending_approval' || (answer?.outcome === 'payment_required' && !answer.productId);
  if (signedIn && !stays)
    return (
      <Joining
        framed={framed}
        name={preview.community.name}
        error={join.error}
        onRetry={() => join.mutate()}
        onHome={goHome}
      />
    );
  return <JoinPreview {...frame} code={code} group={group} preview={preview} outcome={answer?.outcome} />;
}
