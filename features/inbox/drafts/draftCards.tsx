/*
 * Draws the cards around an AI reply: one while it is being written, one with the finished draft,
 * and one for an answer that was sent automatically. The first two are built on FlatCard, the
 * third on AiStateCard. None keeps state; each press goes back to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AiReplyDraft, AutoSentTopic } from '@/contract/replyDrafts';
import { useStrings } from '@/core/locale/useStrings';
import { AiStateCard } from '@/features/posts/ai/AiStateCard';
import { Button } from '@/kit/buttons/Button';
import { InCardContext } from '@/kit/contexts';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { Press } from '@/kit/press/Press';
import { Line } from '@/kit/states/Skeleton';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

const mini = { variant: 'mini', full: false } as const;

/**
 * Three grey lines of falling width stand in for the text to come, and aria-busy marks them as
 * loading. Stop only calls back, so ending the draft is up to the caller.
 */
export function DraftingCard({ onStop }: { onStop: () => void }) {
  const { aiReply } = useStrings();
  return (
    <FlatCard title={aiReply.drafting} end={<Button {...mini} title={aiReply.stop} onPress={onStop} />}>
      <Text variant="m">{aiReply.reading}</Text>
      <View aria-busy style={styles.chips}>
        <Line width="100%" height={12} />
        <Line width="92%" height={12} />
        <Line width="48%" height={12} />
      </View>
    </FlatCard>
  );
}

interface DraftCardProps {
  draft: AiReplyDraft;
  /**
   * Changes the tag and the closing line, and outranks added when both apply.
   */
  isBrand: boolean;
  onUse: () => void;
  onAgain: () => void;
  onTone: () => void;
  onClose: () => void;
}

/**
 * Shows the draft as plain text that can't be edited here; onUse tells the caller to take it over.
 * The text is a polite live region, so a screen reader reads out a new version without cutting off
 * what it is saying.
 */
export function DraftCard({
  draft: { text, question, added },
  isBrand,
  onUse,
  onAgain,
  onTone,
  onClose,
}: DraftCardProps) {
  const { aiReply } = useStrings();
  // The brand tag comes first, then the finance tag if something was added, otherwise null. A
  // brand draft with two additions shows the brand tag, though its additions are still listed
  // below the text.
  const rules = isBrand ? aiReply.tagBrand : added.length ? aiReply.tagFinance : null;
  // With no rule to name, the tag falls back to the voice label in the soft tone instead of gold.
  const end = (
    <>
      <Tag tone={rules ? 'gold' : 'soft'} label={rules ?? aiReply.tagVoice} style={styles.tag} />
      <CloseDisc label={aiReply.closeDraft} onPress={onClose} />
    </>
  );
  return (
    <FlatCard title={aiReply.cardTitle} end={end}>
      {question ? (
        <Text variant="m" numberOfLines={2}>
          {aiReply.asking(question)}
        </Text>
      ) : null}
      <Text variant="body" aria-live="polite">
        {text}
      </Text>
      {added.length ? <Text variant="m">{[aiReply.added, ...added].join(' ')}</Text> : null}
      <View style={styles.wrap}>
        <Button {...mini} miniTone="p" kitIcon="check" title={aiReply.useThis} onPress={onUse} />
        <Button {...mini} kitIcon="refresh" title={aiReply.tryAgain} onPress={onAgain} />
        <Button {...mini} kitIcon="sliders" title={aiReply.tone} onPress={onTone} />
      </View>
      <Text variant="m">{isBrand ? aiReply.brandNote : aiReply.byAi}</Text>
    </FlatCard>
  );
}

interface AutoSentCheckProps {
  /**
   * Left out, the card uses its general wording in place of the one for the topic.
   */
  topic?: AutoSentTopic;
  onAgain: () => void;
  onTurnOff: () => void;
}

/**
 * Offers to answer again or to turn automatic answers off, and leaves both to the caller.
 */
export function AutoSentCheck({ topic, onAgain, onTurnOff }: AutoSentCheckProps) {
  const { aiReply } = useStrings();
  return (
    <AiStateCard
      icon="zap"
      tone="gold"
      title={aiReply.checkTitle}
      body={topic ? aiReply.checkBodyTopic[topic] : aiReply.checkBody}
    >
      <Button {...mini} miniTone="p" title={aiReply.answerAgain} onPress={onAgain} />
      <Button {...mini} title={aiReply.turnOff} onPress={onTurnOff} />
    </AiStateCard>
  );
}

/**
 * The icon has no words, so the label is given to screen readers. The disc is 32 wide, and a
 * hitSlop of 8 on each side asks for a touch area of 48.
 */
function CloseDisc({ label, onPress }: { label: string; onPress: () => void }) {
  const { c } = useTheme();
  return (
    <Press
      role="button"
      aria-label={label}
      hitSlop={8}
      onPress={onPress}
      style={[styles.disc, { backgroundColor: c.inset }]}
    >
      <KitIcon name="x" size={16} color={c.ink2} />
    </Press>
  );
}

/**
 * The shared frame of the draft cards, with a sparkle, a title and whatever the caller puts at the
 * end of the head. The title takes the free width and may shrink, which keeps the end at the right
 * edge. InCardContext tells the kit parts inside that they stand in a card.
 */
function FlatCard({ title, end, children }: { title: string; end: ReactNode; children: ReactNode }) {
  const { c } = useTheme();
  return (
    <InCardContext value>
      <View style={[styles.card, { backgroundColor: c.sheet, borderColor: c.line }]}>
        <View style={styles.head}>
          <KitIcon name="sparkle" size={18} color={c.primary} />
          <Text style={[typeStyle('row'), styles.title, { color: c.ink }]}>{title}</Text>
          {end}
        </View>
        {children}
      </View>
    </InCardContext>
  );
}

const styles = StyleSheet.create({
  chips: { gap: 8 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: { gap: 8, padding: 14, borderRadius: 20, borderCurve: 'continuous', borderWidth: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, minWidth: 0 },
  tag: { alignSelf: 'center' },
  disc: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
