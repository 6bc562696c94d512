/*
 * Draws the cover, title, line and host of a page from a list row's seed, so that known things
 * show at once. The kind decides spacing, how many lines a text may take, and what fills a missing
 * picture. Line and host are left out when the seed has none.
 */
import { StyleSheet, View } from 'react-native';

import type { RowSeed } from '@/core/cache/rowSeeds';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Grad } from '@/kit/pictures/Grad';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

interface SeedTopProps {
  seed: RowSeed;
  /**
   * A course limits its line to two rows and its host to one; an event limits neither, and adds
   * the hostEventOne words after the host's name.
   */
  kind?: 'course' | 'event';
}

/** The top of a page that still loads, from what the list showed of it. */
export function SeedTop({ seed: { title, image, line, host }, kind = 'course' }: SeedTopProps) {
  const { c } = useTheme();
  const { hostEventOne } = useStrings().community.events;
  const isCourse = kind === 'course';
  const meta = [typeStyle('meta'), { color: c.meta }];
  const name = { fontFamily: font.rn.bold, color: c.ink2 };
  // Without an image a course gets a gradient with a book, while an event keeps the empty card.
  // The cover is 150 high either way, so what stands below does not shift with the picture.
  return (
    <View>
      <Card kind="bare" style={[styles.cover, isCourse && styles.courseCover]}>
        {image ? <Img uri={image} h={150} style={StyleSheet.absoluteFill} /> : null}
        {!image && isCourse ? (
          <>
            <Grad colors={c.select} radius={18} />
            <KitIcon name="book" color="#FFFFFF" />
          </>
        ) : null}
      </Card>
      <Text role="heading" style={[typeStyle('title'), { color: c.ink }, !isCourse && { marginTop: 12 }]}>
        {title}
      </Text>
      {line ? (
        <Text numberOfLines={isCourse ? 2 : undefined} style={[meta, { marginTop: 12 }]}>
          {line}
        </Text>
      ) : null}
      {host ? (
        <View style={styles.host}>
          <PersonPhoto name={host.name} uri={host.photo} size={32} />
          <Text numberOfLines={isCourse ? 1 : undefined} style={[meta, styles.grow]}>
            <Text style={name}>{host.name}</Text>
            {isCourse ? null : ` ${hostEventOne}`}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The 12 between cover and title comes from courseCover's bottom margin for a course, and from the
 * title's top margin for an event. Setting both would double the gap.
 */
const styles = StyleSheet.create({
  cover: { height: 150 },
  courseCover: { marginBottom: 12, alignItems: 'center', justifyContent: 'center' },
  host: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 8 },
  grow: { flex: 1, minWidth: 0 },
});
