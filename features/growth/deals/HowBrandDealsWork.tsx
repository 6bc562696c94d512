/*
 * Explains the steps of a brand deal, either laid out in a card or behind a line that opens them
 * in a sheet. The caller picks the form: BrandPipeline collapses it as soon as there is a deal.
 * Both forms use the same element, so the steps cannot differ between them.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { StepLine } from '@/kit/rows/StepLine';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** As a card, or as a line that opens it. */
export function HowBrandDealsWork({ collapsed }: { collapsed: boolean }) {
  const { c } = useTheme();
  const { how, steps } = useStrings().growth.brand.deals;
  // Needed by the collapsed form alone, but it has to stand before the early return: `collapsed`
  // can change while this is mounted, and hooks must run in the same order at each render.
  const [isOpen, setOpen] = useState(false);
  const line = <StepLine flushEnd look="brief" steps={steps} />;
  if (!collapsed)
    return (
      <Card style={{ gap: 14 }}>
        <Text role="heading" style={[typeStyle('row'), { color: c.ink }]}>
          {how}
        </Text>
        {line}
      </Card>
    );
  return (
    <>
      <Press
        role="button"
        feel="wide"
        onPress={() => setOpen(true)}
        style={[styles.line, { backgroundColor: c.sheet }]}
      >
        <KitIcon name="info" size={18} color={c.primary} />
        <Text style={[typeStyle('item'), styles.words, { color: c.ink }]}>{how}</Text>
        <KitIcon name="chev" size={16} color={c.ink3} />
      </Press>
      <Sheet open={isOpen} title={how} onClose={() => setOpen(false)}>
        {line}
      </Sheet>
    </>
  );
}

/**
 * A least height and not a fixed one, so the line can grow when its words wrap.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 50,
    paddingHorizontal: 14,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0 },
});
