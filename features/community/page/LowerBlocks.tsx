import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunitySummary } from '@/contract/community';
import { useScreenRead } from '@/core/api/useScreenRead';
import type { CommunityRole } from '@/core/communities/MyCommunity';
import { useCommunity } from '@/core/communities/useCommunity';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { workMenuQuery } from '@/core/queries/work';
import type { BuySection } from '@/features/hub/buy/BuySection';
import { NicheBuyNote } from '@/features/hub/buy/NicheBuyNote';
import { useSettledBuySections } from '@/features/hub/buy/useSettledBuySections';
import { mtoSectionOf } from '@/features/work/mtoSectionOf';
import { fromPaiseOf } from '@/features/work/workMoney';
import { SectionHead } from '@/kit/page/SectionHead';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { AddMoreCard } from '../places/AddMoreCard';
import type { Host } from '../places/PlaceRow';
import { CreatorPlacesNote, PlaceRows, PlaceSection, PlacesLoading } from '../places/PlaceSection';
import { ReelsSection } from '../reels/ReelsSection';
import { useCommunityReelList } from '../reels/useCommunityReelList';
import { arrangePlaces } from './arrangePlaces';
import { Block } from './Block';
import type { PageBlock, SectionSpy } from './sectionSpy';

export interface LowerBlocksProps {
  spy: SectionSpy;
  community: CommunitySummary;
  role: CommunityRole;
  creatorPhoto: string | null;
}

type DrawnBlock = PageBlock & { content: ReactNode };

const chipOf = ({ label, icon, tone, noChip }: BuySection) => (noChip ? undefined : { label, icon, tone });

function MadeToOrder({
  communityId,
  place,
  creator,
  ...host
}: Host & { communityId: string; place: BuySection; creator: boolean }) {
  const { work, community } = useStrings();
  const fromPaise = fromPaiseOf(useQuery(workMenuQuery(communityId)).data);
  const section = mtoSectionOf(place, {
    meaning: work.mto.askMeaning(firstName(host.creatorName)),
    from: fromPaise ? work.mto.fromShort(rupees(fromPaise)) : null,
    verb: creator ? community.buy.manage : work.mto.request,
  });
  return <PlaceSection section={section} creator={false} {...host} />;
}

/** What a community offers below its chats: its reels, and where its members learn, book and buy. */
export function LowerBlocks({ spy, community, role, creatorPhoto }: LowerBlocksProps) {
  const { id, name, niche, creatorName } = community;
  const { c } = useTheme();
  const { buy: words, circles } = useStrings().community;
  const creator = role === 'creator';
  useScreenRead('page', id, creator ? 'creator' : 'member');
  const { buy, probe } = useSettledBuySections(
    { id, name, niche, role },
    creator,
    firstName(creatorName),
    creatorName,
  );
  const reels = useCommunityReelList(id, creator);
  const known = buy?.known ?? false;
  const { madeToOrder, lists, doors, addable } = arrangePlaces(buy?.known ? buy.sections : [], creator);
  // What the creator meant to offer when the community was made comes first.
  const { placeShown = {} } = useCommunity(creator ? id : null).data ?? {};
  const chosenFirst = (a: BuySection, b: BuySection) =>
    Number(placeShown[b.key] ?? false) - Number(placeShown[a.key] ?? false);
  const host = { creatorName, creatorPhoto };

  const wanted: (DrawnBlock | false | undefined)[] = [
    (creator || reels.reels.length > 0) && {
      key: 'reels',
      chip: { label: circles.reels, icon: 'reel', tone: 'pink' },
      content: <ReelsSection community={community} creator={creator} list={reels} />,
    },
    madeToOrder && {
      key: madeToOrder.key,
      chip: chipOf(madeToOrder),
      content: <MadeToOrder communityId={id} place={madeToOrder} creator={creator} {...host} />,
    },
    creator && { key: 'note', content: <CreatorPlacesNote communityId={id} /> },
    !known && { key: 'loading', content: <PlacesLoading /> },
    ...lists.map((section) => ({
      key: section.key,
      chip: chipOf(section),
      content: <PlaceSection section={section} creator={creator} {...host} />,
    })),
    doors.length > 0 && {
      key: 'more',
      chip: { label: words.more, icon: 'grid', tone: 'violet' },
      content: (
        <>
          <SectionHead title={words.more} />
          <PlaceRows rows={doors} {...host} />
        </>
      ),
    },
    creator &&
      addable.length > 0 && {
        key: 'add',
        chip: { label: words.verbs.add, icon: 'plus', tone: 'green' },
        content: <AddMoreCard sections={addable.toSorted(chosenFirst)} communityName={name} />,
      },
    known && {
      key: 'notes',
      content: (
        <View style={styles.notes}>
          <NicheBuyNote communityId={id} niche={niche} />
          {niche === 'trading_finance' ? (
            <Text style={[styles.footnote, { color: c.meta }]}>{words.notAdvice}</Text>
          ) : null}
        </View>
      ),
    },
  ];
  const blocks = wanted.flatMap((block) => block || []);

  useEffect(() => spy.setBlocks(known ? blocks.map(({ key, chip }) => ({ key, chip })) : null));

  return (
    <>
      {probe}
      {blocks.map(({ key, chip, content }) => (
        <Block key={key} spy={spy} name={key} section={Boolean(chip)}>
          {content}
        </Block>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  notes: { marginTop: 16, gap: 12 },
  footnote: { ...typeStyle('meta'), paddingHorizontal: 12 },
});
