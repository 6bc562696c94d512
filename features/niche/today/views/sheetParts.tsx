/*
 * Small pieces of the day's sheet, fed with fields of a TodayView: a line of meta text, a cropped
 * photo and a wrapping row of small buttons. Colours come from the theme, fixed measures from the
 * styles at the end.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useReadyAsset } from '@/media/assets/useReadyAsset';

import type { TodayView } from './TodayView';

interface MetaProps {
  children: ReactNode;
  lines?: number;
  style?: StyleProp<TextStyle>;
}

/**
 * The caller's style comes last in the list, so it can override both the type scale and the
 * colour.
 */
export function Meta({ children, lines, style }: MetaProps) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={lines} style={[typeStyle('meta'), { color: c.meta }, style]}>
      {children}
    </Text>
  );
}

/**
 * The asset hook has to run on each render, so it is called even when a uri is given; the uri then
 * wins over the asset's url.
 */
export function Photo({ uri, assetId, height }: NonNullable<TodayView['photo']>) {
  const { c } = useTheme();
  const { url } = useReadyAsset(assetId ?? '');
  return (
    <View style={[styles.photo, { height, backgroundColor: c.inset }]}>
      <Img uri={uri ?? url} w={560} contentFit="cover" style={StyleSheet.absoluteFill} />
    </View>
  );
}

/**
 * Titles serve as keys, so two buttons of one row must not share a title. Without buttons nothing
 * is drawn, not even the top margin.
 */
export const Minis = ({ minis }: Pick<TodayView, 'minis'>) =>
  minis.length ? (
    <View style={styles.minis}>
      {minis.map(({ title, icon, go }, at) => (
        <Button
          key={title}
          variant="mini"
          miniTone={at === 0 ? 'p' : undefined}
          title={title}
          kitIcon={icon}
          onPress={go}
        />
      ))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  photo: { marginTop: 10, borderRadius: 14, overflow: 'hidden' },
  minis: { marginTop: 12, flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
