import { View } from 'react-native';

import { useTheme } from '@/kit/theme/useTheme';
import { WORDMARK } from '@/kit/theme/wordmark';

import { Wordmark } from '../../Wordmark';

const WIDTH = 168;

/** The product's name alone, while there is nothing else to show. */
export function SplashPage() {
  const { c } = useTheme();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: c.canvas }}>
      <Wordmark height={WIDTH / WORDMARK.ratio} />
    </View>
  );
}
