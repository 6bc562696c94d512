import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';

/** A name that is two lines tall at every text size, so that the cards of a row line up. */
export const TwoLines = ({ text }: { text: string }) => (
  <View>
    <Text aria-hidden variant="rowTitle">
      {'\u00A0\n\u00A0'}
    </Text>
    <Text variant="rowTitle" numberOfLines={2} style={StyleSheet.absoluteFill}>
      {text}
    </Text>
  </View>
);
