/*
 * Shows what a member asked and an editable answer, which starts as an AI draft when the AI flags
 * allow it. The text on screen comes from the stored edit first, then from the draft query, then
 * is empty; any edit, even an empty one, turns the query off. A realtime channel rereads the
 * thread, so new questions and a colleague's answer appear while the reply is being written.
 * Sending is left to the parent through onSend, and NoDraft explains why a draft could not be had.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { InboxThreadItem } from '@/contract/directMessage';
import { useErrorText } from '@/core/api/useErrorText';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { disclaimerQuery } from '@/core/queries/compliance';
import { inboxThreadKey } from '@/core/queries/keys';
import { channels } from '@/core/realtime/channels';
import { readAgain } from '@/core/realtime/dmRecords';
import { useChannel } from '@/core/realtime/useChannel';
import { AiFailCard } from '@/features/posts/ai/AiFailCard';
import { AiLimitCard } from '@/features/posts/ai/AiLimitCard';
import { AiProSheet } from '@/features/posts/ai/AiProSheet';
import { useAiFlags } from '@/features/posts/ai/useMyAi';
import { inboxThreadQuery } from '@/core/queries/directChats';
import { PostAsSent } from '@/features/posts/card/PostAsSent';
import { useTextDraft } from '@/features/posts/writing/useTextDraft';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { FieldInput } from '@/kit/fields/FieldInput';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { threadHref } from '../inboxHrefs';
import { hasBlank, troubleOf } from './draftCalls';
import { DraftingCard } from './draftCards';
import { PersonLine } from './PersonLine';
import { queueDraftQuery, unanswered } from './queue';
import { type DraftEdit, editedKey, useEditedDrafts } from './useEditedDrafts';

/**
 * Passed to the field as its maxLength, so it limits what is typed.
 */
const REPLY_MAX = 1500;

interface QueueReplyProps {
  entry: InboxThreadItem;
  isSending: boolean;
  /**
   * Gets the trimmed text, together with the model if the text began as an AI draft.
   */
  onSend: (reply: DraftEdit) => void;
}

