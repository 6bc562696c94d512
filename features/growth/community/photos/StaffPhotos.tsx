/*
 * Lets the team go through the photos of one group, sorted into waiting, approved and picks. The
 * group and the filter each have a value that is worked out and a choice that overrides it, so the
 * page opens where there is something to decide. Once the user picks a filter or acts on a photo,
 * both are pinned, and the list no longer moves by itself when the counts change. Decisions made
 * in a cell go to the mutation of `useActOnPhoto`.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WallPhoto } from '@/contract/photoWall';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { ManagePage } from '@/features/studio/ManagePage';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { useWideShell } from '@/kit/layout/windowKind';
import { FirstRows } from '@/kit/list/FirstRows';
import { PickRow } from '@/kit/rows/PickRow';
import { Stack } from '@/kit/page/Stack';
import { StillRows } from '@/kit/press/StillRows';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { toHref } from '@/shell/toHref';

import { PhotoCell } from './PhotoCell';
import { AT_FIRST, photoGroups, useWalls } from './photoGroups';
import { useActOnPhoto } from './useActOnPhoto';

/**
 * The keys serve three times: as filter names, as the order of the chips and as the names of their
 * labels in `words`. A further filter thus needs a text under the same key. The groups overlap,
 * since a pick that is approved is in both of the last two.
 */
const FILTERS = {
  waiting: ({ approved }: WallPhoto) => !approved,
  approved: ({ approved }: WallPhoto) => approved,
  picks: ({ pick }: WallPhoto) => pick,
};
type Filter = keyof typeof FILTERS;

/** Photos that wait for the team, and those it has let through. */
export function StaffPhotos({ communityId, groupId }: { communityId: string; groupId?: string }) {
  const router = useRouter();
  const { growth, manageTab } = useStrings();
  const words = growth.photoWall;
  const name = useCommunity(communityId).data?.name;
  const isWide = useWideShell();
  const read = useQuery(groupsQuery(communityId));
  const groups = photoGroups(read.data ?? [], true);
  const [picked, pick] = useState(groupId);
  // Null means that nobody has chosen yet, which is different from choosing the filter that
  // happens to be shown.
  const [filter, setFilter] = useState<Filter | null>(null);
  // `waiting` is read by position in the options below, so it must stay in the order of `groups`.
  // A count of 3 is added to the group's name; with 0 the name stands alone.
  const { waiting, group, wall, waits } = useWalls(communityId, groups, picked);
  const act = useActOnPhoto(communityId, group?.id ?? '');
  // Asked for the group in view, whereas `MemberPhotosView` asks for the whole community, so the
  // buttons follow the right in this very group.
  const may = useMay(communityId, group?.id);
  // With photos waiting the page opens on 'waiting', otherwise on 'approved', until `filter` is
  // set.
  const shown = filter ?? (waits ? 'waiting' : 'approved');
  const photos = (wall?.data?.photos ?? []).filter(FILTERS[shown]);
  // The key of `StillRows` joins group and filter, so a change of either starts a fresh list.
  // `ListState` falls back to the groups' query as long as there is no wall to report on.
  return (
    <ManagePage communityId={communityId} title={words.title} purpose={manageTab.memberPhotos.purpose(name)}>
      <Stack>
        <FormCard>
          <PickRow
            label={words.group}
            value={group?.id}
            options={groups.map((each, place) => ({
              key: each.id,
              label: waiting[place] ? `${each.name} · ${waiting[place]}` : each.name,
            }))}
            onPick={(id) => {
              // Another group drops the chosen filter, so that it opens on its own waiting photos
              // if it has some.
              pick(id);
              setFilter(null);
            }}
          />
        </FormCard>
        <ToolChips
          variant="radio"
          options={(Object.keys(FILTERS) as Filter[]).map((key) => ({ key, label: words[key] }))}
          isOn={(key) => key === shown}
          onPick={(key) => {
            // The group is pinned too: `picked` may still be undefined, with `useWalls` having
            // settled on the group in view.
            pick(group?.id);
            setFilter(key);
          }}
        />
        <StillRows key={`${group?.id} ${shown}`} rows={photos.map(({ id }) => id)}>
          <FirstRows first={AT_FIRST} rows={photos}>
            {(first) => (
              <View style={styles.list}>
                {first.map((photo) => (
                  <View key={photo.id} style={{ width: isWide ? '48.5%' : '100%' }}>
                    <PhotoCell
                      photo={photo}
                      isStaff={may('moderation.review')}
                      onOpen={({ id }) =>
                        router.push(toHref(`/community/${communityId}/groups/${group?.id}/post/${id}`))
                      }
                      onAct={(action) => {
                        // The list stays where the next decision is.
                        pick(group?.id);
                        // Without this, approving the last waiting photo would empty `waits` and
                        // throw the page over to 'approved'. Pinned to 'waiting', it stays and
                        // says that none are left.
                        setFilter(shown);
                        act.mutate({ id: photo.id, action });
                      }}
                    />
                  </View>
                ))}
              </View>
            )}
          </FirstRows>
        </StillRows>
        {photos.length ? null : (
          <ListState
            query={wall ?? read}
            empty={
              <EmptyState
                kitIcon="image"
                title={shown === 'waiting' ? words.noneWaiting : words.none}
                body={shown === 'waiting' ? null : words.noneBody}
              />
            }
          />
        )}
      </Stack>
    </ManagePage>
  );
}

/**
 * On a wide shell two cells of 48.5% share a row, and the 3% left over becomes the gap between
 * them.
 */
const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
