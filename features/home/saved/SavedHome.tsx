import { useDay } from '@/core/clock/useTimely';
import { latestOf } from '@/core/communities/liveGroups';
import { chatTime } from '@/core/format/chatTime';
import { dayCount } from '@/core/format/dayCount';
import { shortDate, timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { Note } from '@/kit/cards/Note';
import type { RowItem } from '@/kit/design/RowItem';
import { logoOf } from '@/shell/communities/communityLook';
import { NoteWords } from '@/shell/rows/NoteWords';

import { Home21Block2 as CouldNotRefresh, Home21Section1 as SavedCommunities } from '../designs/Home21';
import type { HomeBodyProps } from '../HomeBodyProps';
import { AllCommunities } from '../rows/AllCommunities';
import { HomeTop } from '../top/HomeTop';
import { TicketSoon } from './TicketSoon';

interface SavedHomeProps extends HomeBodyProps {
  /** When the list was last read. */
  at: number;
  onRetry: () => void;
}

function DesignList({ all, byId }: HomeBodyProps) {
  const { chatMedia, shell } = useStrings();
  const router = useWarmRouter();
  const now = useDay();
  const items = all.map((community): RowItem => {
    const { id, name, role } = community;
    const { top } = latestOf(byId[id], role !== 'member');
    return {
      key: id,
      lead: { k: 'logo', name, uri: logoOf(community) },
      text: name,
      ...(top && {
        metaBold: `${top.name}:`,
        meta: localPreview(top.lastMessagePreview, chatMedia) ?? undefined,
      }),
      ...(top?.lastMessageAt && { time: chatTime(top.lastMessageAt, undefined, now) }),
    };
  });
  return (
    <SavedCommunities
      yourCommunitiesTitle={shell.home.yourCommunities(all.length)}
      yourCommunities={items}
      onOpen={({ key }) => key && router.push(`/(app)/community/${key}`)}
    />
  );
}

/** By this phone's own clock, as `at` is. After days without a network, an hour would read as today's. */
const isToday = (at: number) => dayCount(at, Date.now()) === 0;

/** Home from what this phone holds, while it cannot be refreshed. */
export function SavedHome({ all, byId, at, onRetry }: SavedHomeProps) {
  const { edge } = useStrings().shell;
  const savedAt = isToday(at) ? edge.refreshMeta(timeOf(at)) : edge.savedOn(shortDate(at));
  const hasSuspended = all.some(({ communityStatus }) => communityStatus === 'suspended');
  return (
    <>
      <HomeTop />
      <CouldNotRefresh m={savedAt} onTryAgain={onRetry} />
      <TicketSoon style={hasSuspended ? undefined : { marginBottom: 12 }} />
      {hasSuspended ? <AllCommunities saved all={all} byId={byId} /> : <DesignList all={all} byId={byId} />}
      <Note kitIcon="info" text={<NoteWords text={edge.refreshNote} />} style={{ marginTop: 12 }} />
    </>
  );
}
