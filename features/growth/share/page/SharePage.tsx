/*
 * Lists what a community can share, lets people narrow the list by kind or by words, and opens a
 * sheet with the ways to share the item they press. The items come from useShareCatalogue, and the
 * filters work on them in memory without a new request. The pressed item is held in the page's
 * state: setting it opens the sheet, and clearing it closes the sheet. From there an item goes to
 * other apps or to the page that posts it into groups.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useCommunity } from '@/core/communities/useCommunity';
import { useMay } from '@/core/communities/useMay';
import { holdsWords } from '@/contract/agreed/holdsWords';
import { useStrings } from '@/core/locale/useStrings';
import { useShareCommunity } from '@/features/share/shareCommunity';
import { useShareItem } from '@/features/share/useShareItem';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { ChipRow } from '@/kit/choices/ChipRow';
import { SearchField } from '@/kit/fields/SearchField';
import { FirstRows } from '@/kit/list/FirstRows';
import { ListRow } from '@/kit/rows/ListRow';
import { Sheet } from '@/kit/sheet/Sheet';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { CreateMenu } from '@/shell/create/CreateMenu';
import { toHref } from '@/shell/toHref';

import {
  CATALOGUE,
  CATALOGUE_KINDS,
  type CatalogueItem,
  type CatalogueKind,
  justPublished,
} from './catalogue';
import { Block, FilterChip, Heading, ItemRow } from './pieces';
import { useShareCatalogue } from './useShareCatalogue';

/** Everything of a community that can be shared, and the community itself. */
export function SharePage({ communityId }: { communityId: string }) {
  const words = useStrings().growth.sharePage;
  // Undefined until the community is read. Until then the share button is disabled and the create
  // menu is not mounted, as it needs the name.
  const community = useCommunity(communityId).data;
  const may = useMay(communityId);
  const shareCommunity = useShareCommunity();
  const { items, pending } = useShareCatalogue(communityId, words.item);
  // Null stands for all kinds. Pressing the chip of the chosen kind sets it back to null.
  const [kind, setKind] = useState<CatalogueKind | null>(null);
  const [search, setSearch] = useState('');
  // The item whose sheet is open, or null when the sheet is closed.
  const [chosen, setChosen] = useState<CatalogueItem | null>(null);
  const [creating, setCreating] = useState(false);

  // An item must pass both tests, the kind and the words. With no kind chosen the first test lets
  // everything through.
  const found = items.filter((item) => (!kind || item.kind === kind) && holdsWords([item.title], search));
  // The newest items show on the unfiltered page alone. Once a kind is chosen or words are typed,
  // the block goes and the matches stand by themselves. A search of spaces does not count as
  // typed.
  const newest = kind || search.trim() ? [] : justPublished(items);
  // Taken from all items and not from the found ones, so the chips stay in place while a search
  // empties some sections. The order is that of CATALOGUE_KINDS, whatever order the items have.
  const there = CATALOGUE_KINDS.filter((each) => items.some((item) => item.kind === each));
  const row = (item: CatalogueItem) => (
    <ItemRow item={item} kindWord={words.one[item.kind]} onPress={() => setChosen(item)} />
  );
  // Null for those who may not manage posts. Spreading null into the empty state adds no props, so
  // it then stands without a button, and the button below the list is left out too.
  const create = may('posts.manage') ? { action: words.make, onAction: () => setCreating(true) } : null;

  return (
    <ManagePage title={words.title} communityId={communityId}>
      <Button
        kitIcon="shareArrow"
        title={words.shareCommunity}
        disabled={!community}
        onPress={() => community && shareCommunity(community)}
      />
      {items.length > 0 ? (
        <View style={styles.find}>
          <SearchField placeholder={words.search} value={search} onChangeText={setSearch} />
          <ChipRow>
            <FilterChip label={words.all} on={!kind} onPress={() => setKind(null)} />
            {there.map((each) => (
              <FilterChip
                key={each}
                label={words.many[each]}
                dot={CATALOGUE[each].colour}
                on={kind === each}
                onPress={() => setKind(kind === each ? null : each)}
              />
            ))}
          </ChipRow>
        </View>
      ) : null}
      {newest.length > 0 ? (
        <>
          <Heading text={words.justOut} />
          <Block items={newest} render={row} />
        </>
      ) : null}
      {there.map((each) => {
        // A kind can have items and still none that match, and then its heading is dropped with
        // its rows.
        const ofKind = found.filter((item) => item.kind === each);
        return ofKind.length > 0 ? (
          <View key={each}>
            <Heading text={words.many[each]} count={ofKind.length} dot={CATALOGUE[each].colour} />
            <FirstRows rows={ofKind}>{(rows) => <Block items={rows} render={row} />}</FirstRows>
          </View>
        ) : null;
      })}
      {found.length === 0 ? (
        <View style={styles.none}>
          {pending ? (
            <SkeletonList count={4} />
          ) : items.length > 0 ? (
            <EmptyState bare kitIcon="search" title={words.noMatch} />
          ) : (
            <EmptyState kitIcon="shareArrow" title={words.nothing} {...create} />
          )}
        </View>
      ) : null}
      {items.length > 0 && create ? (
        <View style={styles.more}>
          <Button variant="secondary" kitIcon="plus" title={create.action} onPress={create.onAction} />
        </View>
      ) : null}
      <Ways communityId={communityId} item={chosen} onClose={() => setChosen(null)} />
      {community ? (
        <CreateMenu
          open={creating}
          onClose={() => setCreating(false)}
          communityId={communityId}
          communityName={community.name}
          prefer={communityId}
        />
      ) : null}
    </ManagePage>
  );
}

