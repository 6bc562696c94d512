import { StyleSheet } from 'react-native';

import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';

export const widgetStyles = StyleSheet.create({
  sheet: { paddingVertical: 14, paddingHorizontal: 16, borderRadius: 18, borderCurve: 'continuous', gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  caption: {
    flex: 1,
    fontFamily: font.rn.extrabold,
    fontSize: fs.meta,
    lineHeight: lh.meta,
    letterSpacing: 0.6,
  },
  titleLarge: { fontFamily: font.rn.extrabold, fontSize: fs.name, lineHeight: lh.name },
  sub: { fontFamily: font.rn.medium, fontSize: fs.meta, lineHeight: lh.meta },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
