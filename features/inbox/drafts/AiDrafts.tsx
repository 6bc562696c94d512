/*
 * Shows one waiting conversation at a time with its reply editor, and below it the rest of the
 * queue, the queues of other communities and the auto-send switch. The waiting query feeds
 * withBegun, and the list that comes back decides the current entry, its position, the oldest wait
 * and who is up next. Edits live in a store outside the component, keyed by thread id, so unsent
 * text isn't tied to the entry on screen. One mutation serves the whole page, so while a send is
 * pending the send button is disabled for whichever entry is open.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { InboxThreadItem } from '@/contract/directMessage';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { memberNameOf } from '@/core/queries/inbox';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useSplit } from '@/shell/frame/SplitPane';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { toHref } from '@/shell/toHref';

import { AutoSendSwitch } from './AutoSendSwitch';
import { OtherQueues } from './OtherQueues';
import { PersonLine, useAgo } from './PersonLine';
import { queueDraftQuery, useQueueSend, waitingQuery, withBegun } from './queue';
import { QueueReply } from './QueueReply';
import { useEditedDrafts } from './useEditedDrafts';

/**
 * Both the first length of the up-next list and the step by which the more button lengthens it, so
 * 120 others show as 50, then 100, then all.
 */
const AT_ONCE = 50;

export function AiDrafts() {
  return <AiDraftsView communityId={useCommunityParams().id} embedded={useSplit()} />;
}

/** The members who wait for an answer, one after the other, each with a draft. */
function AiDraftsView({ communityId, embedded }: { communityId: string; embedded: boolean }) {
  const client = useQueryClient();
  const router = useRouter();
  const { aiA0, aiReply, common } = useStrings();
  const ago = useAgo();
  const query = useQuery(waitingQuery(communityId));
  // The onError given with each send chooses the same entry again, because the page may have moved
  // on to another member while the request was under way.
  const send = useQueueSend(communityId);
  const edits = useEditedDrafts(({ byThread }) => byThread);
  // Holds the whole entry and not just its id, since withBegun takes the item itself next to the
  // list.
  const [chosen, choose] = useState<InboxThreadItem | null>(null);
  const [shown, setShown] = useState(AT_ONCE);

  // A saved list may hold members who have their answer, and drafts for them would use up credits.
  const listed = query.isFetchedAfterMount || query.isError ? query.data : undefined;
  // True only while the reply in flight belongs to the chosen entry. A send for some other thread
  // leaves the choice alone.
  const isLeaving = send.isPending && send.variables.threadId === chosen?.id;
  // Stays undefined until there is a list to show, which ListState further down gets as missing
  // data. An empty array is different: it has no current entry, and ListState gets it as an empty
  // list.
  const waiting = listed && withBegun(listed, isLeaving ? null : chosen, edits);
  // Taken as the longest wait because it stands first, so the header depends on the order of the
  // list.
  const oldest = waiting?.[0];
  // Matches by id because a refetch can bring a new object for the same thread. With B chosen in
  // A, B, C the result is B; once the list is A, C nothing matches and A opens.
  const current = waiting?.find(({ id }) => id === chosen?.id) ?? oldest;
  // Setting state during render makes React run this component again before it shows anything. The
  // comparison by identity ends that: as soon as the state holds the very object found in the
  // list, nothing more is set.
  if (current && current !== chosen) choose(current);
  const others = waiting?.filter((entry) => entry !== current) ?? [];
  // Looks into the query cache without subscribing or fetching, so marking a row never asks for a
  // draft. An edit with empty text doesn't count, and the cache is then asked instead.
  const hasDraft = (entry: InboxThreadItem) =>
    Boolean(edits[entry.id]?.text || client.getQueryData(queueDraftQuery(entry).queryKey));

  // QueueReply is keyed by thread id, so going to another member mounts a fresh one and no local
  // state carries over.
  const body = (
    <View style={styles.blocks}>
      <Text variant="purpose">{aiReply.queuePurpose}</Text>
      {waiting && current && oldest ? (
        <>
          <View style={styles.ends}>
            <Text variant="m">
              <Text variant="h">{aiReply.nOf(waiting.indexOf(current) + 1, waiting.length)}</Text>
              {aiReply.waiting}
            </Text>
            <Text variant="m">{aiReply.oldest(ago(oldest))}</Text>
          </View>
          <QueueReply
            key={current.id}
            entry={current}
            isSending={send.isPending}
            onSend={({ text, model }) =>
              send.mutate(
                {
                  threadId: current.id,
                  lastMessageAt: current.lastMessageAt,
                  body: text,
                  model,
                  first: firstName(memberNameOf(current)),
                },
                { onError: () => choose(current) },
              )
            }
          />
        </>
      ) : (
        <ListState
          query={{ data: waiting, error: query.error, refetch: query.refetch }}
          empty={
            <EmptyState
              kitIcon="sparkle"
              title={aiReply.emptyTitle}
              body={aiReply.emptyBody}
              action={aiReply.openChats}
              onAction={() => goToTab(PLACE_HREF.messages)}
            />
          }
        />
      )}
      {others.length ? (
        <>
          <SectionLabel first parentGap={12} text={aiReply.upNext(String(others.length))} />
          <Card>
            {others.slice(0, shown).map((entry) => (
              <Press
                key={entry.id}
                role="button"
                feel="wide"
                style={styles.next}
                onPress={() => choose(entry)}
              >
                <PersonLine short entry={entry}>
                  {hasDraft(entry) ? <Tag tone="soft" label={aiReply.draftReady} /> : null}
                </PersonLine>
              </Press>
            ))}
          </Card>
          {others.length > shown ? (
            <Button variant="quiet" title={common.more} onPress={() => setShown(shown + AT_ONCE)} />
          ) : null}
        </>
      ) : null}
      <OtherQueues communityId={communityId} />
      <AutoSendSwitch communityId={communityId} />
      <Card kind="list">
        <Row
          chevron
          title={aiA0.states.clipsUsed}
          meta={aiA0.reads.title}
          onPress={() => router.push(toHref(`/(app)/community/${communityId}/ai`))}
        />
      </Card>
    </View>
  );
  // Inside a split pane the body gets a plain Screen; on its own it gets the titled ManagePage.
  if (embedded) return <Screen>{body}</Screen>;
  return (
    <ManagePage title={aiReply.queueTitle} communityId={communityId}>
      {body}
    </ManagePage>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 12, paddingTop: 12 },
  ends: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
  next: { paddingVertical: 2 },
});
