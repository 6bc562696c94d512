/*
 * Turns the address of a group's chat into a screen. It notes the visit, hands a linked message to
 * the pin jump store, and then decides in order: someone shut out goes to the public page, a way
 * in is followed, and a chat opened wide from the messages place goes back there. Whatever is left
 * draws the chat in the community's colour, in one column for scheduling and otherwise through the
 * wide group view.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';

import { useCommunity } from '@/core/communities/useCommunity';
import { noteChatVisit } from '@/core/habits/visits';
import { useLastPlace } from '@/kit/layout/lastPlace';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { ToPublicPage } from '@/shell/communities/ToPublicPage';
import { toHref } from '@/shell/toHref';
import { useTwoColumns } from '@/shell/wide/wideWindow';

import { usePinJump } from '../feed/usePinJump';
import { GroupFeedView } from './GroupFeedView';
import { useIsShutOut } from './useIsShutOut';
import { useWayIn } from './useWayIn';
import { OneColumn, WideGroupView } from './WideGroupView';

type Params = Record<'id' | 'groupId', string> &
  Partial<Record<'buy' | 'schedule' | 'offer' | 'message', string>>;

/** The page of a group's chat, alone or with its community beside it. */
export function GroupFeedBody() {
  const { id, groupId, message, ...switches } = useLocalSearchParams<Params>();
  useEffect(() => {
    if (id && groupId) noteChatVisit(id, groupId);
  }, [id, groupId]);
  useEffect(() => {
    if (groupId && message) usePinJump.getState().go(groupId, message);
  }, [groupId, message]);
  const wide = useTwoColumns();
  // One that was opened on an upright phone or tablet stays where it is when that is turned.
  const [openedWide] = useState(wide);
  const fromMessages = useLastPlace(({ place }) => place === 'messages');
  const { data: community } = useCommunity(id);

  // A switch is on only for the exact text 1; a missing one or "true" counts as off.
  const [buy, schedule, offer] = [switches.buy, switches.schedule, switches.offer].map((one) => one === '1');
  const isShutOut = useIsShutOut(id, groupId);
  const wayIn = useWayIn(id, groupId, buy === true);

  if (isShutOut) return <ToPublicPage communityId={id} />;
  if (wayIn) return <Redirect href={toHref(wayIn)} />;
  // Only an exact null lets this pass: an undefined wayIn gets by the redirect above, but does not
  // lead to the messages tab. The switches keep the chat here as well, since the new address
  // carries the group alone and would lose them.
  if (openedWide && fromMessages && wayIn === null && !buy && !schedule && !offer)
    return <Redirect href={{ pathname: '/(app)/(tabs)/messages', params: { open: `g:${groupId}` } }} />;

  // The key makes another group a fresh view, so a picked topic or an open window does not carry
  // over.
  const view = (
    <GroupFeedView
      key={groupId}
      communityId={id}
      groupId={groupId}
      scheduleOnOpen={schedule}
      offerOnOpen={offer}
      embedded={wide && !schedule}
    />
  );
  const framed = schedule ? (
    <OneColumn>{view}</OneColumn>
  ) : (
    <WideGroupView communityId={id} groupId={groupId} community={community}>
      {view}
    </WideGroupView>
  );
  return <InCommunityColour theme={community?.theme}>{framed}</InCommunityColour>;
}
