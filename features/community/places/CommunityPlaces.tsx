import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useScreenRead } from '@/core/api/useScreenRead';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import type { BuySection, BuySectionKey } from '@/features/hub/buy/BuySection';
import { useCommunityFace } from '@/features/hub/buy/dress/useCommunityFace';
import { NicheBuyNote } from '@/features/hub/buy/NicheBuyNote';
import { useSettledBuySections } from '@/features/hub/buy/useSettledBuySections';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SkeletonRows } from '@/kit/states/SkeletonRows';

import { AddMoreCard } from './AddMoreCard';
import { PlaceRows, PlaceSection } from './PlaceSection';

const UNRANKED = 99;

/** It lists nothing itself: its one row leads to the place. */
const isDoor = ({ key, rows }: BuySection) => rows.every((row) => row.key === key && !row.element);

const PlacesLoading = () => (
  <Card kind="list" style={styles.apart}>
    <SkeletonRows count={2} />
  </Card>
);

function Places({ community, sections }: { community: MyCommunity; sections: readonly BuySection[] }) {
  const { buy } = useStrings().community;
  const [picked, setPicked] = useState<BuySectionKey | null>(null);
  const { id, name, niche, role, creatorName } = community;
  const host = { creatorName, creatorPhoto: useCommunityFace(id).creatorPhoto };
  const creator = role === 'creator';
  const filled = sections.filter(({ empty }) => !empty);
  const lists = filled
    .filter((section) => !isDoor(section))
    .toSorted((a, b) => (a.allRank ?? UNRANKED) - (b.allRank ?? UNRANKED));
  const chips = lists.filter(({ noChip }) => !noChip);
  const alone = chips.find(({ key }) => key === picked);
  const overview = lists.filter(({ offAll }) => !offAll);
  const doors = filled.filter((section) => isDoor(section) && !section.offAll).flatMap(({ rows }) => rows);
  const hasChips = chips.length > 1 || chips.some(({ offAll }) => offAll);
  return (
    <>
      {hasChips ? (
        <ChipRow style={styles.apart}>
          <Chip label={buy.all} selected={!alone} onPress={() => setPicked(null)} />
          {chips.map(({ key, label, icon }) => (
            <Chip
              key={key}
              label={label}
              icon={icon}
              selected={key === alone?.key}
              onPress={() => setPicked(key)}
            />
          ))}
        </ChipRow>
      ) : null}
      {(alone ? [alone] : overview).map((section) => (
        <PlaceSection
          key={section.key}
          section={section}
          creator={creator}
          whole={section === alone}
          {...host}
        />
      ))}
      {doors.length > 0 && !alone ? (
        <>
          <SectionLabel text={buy.more} />
          <PlaceRows rows={doors} {...host} />
        </>
      ) : null}
      <View style={styles.tail}>
        {creator ? (
          <AddMoreCard sections={sections.filter(({ empty }) => empty)} communityName={name} />
        ) : null}
        <NicheBuyNote communityId={id} niche={niche} />
      </View>
    </>
  );
}

/** The lower half of a community's page: where its members learn, book and buy. */
export function CommunityPlaces({ community }: { community: MyCommunity }) {
  const { id, role, creatorName } = community;
  const creator = role === 'creator';
  useScreenRead('page', id, creator ? 'creator' : 'member');
  const { buy, probe } = useSettledBuySections(community, creator, firstName(creatorName), creatorName);
  return (
    <>
      {probe}
      {buy?.known ? <Places community={community} sections={buy.sections} /> : <PlacesLoading />}
    </>
  );
}

const styles = StyleSheet.create({ apart: { marginTop: 24 }, tail: { marginTop: 20, gap: 12 } });
