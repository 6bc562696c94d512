/*
 * The words that head a card: a small line in capitals, a title and a quieter line below. HubHead
 * stacks the three, and each part can also be used alone. Missing or empty texts leave no gap,
 * since their parts render nothing.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useHubCompact } from '../../frame/hubVariant';
import { useV8Ink } from '../useV8Ink';
import { V8 } from '../V8';

type Words = string | null | undefined;

export function HubKicker({ parts }: { parts: readonly Words[] }) {
  const { tintInk } = useChatColours();
  // Empty parts go before the joining, so no stray dot remains: 'Live', null and 'Today' give
  // 'LIVE · TODAY'.
  const text = parts.filter(Boolean).join(' · ');
  if (!text) return null;
  return (
    <ScaledText numberOfLines={1} style={[V8.kick, { color: tintInk }]}>
      {text.toUpperCase()}
    </ScaledText>
  );
}

export function HubTitle({ text, big = false }: { text: string; big?: boolean }) {
  const { c } = useTheme();
  const compact = useHubCompact();
  // The big look wins over the compact one, so a big title is the same in a chat.
  const look = big ? typeStyle('title') : compact ? V8.titleChat : V8.title;
  return <ScaledText style={[look, { color: c.ink }]}>{text}</ScaledText>;
}

export function HubMeta({ text, lines = 2 }: { text?: Words; lines?: number }) {
  const { meta } = useV8Ink();
  if (!text) return null;
  return (
    <ScaledText numberOfLines={lines} style={[V8.meta, styles.meta, { color: meta }]}>
      {text}
    </ScaledText>
  );
}

interface HubHeadProps {
  /**
   * A lone string is wrapped in a list before it reaches HubKicker, which filters and joins.
   */
  kicker: string | readonly Words[];
  title?: Words;
  line?: Words;
  /**
   * Left out, it arrives as undefined and HubMeta's own default of 2 applies.
   */
  lines?: number;
}

export const HubHead = ({ kicker, title, line, lines }: HubHeadProps) => (
  <View style={styles.head}>
    <HubKicker parts={typeof kicker === 'string' ? [kicker] : kicker} />
    {title ? <HubTitle text={title} /> : null}
    <HubMeta text={line} lines={lines} />
  </View>
);

const styles = StyleSheet.create({ head: { gap: 3, flexShrink: 1 }, meta: { flexShrink: 1 } });
