/*
 * Draws a TodayView as a card. Each optional part of the view is a block of its own, drawn in a
 * fixed order and left out when its field is missing, so whoever builds the view decides what
 * appears but not where. A view with a class in it takes another path and goes whole to
 * ClassSheet.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { SegmentedProgress } from '@/kit/figures/SegmentedProgress';
import { Tag } from '@/kit/marks/Tag';
import { Kicker } from '@/kit/page/Kicker';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { ClassSheet } from './ClassSheet';
import { Meta, Minis, Photo } from './sheetParts';
import type { TodayView } from './TodayView';

interface TodaySheetProps {
  view: TodayView;
  logoUri?: string | null;
  /** Whether the line under the segments is drawn. */
  segLine?: boolean;
}

export function TodaySheet({ view, logoUri, segLine = true }: TodaySheetProps) {
  const { c } = useTheme();
  const { body, photo, stats, seg, bar, price, tags, note, cal } = view;
  // This return comes after the component's only hook, so the order of hooks stays the same
  // whichever card is drawn. Neither logoUri nor segLine plays a part in the class sheet.
  if (cal) return <ClassSheet view={view} cal={cal} />;
  return (
    <Card kind="bare" style={styles.card} testID="today-card">
      <Kicker text={view.kick} logoUri={logoUri} />
      <Text variant="t17" style={styles.title}>
        {view.title}
      </Text>
      {body ? <Meta style={styles.far}>{body}</Meta> : null}
      {photo ? <Photo {...photo} /> : null}
      {stats ? (
        <View style={styles.far}>
          <StatTiles stats={stats.tiles} />
          <Meta style={styles.near}>{stats.by}</Meta>
        </View>
      ) : null}
      {seg ? <SegmentedProgress steps={seg.of} current={seg.done} style={styles.far} /> : null}
      {segLine && seg?.line ? <Meta style={styles.far}>{seg.line}</Meta> : null}
      {bar ? <BarLines {...bar} /> : null}
      {price ? <PriceLine {...price} /> : null}
      {tags ? (
        <View style={styles.wrapping}>
          {tags.tags.map((label) => (
            <Tag key={label} label={label} />
          ))}
          {tags.meta ? <Meta>{tags.meta}</Meta> : null}
        </View>
      ) : null}
      {note ? (
        <Meta style={styles.near}>
          {note.lead ? <Meta style={{ fontFamily: font.rn.bold, color: c.ink2 }}>{note.lead} </Meta> : null}
          {note.text}
        </Meta>
      ) : null}
      <Minis minis={view.minis} />
    </Card>
  );
}

/**
 * The line of ends is drawn if either text is there. With right alone, an empty left text still
 * takes its place, so that the row's space-between keeps right at the far edge. The bar's top
 * margin is 4 under a left text and 12 otherwise, as when it stands without that line.
 */
const BarLines = ({ value, scarce, left, right, under }: NonNullable<TodayView['bar']>) => (
  <>
    {left || right ? (
      <View style={styles.ends}>
        <Meta>{left ?? ''}</Meta>
        {right ? <Meta>{right}</Meta> : null}
      </View>
    ) : null}
    <ProgressBar value={value} tone={scarce ? 'scarce' : undefined} style={{ marginTop: left ? 4 : 12 }} />
    {under ? <Meta style={styles.far}>{under}</Meta> : null}
  </>
);

/**
 * Only the first tag is mint, so the order of the tags matters to whoever builds the view. The
 * labels serve as React keys, so they must differ from one another within a list.
 */
function PriceLine({ now, was, tags }: NonNullable<TodayView['price']>) {
  const { c } = useTheme();
  return (
    <View style={styles.wrapping}>
      <View style={styles.prices}>
        <Text style={[typeStyle('heading'), { fontFamily: font.rn.extrabold, color: c.ink }]}>{now}</Text>
        {was ? <Meta style={styles.was}>{was}</Meta> : null}
      </View>
      {tags.map((label, at) => (
        <Tag key={label} label={label} tone={at === 0 ? 'mint' : undefined} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 14 },
  title: { marginTop: 8, fontSize: fs.name, lineHeight: lh.name },
  near: { marginTop: 8 },
  far: { marginTop: 12 },
  ends: { marginTop: 12, flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  wrapping: { marginTop: 8, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  was: { lineHeight: 22, textDecorationLine: 'line-through' },
});
