import { useState } from 'react';
import { StyleSheet, View, ScrollView } from 'react-native';

import type { DmMessage, InboxThreadDetail } from '@/contract/directMessage';
import { lazyPart } from '@/core/boot/lazyPart';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useAhead } from '@/core/launch/useAhead';
import { useStrings } from '@/core/locale/useStrings';
import { useAiFlags } from '@/features/posts/ai/useMyAi';
import { showToast } from '@/kit/dialogs/showToast';
import { useLowWindow } from '@/kit/layout/windowKind';
import { EventPill } from '@/kit/marks/EventPill';
import { Text } from '@/kit/text/Text';

import { topicOf, useSetAutoSend } from '../drafts/autoSend';
import { DraftChips } from '../drafts/DraftChips';
import type { Reply } from './useReply';

interface ReplyAidsProps {
  communityId: string;
  thread: InboxThreadDetail;
  first: string;
  reply: Reply;
  quick: string[];
  onSaved: () => void;
}

const loadSheets = () => import('./aiSheets');
const loadCards = () => import('./aidCards');
const AiFailCard = lazyPart(async () => (await loadCards()).AiFailCard);
const AiLimitCard = lazyPart(async () => (await loadCards()).AiLimitCard);
/** As high as the card, which would push the messages up. */
const CheckComing = () => <View style={styles.check} />;
const AutoSentCheck = lazyPart(async () => (await loadCards()).AutoSentCheck, CheckComing);
const DraftCard = lazyPart(async () => (await loadCards()).DraftCard);
const DraftingCard = lazyPart(async () => (await loadCards()).DraftingCard);

/** Above the composer: help with the reply, one thing at a time. */
export function ReplyAids(props: ReplyAidsProps) {
  useAhead(loadCards);
  const { ai } = props.reply;
  const [isToneOpen, setToneOpen] = useState(false);
  const low = useLowWindow();
  const sheets = useLoadedPart(ai.isDrafting || Boolean(ai.draft) || ai.isProOpen, loadSheets);
  return (
    <>
      <ScrollView style={[styles.aid, low && styles.low]} keyboardShouldPersistTaps="handled">
        <Aid {...props} onTone={() => setToneOpen(true)} />
      </ScrollView>
      {sheets && isToneOpen ? (
        <sheets.ToneSheet
          memberFirst={props.first}
          tone={ai.tone ?? 'like_me'}
          language={ai.language ?? 'same'}
          onTone={ai.setTone}
          onLanguage={ai.setLanguage}
          onWrite={() => ai.ask(true)}
          onClose={() => setToneOpen(false)}
        />
      ) : null}
      {sheets ? (
        <sheets.AiProSheet open={ai.isProOpen} communityId={props.communityId} onClose={ai.closePro} />
      ) : null}
    </>
  );
}

function Aid({
  communityId,
  thread,
  reply,
  quick,
  onSaved,
  onTone,
}: ReplyAidsProps & { onTone: () => void }) {
  const { aids } = useStrings().inbox;
  const { enabled } = useAiFlags();
  const { ai, sentWords } = reply;
  const { draft, trouble } = ai;
  const [checkedId, setCheckedId] = useState<string | null>(null);
  const newest = thread.messages[0];

  if (sentWords)
    return (
      <View aria-live="polite" style={styles.pill}>
        <EventPill text={sentWords} />
      </View>
    );
  if (reply.draftIs === 'leaving') return null;
  if (reply.draftIs === 'used')
    return (
      <View style={styles.pill}>
        <EventPill icon="sparkle" text={aids.checkPill} />
        <Text variant="m">{aids.assistedOnlyYou}</Text>
      </View>
    );
  if (ai.isDrafting) return <DraftingCard onStop={ai.stop} />;
  if (trouble?.kind === 'limit') return <AiLimitCard {...trouble.limit} {...{ communityId, onSaved }} />;
  if (trouble?.kind === 'failed')
    return <AiFailCard body={aids.failed} onRetry={() => ai.ask()} onSaved={onSaved} />;
  if (draft)
    return (
      <DraftCard
        {...{ draft, onTone }}
        isBrand={Boolean(thread.brandEnquiry)}
        onUse={() => reply.takeDraft(draft.text)}
        onAgain={() => ai.ask(true)}
        onClose={ai.drop}
      />
    );
  if (!newest || !reply.isBlank) return null;
  if (newest.autoSent && !newest.deleted && newest.id !== checkedId)
    return <CheckAutoSent {...{ communityId, newest, reply }} onDone={() => setCheckedId(newest.id)} />;
  if (newest.fromMe && !newest.autoSent && !newest.autoReply) return null;
  return <DraftChips ai={enabled} {...{ quick, onSaved }} onQuick={reply.fill} onDraft={() => ai.ask()} />;
}

interface CheckAutoSentProps extends Pick<ReplyAidsProps, 'communityId' | 'reply'> {
  newest: DmMessage;
  onDone: () => void;
}

function CheckAutoSent({ communityId, newest, reply, onDone }: CheckAutoSentProps) {
  const { inbox } = useStrings();
  const { mutate } = useSetAutoSend(communityId);
  const turnedOff = () => {
    showToast(inbox.autoSendOff);
    onDone();
  };
  return (
    <AutoSentCheck
      topic={topicOf(newest)}
      onAgain={() => {
        onDone();
        reply.fill('');
      }}
      onTurnOff={() =>
        mutate(false, { onSuccess: turnedOff, onError: (error) => showToast(error, { tone: 'failed' }) })
      }
    />
  );
}

const styles = StyleSheet.create({
  aid: { flexGrow: 0, maxHeight: 340 },
  /** The message that is answered stays in sight, and the field for it. */
  low: { maxHeight: 120 },
  check: { height: 155 },
  pill: { alignItems: 'center', gap: 4, paddingTop: 1 },
});
