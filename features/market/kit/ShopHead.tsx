/*
 * Stacks a page's heading with up to two optional texts: a single line for its place and a purpose
 * that may wrap. Null or empty ones are not drawn, so they leave no gap.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Text } from '@/kit/text/Text';

interface ShopHeadProps {
  title: string;
  /** Where the page belongs. */
  sub?: string | null;
  purpose?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** The head of a shop page that stands alone. */
export const ShopHead = ({ title, sub, purpose, style }: ShopHeadProps) => (
  <View style={[{ gap: 4, paddingTop: 4 }, style]}>
    <Text role="heading" variant="title">
      {title}
    </Text>
    {sub ? (
      <Text variant="m" numberOfLines={1}>
        {sub}
      </Text>
    ) : null}
    {purpose ? (
      <Text variant="purpose" style={{ marginTop: 6 }}>
        {purpose}
      </Text>
    ) : null}
  </View>
);
