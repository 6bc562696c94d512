/*
 * Shows a seller's picks with their totals and collection filter, and hosts the two editor sheets
 * for adding and changing one. One query supplies picks and collections. The open state says which
 * sheet is up, if any, while the drafts are kept apart from it, so closing a sheet does not touch
 * them. Each editor reports partial changes, which are merged into its draft here.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { AffiliatePick } from '@/contract/picks';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { PickNote } from '@/features/chat/topics/TopicNote';
import { useManagePicks } from '@/features/market/sellerReads';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { StatTiles } from '@/kit/cards/StatTiles';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { ManageSell27Note as YouMayEarnNote } from '../../designs/ManageSell27';
import { ManageComparisons } from '../comparisons/ManageComparisons';
import { PickDesignList } from './PickDesignList';
import { draftFrom, emptyDraft, type PickDraft } from './pickDraft';
import { PickEditor } from './PickEditor';
import { commissionText } from './pickList';

export function MyPicks({ communityId }: { communityId: string }) {
  const { myPicks: words, convMarketSell } = useStrings();
  const design = convMarketSell.manageSell27;
  const list = useManagePicks(communityId);
  const { data: community } = useCommunity(communityId);
  const { picks = [], collections = [] } = list.data ?? {};
  const [filter, setFilter] = useState<string | null>(null);
  // A filter counts only while its collection still exists. If 'Shoes' is chosen and then vanishes
  // from the list, this becomes null and all picks are shown, instead of an empty list with no
  // chip selected. The new-pick editor gets this checked name as its default.
  const collection = collections.some(({ name }) => name === filter) ? filter : null;
  // One value for both sheets, so they can never be open together.
  const [open, setOpen] = useState<'new' | 'saved' | null>(null);
  // Both drafts outlive their sheet: one that is closed by mistake loses nothing.
  const [draft, setDraft] = useState(emptyDraft);
  // The pick is kept beside its draft to tell whose draft it is. It stays null until a first pick
  // is opened, and the second editor is not mounted before that.
  const [edited, setEdited] = useState<{ pick: AffiliatePick; draft: PickDraft } | null>(null);
  const close = () => setOpen(null);
  const edit = (pick: AffiliatePick) => {
    // Compared by identity: reopening the same object continues the unfinished draft, while
    // another pick, or a new object for the same one after its data changed, starts from the saved
    // values.
    if (pick !== edited?.pick) setEdited({ pick, draft: draftFrom(pick) });
    setOpen('saved');
  };
  // After an add the draft is emptied except for its group and collection, so several picks for
  // the same place can be entered in a row.
  const added = () => {
    close();
    setDraft({ ...emptyDraft(), groupId: draft.groupId, collection: draft.collection });
  };
  // Runs over all picks and ignores the filter, so the tiles do not move when a collection is
  // chosen.
  const sum = (field: 'clicks30d' | 'estCommissionPaise') =>
    picks.reduce((total, pick) => total + pick[field], 0);

  // In paise. At zero the earnings tile is left out altogether.
  const earnedPaise = sum('estCommissionPaise');

  return (
    <ManagePage
      communityId={communityId}
      purpose={design.purposeProductsYouRecommend}
      right={<TopButton kitIcon="plus" label={words.add} onPress={() => setOpen('new')} />}
    >
      <View style={{ gap: 12 }}>
        {picks.length > 0 ? (
          <>
            <StatTiles
              stats={[
                { label: words.clicks30, value: sum('clicks30d').toLocaleString('en-IN') },
                ...(earnedPaise > 0 ? [{ label: words.earned, value: commissionText(earnedPaise) }] : []),
                { label: design.statPicks, value: picks.length },
              ]}
            />
            {collections.length > 0 ? (
              <ChipRow>
                <Chip
                  label={words.all}
                  count={picks.length}
                  selected={!collection}
                  onPress={() => setFilter(null)}
                />
                {collections.map(({ name, count }) => (
                  <Chip
                    key={name}
                    label={name}
                    count={count}
                    selected={name === collection}
                    onPress={() => setFilter(name)}
                  />
                ))}
              </ChipRow>
            ) : null}
            <View>
              <PickDesignList
                picks={picks.filter((pick) => !collection || pick.collection === collection)}
                onOpen={edit}
              />
            </View>
          </>
        ) : (
          <ListState
            query={list}
            empty={
              <EmptyState
                kitIcon="link"
                title={words.none}
                body={words.noneLine}
                action={words.add}
                onAction={() => setOpen('new')}
              />
            }
          />
        )}
        <ManageComparisons communityId={communityId} />
        <PickNote niche={community?.niche} />
        <YouMayEarnNote />
      </View>
      <PickEditor
        communityId={communityId}
        open={open === 'new'}
        draft={draft}
        defaultCollection={collection}
        onChange={(change) => setDraft((now) => ({ ...now, ...change }))}
        onClose={close}
        onSaved={added}
      />
      {edited ? (
        <PickEditor
          {...edited}
          communityId={communityId}
          open={open === 'saved'}
          onChange={(change) => setEdited((now) => now && { ...now, draft: { ...now.draft, ...change } })}
          onClose={close}
          onSaved={close}
        />
      ) : null}
    </ManagePage>
  );
}
