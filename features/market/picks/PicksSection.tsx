/*
 * Brings together two sources: the picks that the creator recommends, and the products tagged in
 * the looks of the groups. PicksSection reads both, holds the chosen chip and shows the loading or
 * empty state until there is something to list. It then narrows the deals and picks to the chip
 * and hands the result to Lists, which makes the pick actions and draws the rows. The chip also
 * decides which groups are asked for looks, while comparisons stay the same under every chip.
 */
import { useQueries } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AffiliatePick, MemberPickList } from '@/contract/picks';
import { useCommunity } from '@/core/communities/useCommunity';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { FirstRows } from '@/kit/list/FirstRows';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { gap } from '@/kit/theme/sizes';

import { productHref } from '../marketHrefs';
import { useGroups } from '../marketReads';
import { useMemberPicks } from '@/core/communities/useMemberPicks';
import { ComparisonCard } from './ComparisonCard';
import { DealCard } from './DealCard';
import { postsLooks } from '../nicheShop';
import { type LookPiece, lookPiecesQuery } from './lookPieces';
import { AffiliateRow, LookPieceRow } from './PickRows';
import { usePickActions } from './usePickActions';

interface PicksSectionProps {
  communityId: string;
  groupId?: string;
  showGroupChips?: boolean;
  /** The list is a page of its own, and says what it is for. */
  kit?: boolean;
}

/** What the creator recommends outside the shop. */
export function PicksSection({
  communityId,
  groupId,
  showGroupChips = false,
  kit = false,
}: PicksSectionProps) {
  const strings = useStrings();
  const words = strings.community.picks;
  const community = useCommunity(communityId).data;
  const creator = firstName(community?.creatorName);
  const query = useMemberPicks(communityId, groupId);
  // Undefined stands for the chip of all groups.
  const [chipId, setChipId] = useState<string>();

  // Archived groups are left out, and so are those where a membership exists but isn't active; a
  // group without any membership stays. A groupId leaves at most that one group.
  const groups = (useGroups(communityId).data ?? []).filter(
    ({ id, archivedAt, membership }) =>
      (!groupId || id === groupId) && !archivedAt && (!membership || membership === 'active'),
  );
  const hasLooks = postsLooks(community?.niche);
  // A niche that doesn't post looks leaves this empty, so no look is asked for at all.
  const looked = hasLooks ? groups.filter(({ id }) => !chipId || id === chipId) : [];
  // One query for each group. Their number changes with the chip, which useQueries allows and a
  // hook called in a loop would not.
  const looks = useQueries({ queries: looked.map(({ id }) => lookPiecesQuery(communityId, id)) });
  // Groups that haven't answered yet, or failed, simply add no pieces; the others don't wait for
  // them.
  const pieces = looks.flatMap(({ data }) => data ?? []);

  const all = query.data;
  const purpose = kit ? <PurposeLine parentGap={gap.block} text={words.purpose(creator)} /> : null;
  // Deals and picks are counted before the chip narrows them, so choosing a chip can't turn a
  // filled page into the empty state and take the chips away with it.
  if (!all || all.deals.length + all.picks.length + all.comparisons.length + pieces.length === 0)
    return (
      <ListState
        query={query}
        empty={<EmptyState kitIcon="tag" title={words.none} body={words.noneBody(creator)} />}
      />
    );

  // A pick without a group shows only while no chip is chosen.
  const inChip = (pick: AffiliatePick) => !chipId || pick.groupId === chipId;
  // Only groups with a deal or pick earn a chip; looks or comparisons alone don't. The whole list
  // is searched, not the narrowed one, so the other chips stay when one is chosen.
  const chips = showGroupChips
    ? groups.filter(({ id }) => [...all.deals, ...all.picks].some((pick) => pick.groupId === id))
    : [];
  return (
    <View style={styles.blocks}>
      {purpose}
      {chips.length > 0 ? (
        <ChipRow>
          <Chip label={words.all} selected={!chipId} onPress={() => setChipId(undefined)} />
          {chips.map(({ id, name }) => (
            <Chip key={id} label={name} selected={id === chipId} onPress={() => setChipId(id)} />
          ))}
        </ChipRow>
      ) : null}
      <Lists
        communityId={communityId}
        list={{ ...all, deals: all.deals.filter(inChip), picks: all.picks.filter(inChip) }}
        pieces={pieces}
      />
      <Note kitIcon="info" tone="meta" text={strings.market.adNote(creator)} />
    </View>
  );
}

/**
 * usePickActions needs a loaded list, and a hook can't follow the early return in PicksSection; as
 * a component of its own, Lists is mounted only once the list is there. Each kind without entries
 * leaves out its whole block, heading included.
 */
function Lists({
  communityId,
  list,
  pieces,
}: {
  communityId: string;
  list: MemberPickList;
  pieces: LookPiece[];
}) {
  const words = useStrings().community.picks;
  const router = useRouter();
  // Made from the narrowed list, so a look's pick may be absent from it; open then uses the
  // address that the piece brings along.
  const actions = usePickActions(communityId, list);
  const openProduct = (productId: string) => router.push(productHref(communityId, productId));
  return (
    <>
      {list.deals.map((deal) => (
        <DealCard key={deal.id} deal={deal} actions={actions} />
      ))}
      {list.picks.length > 0 ? (
        <FirstRows rows={list.picks}>
          {(shown) => (
            <Card kind="bare" divided style={styles.rows}>
              {shown.map((pick) => (
                <AffiliateRow key={pick.id} pick={pick} actions={actions} onOpenProduct={openProduct} />
              ))}
            </Card>
          )}
        </FirstRows>
      ) : null}
      {list.comparisons.map((comparison) => (
        <ComparisonCard key={comparison.id} comparison={comparison} actions={actions} />
      ))}
      {pieces.length > 0 ? (
        <View>
          <SectionLabel text={words.fromLooks} />
          <FirstRows rows={pieces}>
            {(shown) => (
              <Card kind="bare" divided style={styles.rows}>
                {shown.map((piece) => (
                  <LookPieceRow key={piece.key} piece={piece} actions={actions} />
                ))}
              </Card>
            )}
          </FirstRows>
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ blocks: { gap: gap.block }, rows: { gap: 0 } });