interface WaysProps {
  communityId: string;
  /**
   * Null keeps the sheet closed.
   */
  item: CatalogueItem | null;
  onClose: () => void;
}

/** Where the item can go: to other apps, or into the community's own groups. */
function Ways({ communityId, item, onClose }: WaysProps) {
  const router = useRouter();
  const words = useStrings().growth.sharePage;
  const shareItem = useShareItem(communityId);
  // Wraps an action so that the sheet closes first and the action then runs. The item comes from
  // the render in which the row was pressed, so it is still there after onClose has cleared the
  // page's state. The slug is looked up here, which keeps the rows free of the catalogue.
  const thenDo = (act: (slug: string, chosen: CatalogueItem) => void) => () => {
    if (!item) return;
    onClose();
    act(CATALOGUE[item.kind].slug, item);
  };
  // The item is null while the sheet is closed, hence the fallbacks for its title and subtitle.
  return (
    <Sheet open={!!item} onClose={onClose} title={item?.title ?? ''} subtitle={item?.meta ?? undefined}>
      <View style={styles.ways}>
        <Card kind="list">
          {item?.inside ? null : (
            <ListRow
              icon="shareArrow"
              title={words.toApps}
              subtitle={words.toAppsSub}
              onPress={thenDo((slug, { id, title }) => void shareItem?.({ slug, id, title }))}
            />
          )}
          <ListRow
            last
            icon="groups"
            title={words.toGroups}
            subtitle={words.toGroupsSub}
            onPress={thenDo((slug, { id, inside }) => {
              // An item that belongs to one group carries that group along, as in "&groupId=g". An
              // item that is restricted without a group of its own has a null groupId and adds
              // nothing.
              const only = inside?.groupId ? `&groupId=${inside.groupId}` : '';
              // The slug and the item's id tell the next page what to post.
              router.push(
                toHref(`/community/${communityId}/share-to-groups?slug=${slug}&itemId=${id}${only}`),
              );
            })}
          />
        </Card>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  find: { gap: 12, marginTop: 20 },
  none: { marginTop: 24 },
  more: { marginTop: 24 },
  ways: { paddingBottom: 16 },
});
