import { useInfiniteQuery } from '@tanstack/react-query';

import type { Restriction } from '@/contract/members';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { membersQuery } from '@/core/queries/members';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { NextPageFoot } from '@/kit/states/NextPageFoot';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { GroupToolProps } from '../useGroupTool';

interface RestrictedListProps extends GroupToolProps {
  kind: Restriction;
  onLift: (membershipId: string, name: string) => void;
}

/** Who is muted, or who was removed. */
export function RestrictedList({ communityId, groupId, kind, onLift }: RestrictedListProps) {
  const { community, common } = useStrings();
  const words = community.groupPage;
  const query = useInfiniteQuery({ ...membersQuery(communityId, groupId, kind), refetchOnMount: 'always' });
  const members = query.data?.pages.flatMap((page) => page.members) ?? [];
  const muted = kind === 'muted';
  if (members.length === 0)
    return (
      <ListState
        bare
        query={query}
        empty={
          <EmptyState bare kitIcon="shield" title={words[`${kind}Empty`]} body={words[`${kind}EmptyBody`]} />
        }
      />
    );
  return (
    <>
      <Card kind="list" divided>
        {members.map(({ membershipId, displayName, alias, avatarKey, mutedUntil }) => {
          const name = displayName || alias;
          return (
            <Row
              key={membershipId}
              leading={<PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} />}
              title={name}
              meta={muted && mutedUntil ? words.mutedUntil(shortDate(mutedUntil)) : words.removedMeta}
              right={
                muted && (
                  <Button variant="mini" title={words.letPost} onPress={() => onLift(membershipId, name)} />
                )
              }
            />
          );
        })}
      </Card>
      {query.hasNextPage && !query.isFetchingNextPage && !query.isFetchNextPageError ? (
        <Button variant="quiet" title={common.more} onPress={() => void query.fetchNextPage()} />
      ) : (
        <NextPageFoot query={query} />
      )}
    </>
  );
}
