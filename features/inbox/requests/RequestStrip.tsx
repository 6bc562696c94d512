import { StyleSheet, View } from 'react-native';

import type { BrandDealStage } from '@/contract/brands';
import { useStrings } from '@/core/locale/useStrings';
import { StageChip } from '@/features/growth/deals/StageChip';
import { KitIcon } from '@/kit/icons/KitIcon';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface RequestStripProps {
  title: string;
  amount?: string;
  status?: BrandDealStage;
  meta?: string;
  gold?: boolean;
  onPress: () => void;
}

/** Stands for a request's card, and leads back to it. */
export function RequestStrip({ title, amount, status, meta, gold = false, onPress }: RequestStripProps) {
  const { c } = useTheme();
  const { deals } = useStrings().growth.brand;
  const strong = [typeStyle('itemStrong'), { color: c.ink }];
  const small = [typeStyle('metaSm'), { color: c.meta }];
  return (
    <Press
      {...instantPress}
      role="button"
      feel="wide"
      aria-label={deals.backToCard}
      onPress={onPress}
      style={[styles.strip, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}
    >
      <KitIcon name={gold ? 'zap' : 'briefcase'} size={16} color={gold ? c.gold.ink : c.primary} />
      <Text numberOfLines={1} style={[strong, styles.title]}>
        {title}
      </Text>
      {amount ? <Text style={strong}>· {amount}</Text> : null}
      {meta ? <Text style={small}>· {meta}</Text> : null}
      {status ? <Text style={small}>·</Text> : null}
      {status ? <StageChip status={status} /> : null}
      <View style={styles.spacer} />
      <KitIcon name="chevUp" size={16} color={c.ink3} />
    </Press>
  );
}

const styles = StyleSheet.create({
  strip: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: 14,
  },
  title: { flexShrink: 1 },
  spacer: { flexGrow: 1 },
});
