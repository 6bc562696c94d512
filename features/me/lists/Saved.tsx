/*
 * Shows what a person saved as a list that loads page by page, with a menu to open, share or
 * remove an item. SavedBody flattens the pages of one infinite query into rows and keeps the item
 * whose menu is open; ItemMenu works on that item. A tap and the menu's open entry use the same
 * function, so they lead to the same place. A removal edits the cached list and asks the platform,
 * and then the count and the reel or alert post concerned are brought in line.
 */
import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SavedItem } from '@/contract/saves';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { removeItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { alertsKey } from '@/core/queries/alertPosts';
import { patchReel } from '@/core/queries/reels';
import { savesCountQuery, savesKey, savesQuery } from '@/core/queries/saves';
import { savedShareInput } from '@/features/share/itemShareRequest';
import { useShareItem } from '@/features/share/useShareItem';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import { CardCell } from '@/kit/cards/CardCell';
import { showToast } from '@/kit/dialogs/showToast';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { ONE_COLUMN_MAX, useOneColumn } from '@/kit/layout/windowKind';
import { List } from '@/kit/list/List';
import { Screen } from '@/kit/page/Screen';
import { Hair } from '@/kit/rows/Hair';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { loadNextPage, NextPageFoot } from '@/kit/states/NextPageFoot';
import { Text } from '@/kit/text/Text';
import { pageX } from '@/kit/theme/sizes';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { usePaneBack } from '@/shell/usePaneBack';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';

import { savedHref } from './savedHref';
import { SavedRow } from './SavedRow';

function SavedBody() {
  useAccountTheme();
  const { saved: words } = useStrings();
  const router = useWarmRouter();
  const back = usePaneBack();
  const bottom = useSafeBottom();
  // The column width and the page margin go to the list as its row style, because the screen
  // itself is drawn without padding.
  const column = [useOneColumn(), styles.row];
  const query = useInfiniteQuery(savesQuery());
  const { all } = useMyCommunities();
  // Null means that the menu is closed. The item itself is kept and not its place in the list, so
  // a reload that moves the rows cannot point the menu at another item.
  const [chosen, setChosen] = useState<SavedItem | null>(null);
  // Empty before the first page as well as when nothing is saved; the head of the list leaves it
  // to ListState to tell the two apart by the query.
  const rows = query.data?.pages.flatMap(({ items }) => items) ?? [];
  // The callback keeps its identity between renders because SavedRow is memoised: a new function
  // each time would draw all visible rows again.
  const open = useCallback(
    (item: SavedItem) => {
      // The item's community becomes the current one before its page opens. An item without a
      // community leaves the choice alone, and unless it is a reel, savedHref gives null and the
      // touch leads nowhere. A reel with an address switches to its tab, while other kinds are
      // pushed on top of this page.
      if (item.communityId) useCurrentCommunity.getState().set(item.communityId);
      const href = savedHref(item);
      if (href && item.kind === 'reel') goToTab(href);
      else if (href) router.push(href);
    },
    [router],
  );
  // The key joins kind and id, the same pair that names a save in the DELETE path, so items of two
  // kinds may share an id. The ends of the card are found by comparing each item with the first
  // and last row, so the closing edge moves down when another page arrives.
  return (
    <Screen
      wide
      scroll={false}
      padded={false}
      style={styles.page}
      bar={<SubTop title={words.title} line={false} maxWidth={ONE_COLUMN_MAX} onBack={back} />}
    >
      <List
        rows={rows}
        keyOf={({ kind, id }) => `${kind} ${id}`}
        draw={(item) => (
          <CardCell first={item === rows[0]} last={item === rows.at(-1)}>
            {item === rows[0] ? null : <Hair />}
            <SavedRow
              item={item}
              first={item === rows[0]}
              community={all.find(({ id }) => id === item.communityId)}
              onOpen={open}
              onMenu={setChosen}
            />
          </CardCell>
        )}
        head={
          rows.length > 0 ? (
            <Text variant="purpose" style={styles.purpose}>
              {words.purpose}
            </Text>
          ) : (
            <View style={styles.alone}>
              <ListState
                query={query}
                empty={
                  <EmptyState
                    kitIcon="bookmark"
                    title={words.empty}
                    body={words.emptyBody}
                    action={words.toReels}
                    onAction={() => goToTab(PLACE_HREF.reels)}
                  />
                }
              />
            </View>
          )
        }
        foot={<NextPageFoot query={query} />}
        rowStyle={column}
        contentStyle={{ paddingBottom: bottom + 28 }}
        onNearEnd={() => loadNextPage(query)}
        onRefresh={() => void query.refetch()}
      />
      <ItemMenu item={chosen} onOpen={open} onClose={() => setChosen(null)} />
    </Screen>
  );
}

interface ItemMenuProps {
  item: SavedItem | null;
  onOpen: (item: SavedItem) => void;
  onClose: () => void;
}

/**
 * Stays mounted while no item is chosen, so its hooks also run with null and must cope with a
 * missing community.
 */
function ItemMenu({ item, onOpen, onClose }: ItemMenuProps) {
  const { saved: words, shell } = useStrings();
  const share = useShareItem(item?.communityId);
  const client = useQueryClient();
  // The item is passed to the mutation as its variable and not read from the prop, because the
  // menu may be closed, and the prop null, by the time the answer comes.
  const remove = useOptimisticMutation({
    keys: [savesKey],
    // The field names the array inside the cached pages, the same items that SavedBody flattens
    // into rows.
    apply: (_client, { id }: SavedItem) => removeItem(client, savesKey, id, { field: 'items' }),
    mutationFn: ({ kind, id }) =>
      answerOf(api.DELETE('/v1/me/saves/{kind}/{id}', { params: { path: { kind, id } } })),
    // The count goes stale with each removal, the alert posts only when a message of a known
    // community is removed: a product refreshes one query, such a message two. Reels are missing
    // here because onSuccess changes them directly.
    invalidate: ({ kind, communityId }) => [
      savesCountQuery().queryKey,
      // An alert post says on its own page whether it is saved.
      ...(kind === 'message' && communityId ? [alertsKey(communityId)] : []),
    ],
    // The mark on the reel is cleared only after the platform has agreed, so a refused removal
    // leaves it standing. The nested spread keeps the other fields of the reel and of its viewer.
    onSuccess(_, { kind, id }) {
      if (kind === 'reel')
        patchReel(client, id, (reel) => ({ ...reel, viewer: { ...reel.viewer, saved: false } }));
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Null while no item is chosen. The share entry needs both this input and the share function,
  // and is left out of the menu if either is missing.
  const input = item && savedShareInput(item, shell.saved.chatWith);
  return (
    <MoreMenu
      open={item !== null}
      title={item?.title}
      onClose={onClose}
      items={
        item
          ? [
              { key: 'open', icon: 'arrowout', label: words.open, onPress: () => onOpen(item) },
              ...(input && share
                ? [
                    {
                      key: 'share',
                      icon: 'shareArrow' as const,
                      label: words.share,
                      // The rejection is swallowed because nothing awaits this promise; otherwise
                      // a share that fails would surface as an unhandled rejection.
                      onPress: () => void share(input).catch(() => undefined),
                    },
                  ]
                : []),
              {
                key: 'remove',
                icon: 'trash',
                label: words.remove,
                danger: true,
                // Nothing needs catching here: mutate returns no promise, and a failure reaches
                // the toast through onError.
                onPress: () => remove.mutate(item),
              },
            ]
          : []
      }
    />
  );
}

/** What the person put aside, in all communities. */
export const Saved = () => (
  <FirstPaint name="saved" skeleton={<SubPageSkeleton />}>
    <SavedBody />
  </FirstPaint>
);

/**
 * The page drops its bottom padding because the list adds its own inside the scrolled content: a
 * safe bottom of 34 makes 34 + 28 = 62, so the last row can scroll clear of the edge.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 0 },
  row: { paddingHorizontal: pageX },
  purpose: { marginTop: 10, marginBottom: 14 },
  alone: { marginTop: 16 },
});
