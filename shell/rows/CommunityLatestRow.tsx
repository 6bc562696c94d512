/*
 * Draws a community as a row, out of the groups the caller has at hand. latestOf yields the group
 * to quote and the unread number; from these come the preview, the time and the count, unless the
 * caller brings its own parts.
 */
import type { ReactNode } from 'react';

import type { Group } from '@/contract/group';
import { useDay } from '@/core/clock/useTimely';
import { latestOf } from '@/core/communities/liveGroups';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { Logo } from '@/kit/marks/Logo';
import { Row } from '@/kit/rows/Row';
import { RowEnd } from '@/kit/rows/RowEnd';

import { logoOf } from '../communities/communityLook';
import { MetaRuns } from './MetaRuns';

interface CommunityLatestRowProps {
  community: MyCommunity;
  groups?: readonly Group[];
  onPress?: () => void;
  /**
   * Reaches Row only when given; otherwise the prop is absent, not undefined.
   */
  onPressIn?: () => void;
  /** In place of the time and the count. */
  right?: ReactNode;
  /** In place of the newest message. */
  meta?: ReactNode;
}

/** A community with its newest message, when that came, and how much is unread. */
export function CommunityLatestRow({
  community,
  groups,
  onPress,
  onPressIn,
  right,
  meta,
}: CommunityLatestRowProps) {
  const { chatMedia } = useStrings();
  const now = useDay();
  // The second argument is true for every role except 'member'.
  const { top, unread } = latestOf(groups, community.role !== 'member');
  // A group without a message time still gets its preview, just no time beside it.
  const time = top?.lastMessageAt ? chatTime(top.lastMessageAt, undefined, now) : null;
  const preview = top ? (
    <MetaRuns lead={`${top.name}:`} rest={localPreview(top.lastMessagePreview, chatMedia)} />
  ) : null;
  // Either part is enough for an end: three unread without a time still show the count. With
  // neither, it is null.
  const end = time || unread > 0 ? <RowEnd time={time} count={unread} /> : null;
  // The overrides go through ??, so passing null for meta or right brings the computed part back
  // and does not blank it.
  return (
    <Row
      leading={<Logo uri={logoOf(community)} name={community.name} of={community} />}
      title={community.name}
      meta={meta ?? preview}
      right={right ?? end}
      unread={unread > 0}
      onPress={onPress}
      {...(onPressIn && { onPressIn })}
    />
  );
}
