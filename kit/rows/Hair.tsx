import { View } from 'react-native';

import { useTheme } from '../theme/useTheme';

/** A hair-thin line between rows; `inset` starts it under the text. */
export function Hair({ inset = 0 }: { inset?: number }) {
  const { c } = useTheme();
  return <View style={{ height: 1, marginLeft: inset, backgroundColor: c.hairline }} />;
}
