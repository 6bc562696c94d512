/*
 * Lists a community's ended groups, with the date of the end and the number of posts, and opens
 * one for reading. useGroupPage supplies the query and the community; the groups are narrowed to
 * the archived ones and turned into plain row items for DesignRows. While there are no rows,
 * ListState takes over with the query, a skeleton and the empty text. The closing note appears
 * only under actual rows.
 */
import { useRouter } from 'expo-router';

import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { Logo } from '@/kit/marks/Logo';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { GroupFrame } from './GroupFrame';
import { groupHref } from './groupHref';
import { useGroupPage } from './useGroupPage';

/**
 * Tones go by position in the list and start over after the fifth: the sixth row has index 5, and
 * 5 % 5 = 0 makes it orange again.
 */
const TONES = ['orange', 'pink', 'violet', 'teal', 'blue'] as const;

/** The groups of a community that have ended and can still be read. */
export function ArchivedGroups({ communityId }: { communityId: string }) {
  const words = useStrings().community.archivedGroups;
  const router = useRouter();
  const { groups, community, communityName } = useGroupPage(communityId, undefined);
  useKeepTabBar('index');
  // Returning [] from flatMap drops a group that is still live, and also tells TypeScript that
  // archivedAt is set in what remains, so shortDate can take it. Data not yet read counts as an
  // empty list.
  const rows = (groups.data ?? [])
    .flatMap(({ archivedAt, ...group }) => (archivedAt ? { ...group, archivedAt } : []))
    .map(({ id, name, archivedAt, postCount }, at): RowItem & { key: string } => ({
      key: id,
      text: name,
      meta: words.meta(shortDate(archivedAt), postCount),
      lead: { k: 'mark', name, tone: TONES[at % TONES.length] },
      action: { label: words.read },
    }));
  // Serves both the row and its button, so a press on either leads to the same group. The key of a
  // row is the group's id.
  const open = ({ key }: { key: string }) => router.push(groupHref(communityId, key));
  return (
    <GroupFrame
      title={words.title}
      sub={words.sub(communityName)}
      leading={
        community && (
          <Logo name={community.name} uri={publicAssetUrl(community.avatarKey)} of={community} size={34} />
        )
      }
    >
      {groups.data ? <PurposeLine text={words.purpose} /> : null}
      {rows.length > 0 ? (
        <DesignRows rows={rows} onOpen={open} onAction={open} />
      ) : (
        <ListState
          query={groups}
          skeleton={<SkeletonList count={3} />}
          empty={<EmptyState kitIcon="archive" title={words.emptyTitle} body={words.emptyBody} />}
        />
      )}
      {rows.length > 0 ? <Note kitIcon="info" text={words.note} /> : null}
    </GroupFrame>
  );
}
