import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { useWideKind } from '@/kit/layout/windowKind';
import { Blocks } from '@/kit/page/Blocks';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { useNow } from '@/kit/useNow';
import { NoteWords } from '@/shell/rows/NoteWords';

import { DayList } from '../day/DayList';
import { dayLimit, memberDay } from '../day/dayLists';
import { usePlanItems } from '../day/usePlanItems';
import type { HomeBodyProps } from '../HomeBodyProps';
import { AllCommunities } from '../rows/AllCommunities';
import { HomeTop } from '../top/HomeTop';
import { useIsSplit, WideSplit } from '../top/WideSplit';
import { ContentCard } from './ContentCard';
import { ModerateCard } from './ModerateCard';

/** Whoever of the team has no named role moderates, as for the shell's role. */
const moderates = ({ role, teamRole }: MyCommunity) => role === 'moderator' && teamRole !== 'content_manager';
const postsFor = ({ role, teamRole }: MyCommunity) => role === 'moderator' && teamRole === 'content_manager';

interface CardsProps {
  title: string;
  first?: boolean;
  communities: readonly MyCommunity[];
  Item: typeof ModerateCard;
  note?: string;
}

const Cards = ({ title, first, communities, Item, note }: CardsProps) => (
  <View>
    <SectionLabel first={first} text={title} />
    <Blocks>
      {communities.map((community) => (
        <Item key={community.id} community={community} />
      ))}
    </Blocks>
    {note ? <Note text={<NoteWords text={note} />} style={{ marginTop: 12 }} /> : null}
  </View>
);

/** Whoever helps in one community has calls, classes and tickets in others. */
function Booked() {
  const { yourDay } = useStrings();
  const items = usePlanItems(useNow(60_000));
  const limit = dayLimit(useWideKind() !== 'phone');
  if (!items.length) return null;
  return (
    <View>
      <SectionLabel text={yourDay.title} />
      <DayList items={memberDay(items, [], limit)} />
    </View>
  );
}

const StaffHome = ({ children, notice, ...lists }: HomeBodyProps & { children: ReactNode }) => (
  <>
    <HomeTop />
    {notice}
    <WideSplit
      topOutside
      sideWidth={420}
      main={
        <>
          {children}
          <Booked />
        </>
      }
      side={<AllCommunities first={useIsSplit()} {...lists} />}
    />
  </>
);

export function ModeratorHomeBody(props: HomeBodyProps) {
  const { home } = useStrings().shell;
  return (
    <StaffHome {...props}>
      <Cards
        first
        title={home.youModerate}
        communities={props.all.filter(moderates)}
        Item={ModerateCard}
        note={home.moderatorNote}
      />
    </StaffHome>
  );
}

export function ContentManagerHomeBody(props: HomeBodyProps) {
  const { home } = useStrings().shell;
  const moderated = props.all.filter(moderates);
  return (
    <StaffHome {...props}>
      <Cards
        first
        title={home.youPostFor}
        communities={props.all.filter(postsFor)}
        Item={ContentCard}
        note={home.contentManagerNote}
      />
      {moderated.length ? (
        <Cards title={home.youModerate} communities={moderated} Item={ModerateCard} />
      ) : null}
    </StaffHome>
  );
}
