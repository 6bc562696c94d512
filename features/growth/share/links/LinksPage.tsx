/*
 * Lists a community's invite links, lets each be copied or opened for its details, and leads to
 * the page that makes a new one. The links are read only with the right to manage members, while
 * the join switches below hang on a separate right, so either part can appear without the other.
 * Pressing a row stores the link's id, and the details sheet looks that id up in the current list.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { InviteLink } from '@/contract/links';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { linksQuery } from '@/core/queries/administration';
import { groupsQuery } from '@/core/queries/groups';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { IconSquare } from '@/kit/icons/IconSquare';
import { ListRow } from '@/kit/rows/ListRow';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { copyShareLink } from '@/media/sharing/copyShare';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import { addressOf, markOf, metaOf } from './inviteLinks';
import { JoinSwitches } from './JoinSwitches';
import { LinkDetails } from './LinkDetails';
import { useLinkName } from './useLinkName';

/** The team's invite links, and what each of them brought. */
export function LinksPage({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { linksPage: words, links: linkWords, linkPage } = useStrings();
  const may = useMay(communityId);
  const allowed = may('members.manage');
  const name = useCommunity(communityId).data?.name ?? '';
  // Without the right the query does not run. A disabled query with no data stays pending, so the
  // page tests the right first; otherwise the skeleton would stand there for good.
  const read = useQuery({ ...linksQuery(communityId), enabled: allowed });
  // Empty until the groups arrive; the rows and names are worked out again when they do.
  const groups = useQuery(groupsQuery(communityId)).data ?? [];
  const nameOf = useLinkName(groups, name);
  // An id and not the link itself, so the open sheet follows the cache: after a link is turned
  // off, the lookup finds the changed entry. An id that is no longer in the list gives undefined,
  // which closes the sheet.
  const [chosen, setChosen] = useState<string | null>(null);
  const links = read.data;
  // Both outcomes end in a toast, so the returned promise does not reject on a failed copy and the
  // row can ignore it.
  const copy = (link: InviteLink) =>
    copyShareLink(addressOf(link)).then(
      () => showToast(linkPage.copied, { icon: 'check' }),
      (error: Error) => showToast(error, { tone: 'failed' }),
    );
  // Takes the arguments of an array's map; the whole array is needed to mark the last row, index 2
  // of three links.
  const row = (link: InviteLink, at: number, all: InviteLink[]) => {
    // Undefined for a link without a group, and also while the groups are still loading, so markOf
    // and metaOf must cope with both.
    const group = groups.find(({ id }) => id === link.groupId);
    // Also goes into the copy button's label, so a screen reader can tell one row's button from
    // the next.
    const title = nameOf(link);
    return (
      <ListRow
        key={link.id}
        wrap
        last={at === all.length - 1}
        leading={<KitTile {...markOf(link, group)} />}
        title={title}
        subtitle={metaOf(link, group, words, linkWords.forImport)}
        chevron={false}
        trailing={
          link.revokedAt ? null : (
            <IconSquare icon="copy" label={words.copyNamed(title)} onPress={() => void copy(link)} />
          )
        }
        onPress={() => setChosen(link.id)}
      />
    );
  };
  // The order of the cases matters. A filled list comes first and an empty one second, so a failed
  // refetch does not hide links that were already read; the error and the skeleton are left for
  // when there is no list at all.
  return (
    <ManagePage
      title={words.title}
      purpose={words.purpose}
      section={words.section}
      communityId={communityId}
      footer={
        allowed ? (
          <ActionBar>
            <Button
              kitIcon="plus"
              title={words.make}
              onPress={() => router.push(toHref(`/community/${communityId}/links/new`))}
            />
          </ActionBar>
        ) : null
      }
    >
      {!allowed ? null : links?.length ? (
        <Card kind="list">{links.map(row)}</Card>
      ) : links ? (
        <EmptyState kitIcon="link" title={words.none} />
      ) : read.isError ? (
        <ReadFailed error={read.error} onRetry={read.refetch} />
      ) : (
        <SkeletonList count={4} />
      )}
      {may('settings.manage') ? (
        <View style={styles.below}>
          <JoinSwitches communityId={communityId} groups={groups} />
        </View>
      ) : null}
      <LinkDetails
        communityId={communityId}
        link={links?.find(({ id }) => id === chosen)}
        nameOf={nameOf}
        onClose={() => setChosen(null)}
      />
    </ManagePage>
  );
}

const styles = StyleSheet.create({ below: { marginTop: 28 } });
