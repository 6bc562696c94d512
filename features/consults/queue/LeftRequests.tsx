/*
 * Shows members who asked for a chat while nobody was there, and lets the team answer each one. A
 * reply first marks the request as answered on the server, then opens a chat with the member, and
 * only then takes the row out of the cached list. If the second step fails, the row stays and can
 * be tapped again. Reading the list is paused meanwhile, because the server has already dropped
 * that request.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { LeftRequest } from '@/contract/consults';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { useMay } from '@/core/communities/useMay';
import { shortDate, timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { Section } from '../pieces/Section';

const REQUESTS = '/v1/communities/{communityId}/consult/requests';

/**
 * The type of the rows travels with the key, so the cache update below knows what it filters.
 */
const requestsKey = (communityId: string) =>
  typedKey<LeftRequest[]>('communities', communityId, 'consult', 'requests');

/** Marks a request as answered and goes to the chat with its member. */
function useReply(communityId: string) {
  const client = useQueryClient();
  const message = useMessageMember(communityId);
  // Its row stays until its chat has opened: then nobody is forgotten whom nobody wrote to.
  const [answered, setAnswered] = useState<readonly string[]>([]);
  // One mutation serves all rows, so its state tells of the latest reply; the rows compare ids to
  // find out whether it is theirs.
  const reply = useMutation({
    async mutationFn({ id, membershipId }: { id: string; membershipId: string }) {
      // On a second try after the chat failed to open, the request is already marked, so that step
      // is skipped and only the chat is tried again.
      if (!answered.includes(id)) {
        const path = { communityId, requestId: id };
        await answerOf(api.POST(`${REQUESTS}/{requestId}/answered`, { params: { path } }));
        // Noted between the two steps on purpose: after them, a failed chat would leave no trace
        // that the first had worked.
        setAnswered((ids) => [...ids, id]);
      }
      await message.mutateAsync(membershipId);
    },
    // Runs once both steps are through. With no cached list there is nothing to filter, and it
    // stays undefined.
    onSuccess: (_, { id }) =>
      client.setQueryData(requestsKey(communityId), (rows) => rows?.filter((row) => row.id !== id)),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // An error holds the list just as a running reply does, for it may mean that a request is marked
  // but its member has not been written to.
  return { reply, isHeld: reply.isPending || reply.isError };
}

/** Members who found nobody there, for those who may write to them. */
export function LeftRequests({ communityId }: { communityId: string }) {
  // The check stands outside the component that holds the query, so without this right the
  // requests are not even asked for.
  return useMay(communityId)('inbox.manage') ? <Requests communityId={communityId} /> : null;
}

function Requests({ communityId }: { communityId: string }) {
  const {
    nicheA: { consultManage },
    convConsult,
  } = useStrings();
  const words = consultManage;
  // Reduced to the calendar day on this device, to be compared with the day of each request.
  const now = new Date(useNow()).toDateString();
  const { reply, isHeld } = useReply(communityId);
  const requests = useQuery({
    queryKey: requestsKey(communityId),
    queryFn: async () => (await answerOf(api.GET(REQUESTS, { params: { path: { communityId } } }))).requests,
    // A fresh list no longer knows the request whose chat has not opened yet.
    enabled: !isHeld,
  });
  // Only a loaded, empty list hides the section. While data is missing the length is undefined, so
  // the heading stays, with the loading or error state under it.
  if (requests.data?.length === 0) return null;
  return (
    <Section text={convConsult.chat.leftRequests} count={requests.data?.length}>
      {requests.data ? (
        <Card kind="list" divided>
          {requests.data.map(({ id, createdAt, member }) => {
            // The initial for the photo is taken by spreading this name, which splits by whole
            // characters; plain indexing could cut an emoji in half.
            const name = member.name ?? member.alias;
            // Without a membership there is nobody to open a chat with, so the row has no button.
            const { membershipId } = member;
            // Compares calendar days, not 24 hours: at 00:10 a request from 23:50 is already given
            // with its date.
            const isToday = new Date(createdAt).toDateString() === now;
            return (
              <Row
                key={id}
                wrap
                leading={
                  <PersonPhoto
                    name={name}
                    letters={[...name][0]?.toUpperCase()}
                    uri={publicAssetUrl(member.avatarKey)}
                    size={44}
                  />
                }
                title={name}
                meta={
                  isToday
                    ? words.leftLine(timeOf(createdAt))
                    : words.leftLineDay(shortDate(createdAt), timeOf(createdAt))
                }
                right={
                  membershipId ? (
                    <Button
                      variant="mini"
                      title={words.reply}
                      loading={reply.isPending && reply.variables.id === id}
                      onPress={() => reply.mutate({ id, membershipId })}
                    />
                  ) : undefined
                }
              />
            );
          })}
        </Card>
      ) : (
        <ListState query={requests} tight />
      )}
    </Section>
  );
}
