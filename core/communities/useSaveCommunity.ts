import { type QueryClient, useQueryClient } from '@tanstack/react-query';

import type { Community, CommunityChange } from '@/contract/community';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { findItem, patchItem } from '@/core/cache/listEdits';
import { sameAccount } from '@/core/cache/sessionOwner';
import { typedKey } from '@/core/cache/typedKey';
import { communityKey, myCommunitiesKey } from '@/core/queries/keys';
import { communityQuietHoursKey } from '@/core/queries/quietHours';
import { useMutation } from '@/core/writes/useMutation';

type Fields = Partial<Community>;

/** Those of the fields that are among the record's own, as it holds them. */
const partOf = <Row extends object>(row: Row, fields: Fields) =>
  Object.fromEntries(Object.entries(row).filter(([name]) => name in fields));

/** Writes into the record, its quiet hours and its row of my communities, which knows fewer fields. */
function write(client: QueryClient, communityId: string, fields: Fields) {
  const key = communityKey(communityId);
  const record = client.getQueryData(key);
  if (record) client.setQueryData(key, { ...record, ...fields });
  const { quietHours } = fields;
  if (quietHours !== undefined)
    client.setQueryData(communityQuietHoursKey(communityId), (read) =>
      read === undefined ? undefined : quietHours,
    );
  patchItem<Community>(client, myCommunitiesKey, communityId, (row) => ({
    ...row,
    ...Object.fromEntries(Object.entries(fields).filter(([name]) => name in row)),
  }));
}

/**
 * Changes a community's record, at once on screen. `communityKey` begins every key of the community, so only these
 * places are put back when it fails, not all that lies below it.
 */
export function useSaveCommunity(communityId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (change: CommunityChange) =>
      answerOf(
        api.PATCH('/v1/communities/{communityId}', { params: { path: { communityId } }, body: change }),
      ),
    async onMutate(change) {
      const isSamePerson = sameAccount();
      await client.cancelQueries({ queryKey: communityKey(communityId), exact: true });
      await client.cancelQueries({ queryKey: myCommunitiesKey, exact: true });
      await client.cancelQueries({ queryKey: communityQuietHoursKey(communityId) });
      const quietHours = client.getQueryData(communityQuietHoursKey(communityId));
      const known =
        client.getQueryData(communityKey(communityId)) ??
        findItem<Community>(client, myCommunitiesKey, communityId) ??
        {};
      const before = partOf(quietHours === undefined ? known : { ...known, quietHours }, change);
      write(client, communityId, change);
      return { before, isSamePerson };
    },
    onError(_error, _change, started) {
      if (started?.isSamePerson()) write(client, communityId, started.before);
    },
    onSuccess(answer, _change, started) {
      if (!started?.isSamePerson()) return;
      write(client, communityId, answer);
      void client.invalidateQueries({ queryKey: typedKey('communities', communityId, 'audit') });
      void client.invalidateQueries({ queryKey: typedKey('public-community') });
    },
  });
}
