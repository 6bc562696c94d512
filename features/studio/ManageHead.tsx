/*
 * Draws the head of a manage page in one of three forms: the whole SubPageHead, or, under a bar
 * that has the title, only the purpose or a plain gap.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubPageHead } from '@/shell/SubPageHead';

interface ManageHeadProps {
  title: string;
  subtitle?: string | null;
  purpose?: string | null;
  /** The bar above already shows the title and where the page sits. */
  inBar?: boolean;
}

export function ManageHead({ inBar = false, ...head }: ManageHeadProps) {
  const { c } = useTheme();
  if (!inBar) return <SubPageHead {...head} />;
  // Null, undefined and an empty purpose all end here, so the content still keeps 16 points from
  // the bar.
  if (!head.purpose) return <View style={styles.space} />;
  return (
    <Text numberOfLines={2} style={[styles.purpose, { color: c.meta }]}>
      {head.purpose}
    </Text>
  );
}

const styles = StyleSheet.create({
  space: { height: 16 },
  purpose: { ...typeStyle('body'), marginTop: 14, marginBottom: 16, marginHorizontal: 12 },
});
