/*
 * Draws the top of a studio page: a bar with the back button and room for further buttons, a large
 * title under it, and a short purpose text if there is one. It keeps no state; the caller gives
 * the words and handles the way back.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TopButton } from '@/kit/buttons/TopButton';
import { useStatusInset } from '@/kit/layout/statusInset';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { fs } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';
import { ScreenTitle } from '@/kit/top/ScreenTitle';
import { barTop } from '@/kit/top/TabTop';
import { useLayout } from '@/shell/frame/useLayout';

interface ManageTopProps {
  title: string;
  /** The word of the title that is set in the accent's style. */
  accent?: string | null;
  /**
   * Missing, null or empty text draws nothing, so its bottom margin of 14 goes too; longer text is
   * cut after two lines.
   */
  purpose?: string;
  onBack: () => void;
  backLabel: string;
  right?: ReactNode;
}

/** The head of a studio page that has a large title. */
export function ManageTop({ title, accent, purpose, onBack, backLabel, right }: ManageTopProps) {
  const { c } = useTheme();
  const inset = useStatusInset();
  // The compact layout takes the inset off barTop's result, so only what barTop adds to it remains
  // as padding. The wide layout pays the inset itself plus 2: an inset of 24 gives 26.
  const { isCompact } = useLayout();
  return (
    <View style={{ paddingTop: isCompact ? barTop(inset, 6) - inset : inset + 2 }}>
      <View style={styles.bar}>
        <TopButton kitIcon="back" label={backLabel} onPress={onBack} />
        <View style={styles.right}>{right}</View>
      </View>
      <View style={styles.title}>
        <ScreenTitle text={title} accent={accent} size={fs.h1} />
      </View>
      {purpose ? (
        <Text numberOfLines={2} style={[styles.purpose, { color: c.meta }]}>
          {purpose}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    paddingHorizontal: 8,
  },
  right: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { height: 44, justifyContent: 'center', paddingLeft: 20, paddingRight: 12 },
  purpose: {
    fontFamily: font.rn.regular,
    fontSize: 15,
    lineHeight: 21,
    marginHorizontal: 20,
    marginBottom: 14,
  },
});
