import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProductPack } from '@/contract/market';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { ArtCard, InfoLines } from '@/kit/cards/ArtCard';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { ART_GRADIENTS } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

import { testedDay } from './testedDay';

interface PackTopProps {
  name: string;
  price: string;
  was: string | null;
  /** Per cent. */
  off: number;
  pack: ProductPack;
  photos?: ReactNode;
}

function SamplePrompt({ sample }: { sample: string }) {
  const { packTop } = useStrings().nicheB;
  const copy = async () =>
    (await copyText(sample)) ? showToast(packTop.copied) : showToast(packTop.notCopied, { tone: 'failed' });
  return (
    <Card>
      <View style={styles.line}>
        <Text role="heading" style={styles.sampleHead}>
          {packTop.sample}
        </Text>
        <Button variant="mini" kitIcon="copy" title={packTop.copy} onPress={() => void copy()} />
      </View>
      <Text selectable>{sample}</Text>
    </Card>
  );
}

/** The top of the page of a pack of prompts. */
export function PackTop({ name, price, was, off, pack, photos }: PackTopProps) {
  const { c } = useTheme();
  const locale = useLocale();
  const { nicheB, community } = useStrings();
  const { packTop } = nicheB;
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
            {off > 0 ? <Tag tone="mint" label={community.shop.percentOff(off)} /> : null}
          </View>
          <InfoLines rows={lines.filter(({ value }) => value)} />
        </View>
      </ArtCard>
      {pack.sample ? <SamplePrompt sample={pack.sample} /> : null}
      <Note kitIcon="info" tone="meta" text={packTop.note} />
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 12 },
  words: { gap: 6, padding: 16, paddingBottom: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  was: { ...typeStyle('meta'), textDecorationLine: 'line-through' },
  sampleHead: { ...typeStyle('cardTitle'), flex: 1 },
});
