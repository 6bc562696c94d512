/*
 * Shows where the viewer's request to join one group stands and, below that, what was sent.
 * useStanding folds the group's membership and the saved request into one standing, which picks
 * the head and the foot button. A loading page stands in until the request has been read, and
 * again while a pending membership contradicts a request that is being refetched. Where applying
 * and opening lead is left to the parent, through onApply and onOpenGroup.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { firstName } from '@/core/format/firstName';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { applyClosed, dayLabel } from '@/features/cards/niche/horoscopeDates';
import { ChangeAnswers } from '@/features/intake/ChangeAnswers';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { PageLoad } from '@/kit/states/PageLoad';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { Text } from '@/kit/text/Text';
import { toHref } from '@/shell/toHref';

import { GroupFrame } from '../GroupFrame';
import { RoundIc } from '../RoundIc';
import { ApplicationSteps } from './ApplicationSteps';
import { applyByOf, mustWait } from './standing';
import { StandingNote } from './StandingNote';
import { useStanding } from './useStanding';

interface ApplicationStatusProps {
  communityId: string;
  groupId: string;
  groupName: string;
  communityName: string;
  creatorName: string;
  onApply: () => void;
  onOpenGroup: () => void;
}

/**
 * Head accepts exactly these keys as its kind, so a further kind of head needs an entry here
 * first. The removed and none standings draw their heads with other components.
 */
const MARKS = {
  in: { icon: 'check', tone: 'green' },
  pending: { icon: 'clock', tone: 'gold' },
  declined: { icon: 'x', tone: 'pink' },
} as const;

/**
 * The polite live region lets a screen reader announce a standing that changes while the page is
 * open, for example from pending to in.
 */
function Head({ kind, title, body }: { kind: keyof typeof MARKS; title: string; body?: string | null }) {
  return (
    <View aria-live="polite" style={styles.head}>
      <RoundIc {...MARKS[kind]} />
      <Text role="heading" variant="heading" style={styles.centred}>
        {title}
      </Text>
      {body ? (
        <Text variant="body" tone="muted" style={styles.centred}>
          {body}
        </Text>
      ) : null}
    </View>
  );
}

/** How my request to join a group stands, and what I wrote in it. */
export function ApplicationStatus(props: ApplicationStatusProps) {
  const { communityId, groupId, groupName, communityName, creatorName, onApply, onOpenGroup } = props;
  const { p17Groups, mastermind, nicheB } = useStrings();
  const words = p17Groups.application;
  const router = useRouter();
  // Undefined until the community's groups are read, or when the id is not among them. The
  // standing then rests on the request alone and there is no last day.
  const group = useQuery(groupsQuery(communityId)).data?.find(({ id }) => id === groupId);
  const { query, request, standing, now } = useStanding(communityId, groupId, group);
  const name = firstName(creatorName) || creatorName;
  const lastDay = applyByOf(group);
  // Uses the same now as the standing, so the deadline and the waiting time are judged at one
  // moment.
  const closed = applyClosed(lastDay, now);
  const lastDayLine = lastDay && (closed ? words.emptyClosed : words.applyByLine)(dayLabel(lastDay));
  // Without a group name the crumb would be half empty, so the community name stands alone.
  const bar = {
    title: mastermind.statusTitle,
    sub: groupName ? nicheB.mastermind.formCrumb(groupName, communityName) : communityName,
  };

  // Just after asking, the last answer is still the one from before.
  if (!query.data || (standing.kind === 'pending' && request?.status !== 'pending' && query.isFetching))
    return (
      <GroupFrame {...bar}>
        <PageLoad
          query={query}
          communityId={communityId}
          communityName={communityName || null}
          skeleton={<SkeletonDetail cover={false} />}
        />
      </GroupFrame>
    );

  let head;
  let foot = null;
  // This is the default foot, which the in and pending cases below overwrite. It survives for none
  // and for a refusal whose wait is over. A removed person never gets it, because mustWait holds
  // for that kind whatever the date.
  if (!closed && !mustWait(standing))
    foot = (
      <Button
        title={standing.kind === 'declined' ? mastermind.applyAgain : nicheB.mastermind.apply}
        onPress={onApply}
      />
    );
  switch (standing.kind) {
    case 'in':
      head = <Head kind="in" title={words.inHead(groupName)} body={words.inBody} />;
      foot = <Button title={words.openGroup} onPress={onOpenGroup} />;
      break;
    case 'pending': {
      // A requested call changes the headline, makes the message button primary and adds an order
      // text to the chat link. That text is encoded because a group name may hold characters with
      // a meaning in a URL.
      const isAsked = Boolean(request?.callRequestedAt);
      // A moderator may have asked: the creator reads what is answered.
      const about = isAsked ? `?order=${encodeURIComponent(words.callFor(groupName))}` : '';
      head = <Head kind="pending" title={(isAsked ? words.callHead : mastermind.waitHead)(name)} />;
      foot = (
        <Button
          variant={isAsked ? 'primary' : 'secondary'}
          title={words.message(name)}
          onPress={() => router.push(toHref(`/(app)/community/${communityId}/dm${about}`))}
        />
      );
      break;
    }
    case 'declined': {
      // standingOf sets waits only when there is a date, so the second check mainly narrows the
      // type for shortDate.
      const again =
        standing.waits && standing.againAt ? words.againOn(shortDate(standing.againAt)) : words.againNow;
      // Once the last day has passed, the closing line replaces the ask-again line, since a date
      // to ask again would promise something that is over.
      head = <Head kind="declined" title={words.notHead} body={closed ? lastDayLine : again} />;
      break;
    }
    case 'removed':
      head = <StandingNote standing={standing} creatorName={creatorName} />;
      break;
    case 'none':
      // Without a last day the body would end in a space, which trim removes.
      head = (
        <EmptyState
          kitIcon="send"
          title={words.emptyTitle}
          body={`${words.emptyBody(name)} ${lastDayLine ?? ''}`.trim()}
        />
      );
  }

  // A removed request shows neither steps nor answer. This looks at the request and not at the
  // standing, because a removal whose wait has run out already counts as none while the old
  // request is still there.
  const sent = request?.status === 'removed' ? null : request;
  return (
    <GroupFrame {...bar} foot={foot}>
      {head}
      {sent ? <ApplicationSteps request={sent} callFirst={group?.settings.callFirst === true} /> : null}
      {sent ? <SectionLabel text={words.yourAnswer} /> : null}
      {sent ? (
        <Card style={styles.answer}>
          <Text variant="m">{sent.question || words.noQuestion}</Text>
          <Text variant="body" tone={sent.answer ? 'ink' : 'muted'}>
            {sent.answer || words.noAnswer}
          </Text>
        </Card>
      ) : null}
      <ChangeAnswers closed communityId={communityId} owners={[{ ownerType: 'group', ownerId: groupId }]} />
    </GroupFrame>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 8, paddingVertical: 12, paddingHorizontal: 12 },
  centred: { textAlign: 'center' },
  answer: { gap: 4 },
});
