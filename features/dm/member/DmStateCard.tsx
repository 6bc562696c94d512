import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { DmSettings } from '@/contract/directMessage';
import { shortDate, timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { myRecordQuery } from '@/core/queries/studio';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { type DmState, termsOf } from './dmState';
import { ThreadStateCard, type ThreadStateCardProps } from './ThreadStateCard';
import { useCreator } from './useCreator';

interface DmStateCardProps {
  communityId: string;
  state: DmState;
  settings: DmSettings | undefined;
  onRetry: () => void;
  onUnblock: () => void;
  onPriority: () => void;
}

/** The card for what keeps a member from writing. */
export function DmStateCard({
  communityId,
  state,
  settings,
  onRetry,
  onUnblock,
  onPriority,
}: DmStateCardProps) {
  const router = useRouter();
  const words = useStrings().communityLines.dm.state;
  const { name, communityName } = useCreator(communityId);
  const standing = useQuery({ ...myRecordQuery(communityId), enabled: state.is === 'muted' }).data?.standing;
  const leads = (title: string, page: string) => ({
    title,
    onPress: () => router.push(toHref(`/(app)/community/${communityId}${page}`)),
  });

  function card(): ThreadStateCardProps {
    switch (state.is) {
      case 'left':
        return {
          title: words.leftTitle(communityName),
          body: words.leftBody(name),
          right: {
            title: words.seeCommunity,
            onPress: () => router.push(toHref(`/(app)/discover/${communityId}`)),
          },
        };
      case 'failed':
        return {
          title: words.failedTitle(name),
          body: words.failedBody,
          right: { title: words.tryAgain, onPress: onRetry },
        };
      case 'blocked':
        return {
          title: words.blockedTitle(name),
          body: words.blockedBody(name),
          right: { title: words.unblock, onPress: onUnblock },
        };
      case 'muted':
        return {
          title: words.mutedTitle(shortDate(state.until)),
          body: standing?.statusReason
            ? words.mutedBodyWhy(communityName, standing.strikes || null, standing.statusReason)
            : words.mutedBody(communityName),
          left: leads(words.readRules, '/about'),
          right: leads(words.askReview, '/moderation'),
        };
      case 'paidOnly':
        return {
          title: words.paidTitle,
          body: words.paidBody(name),
          left: leads(words.whatGives, '/about'),
          right: leads(words.seePlans, '/about'),
        };
      case 'groupsFirst':
        return { title: words.groupsTitle, body: state.why, right: leads(words.openGroups, '') };
      case 'off':
        return {
          title: words.offTitle(name),
          body: words.offBody,
          left: leads(words.openGroups, ''),
          right: leads(words.bookCall, '/events/book'),
        };
      default: {
        const { priorityOn, cost, hours } = termsOf(settings);
        const reset = state.resetsAt ? timeOf(state.resetsAt) : '';
        return {
          title: words.usedTitle,
          body: words.usedBody(name, settings?.freeDailyLimit ?? 0, reset, priorityOn, hours),
          left: { title: words.waitTomorrow, onPress: () => goBack(router) },
          right: priorityOn ? { title: words.sendPriority(cost), onPress: onPriority } : undefined,
        };
      }
    }
  }
  return <ThreadStateCard {...card()} />;
}