/** One member's question, and the answer to read, change and send. */
export function QueueReply({ entry, isSending, onSend }: QueueReplyProps) {
  const { communityId, id } = entry;
  const router = useRouter();
  const { c } = useTheme();
  const { aiReply, inbox } = useStrings();
  // Selects this thread's edit alone, so typing in another thread doesn't render this card again.
  // No edit means the reply is untouched, while an edit with empty text means it was stopped or
  // cleared.
  const edit = useEditedDrafts(({ byThread }) => byThread[id]);
  const setEdit = useEditedDrafts((store) => store.set);
  // Hands the edit over as JSON under a key made from the entry, with an empty string standing for
  // no edit. A kept text that comes back is parsed and put in the store, where it takes precedence
  // over a draft.
  useTextDraft(editedKey(entry), edit ? JSON.stringify(edit) : '', (kept) =>
    setEdit(id, JSON.parse(kept) as DraftEdit),
  );
  const { loaded, enabled } = useAiFlags();
  // Runs only while there is no edit, so typing or pressing stop keeps the card from asking for
  // another draft.
  const draft = useQuery({ ...queueDraftQuery(entry), enabled: enabled && !edit });
  const client = useQueryClient();
  // The member may add something meanwhile, and a colleague answer them.
  useChannel(channels.dm(id), ({ type }) => {
    // Typing signals change no message, and rereading the thread for each of them would be wasted
    // requests.
    if (type !== 'dm.typing') readAgain(client, inboxThreadKey(communityId, id));
  });
  const thread = useQuery(inboxThreadQuery(communityId, id)).data;
  const asked = unanswered(thread);
  // Takes the first message that isn't deleted, which is the newest only because the thread lists
  // its messages newest first.
  const newest = thread?.messages.find(({ deleted }) => !deleted);
  // Counts as an answer only if it came from the creator's side and no question is still open. If
  // the member wrote again after it, the note disappears.
  const answer = newest?.fromMe && !asked.length ? newest : undefined;
  const footLine = useQuery(disclaimerQuery(communityId)).data?.text;
  const community = useMine(communityId);

  // An edit of { text: '' } wins over a finished draft, because ?? passes over only null and
  // undefined. A field emptied by hand therefore stays empty.
  const { text, model } = edit ?? draft.data ?? { text: '', model: undefined };
  // Only text that came from a model is searched for the blank, so three underscores typed into a
  // reply of one's own raise no note. The same note goes to the send button as whyNot.
  const toFillIn = model && hasBlank(text) ? aiReply.brandNote : null;
  // A query that is switched off and has no data is still pending, so isPending alone would show
  // the drafting card forever where AI is off. Until the flags have loaded the card shows anyway,
  // which avoids a flash of the empty field.
  const isDrafting = !edit && draft.isPending && (enabled || !loaded);
  // Stop stores an empty edit, which disables the query and swaps the drafting card for the field.
  // The button for drafting with AI stores null and so lets the query run again. Changed text
  // keeps its model until only blanks remain; then the model is dropped, and what is typed next
  // counts as the writer's own.
  return (
    <Card>
      <PersonLine entry={entry} />
      <View style={[styles.question, { backgroundColor: c.inset }]}>
        {asked.length ? (
          asked.map((message) => (
            <PostAsSent key={message.id} post={{ ...message, title: null }}>
              {message.body ? <Text variant="body">{message.body}</Text> : null}
            </PostAsSent>
          ))
        ) : (
          <Text variant="body">{entry.lastMessage?.body ?? inbox.attachment}</Text>
        )}
      </View>
      {answer ? (
        <Note
          kitIcon="check"
          tone="mint"
          title={thread?.writers?.[answer.senderAccountId]}
          text={answer.body ?? inbox.attachment}
        />
      ) : null}
      {isDrafting ? (
        <DraftingCard onStop={() => setEdit(id, { text: '' })} />
      ) : (
        <>
          {draft.error ? (
            <NoDraft {...{ communityId }} error={draft.error} onRetry={() => void draft.refetch()} />
          ) : null}
          <View style={styles.ends}>
            <Text variant="label">{aiReply.yourReply}</Text>
            {model ? (
              <Tag tone="soft" icon="sparkle" label={aiReply.draftLine} />
            ) : enabled && edit?.text === '' && !draft.error ? (
              <Button
                variant="mini"
                full={false}
                kitIcon="sparkle"
                title={aiReply.draftWithAi}
                onPress={() => setEdit(id, null)}
              />
            ) : null}
          </View>
          <FieldInput
            multiline
            grow
            aria-label={aiReply.yourReply}
            maxLength={REPLY_MAX}
            value={text}
            onChangeText={(changed) =>
              setEdit(id, { text: changed, model: changed.trim() ? model : undefined })
            }
          />
          {toFillIn ? <Text variant="m">{toFillIn}</Text> : null}
          {model ? <Text variant="m">{aiReply.startedFrom(text.length)}</Text> : null}
          {footLine && community ? (
            <Text variant="m">{aiReply.footerNote(footLine, community.name)}</Text>
          ) : null}
        </>
      )}
      <ButtonRow>
        <Button
          variant="secondary"
          title={inbox.openThread}
          onPress={() => router.push(threadHref(communityId, id))}
        />
        <Button
          kitIcon="send"
          title={inbox.sendReply}
          disabled={isSending || !text.trim()}
          whyNot={toFillIn}
          onPress={() => onSend({ text: text.trim(), model })}
        />
      </ButtonRow>
    </Card>
  );
}

/**
 * Turns the failure of a draft into the card that fits it. The editor below stays usable, so a
 * reply can still be written by hand.
 */
function NoDraft({
  communityId,
  error,
  onRetry,
}: {
  communityId: string;
  error: Error;
  onRetry: () => void;
}) {
  const { aiA0, aiReply } = useStrings();
  const say = useErrorText();
  const [isProOpen, setProOpen] = useState(false);
  const trouble = troubleOf(error);
  if (trouble.kind === 'limit') return <AiLimitCard {...trouble.limit} communityId={communityId} />;
  // Only an unrecognised error is put into words by useErrorText; the known failure has its own
  // sentence. Past this point the Pro plan is the one case left.
  if (trouble.kind !== 'pro')
    return <AiFailCard body={trouble.kind === 'other' ? say(error) : aiReply.failed} onRetry={onRetry} />;
  return (
    <>
      <Note
        tone="gold"
        kitIcon="sparkle"
        text={say(error)}
        action={
          <Button variant="mini" full={false} title={aiA0.states.seePro} onPress={() => setProOpen(true)} />
        }
      />
      <AiProSheet open={isProOpen} onClose={() => setProOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  question: { gap: 4, paddingHorizontal: 14, paddingVertical: 10, borderRadius: 16 },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
});
