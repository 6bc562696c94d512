/*
 * Draws the head of a prompt pack's page: an art card with the name, the price and a few facts,
 * followed by a sample prompt if the pack has one. Prices arrive as finished text and the
 * reduction as a number, so nothing is calculated here. The facts are gathered first and the empty
 * ones dropped when they are drawn.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProductPack } from '@/contract/market';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { ArtCard, InfoLines } from '@/kit/cards/ArtCard';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { ART_GRADIENTS } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

import { PromptCard } from './PromptCard';
import { testedDay } from './testedDay';

interface PackTopProps {
  name: string;
  price: string;
  /**
   * The former price as text, or null when there is none to strike through. It does not depend on
   * the reduction: each is shown or left out by its own check.
   */
  was: string | null;
  /** Per cent. */
  off: number;
  pack: ProductPack;
  photos?: ReactNode;
}

/** The top of the page of a pack of prompts. */
export function PackTop({ name, price, was, off, pack, photos }: PackTopProps) {
  const { c } = useTheme();
  const locale = useLocale();
  const {
    nicheB,
    community: { shop },
  } = useStrings();
  const { packTop } = nicheB;
  // An empty value marks a line to leave out: no tools join to '', and a pack without a test day
  // gets '' as well. The prompt count is turned into text first, so a 0 becomes '0' and keeps its
  // line.
  const lines = [
    { label: packTop.prompts, value: String(pack.promptCount) },
    { label: packTop.worksWith, value: pack.tools.join(', ') },
    { label: packTop.tested, value: pack.testedOn ? testedDay(pack.testedOn, locale) : '' },
  ];
  return (
    <View style={styles.blocks}>
      <ArtCard icon="sparkle" colors={ART_GRADIENTS.violet} height={132} photo={photos} photoHeight={220}>
        <View style={styles.words}>
          <Text role="heading" style={typeStyle('title')}>
            {name}
          </Text>
          <View style={styles.line}>
            <Text style={typeStyle('price')}>{price}</Text>
            {was ? <Text style={[styles.was, { color: c.meta }]}>{was}</Text> : null}
            {off > 0 ? <Tag tone="mint" label={shop.percentOff(off)} /> : null}
          </View>
          <InfoLines rows={lines.filter(({ value }) => value)} />
        </View>
      </ArtCard>
      {pack.sample ? <PromptCard title={packTop.sample} text={pack.sample} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 12 },
  words: { gap: 6, padding: 16, paddingBottom: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  was: { ...typeStyle('meta'), textDecorationLine: 'line-through' },
});
