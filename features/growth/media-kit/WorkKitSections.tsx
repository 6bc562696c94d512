/*
 * Draws the body of a creator's media kit as brands read it: number tiles, audience shares,
 * formats with their starting prices, and past brands. WorkKitSections sorts out the empty values
 * first, and a block with nothing left is not drawn, so an empty kit leaves just an empty Stack.
 * Audience rows go on to ShareLine and formats to FormatLine, which lay out one line each. No
 * state is held here: the caller hands over the kit and decides whether the member count may be
 * seen.
 */
import { StyleSheet, View } from 'react-native';

import type { AudienceShare, KitFormat, MediaKit } from '@/contract/brands';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Avatar } from '@/kit/people/Avatar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { grouped } from '@/strings/grouped';

import { AUDIENCE } from './kitForm';

/**
 * The cut comes after empty tiles are dropped. Reel views stand fourth, so they show only where
 * one of the three before them has no value.
 */
const MOST_TILES = 3;

/** What brands read of a creator. `members` stays out where the creator hides it. */
export function WorkKitSections({ kit, members }: { kit: MediaKit; members?: number }) {
  const { work } = useStrings().hubUi;
  const { activeWeeklyPercent, topLanguage, reelViewsMonthly, audience, formats, brands } = kit;
  // The order here is the order of importance. A percent or view count of 0 is treated like null
  // and gives no tile, while `members` is tested against undefined, because undefined is how a
  // caller hides it.
  const tiles = [
    { label: work.members, value: members === undefined ? null : grouped(members) },
    { label: work.active, value: activeWeeklyPercent ? `${activeWeeklyPercent}%` : null },
    { label: work.language, value: topLanguage },
    { label: work.reelViews, value: reelViewsMonthly ? grouped(reelViewsMonthly) : null },
  ].flatMap(({ label, value }) => (value ? [{ label, value }] : []));
  // AUDIENCE fixes the order of the groups, whatever order the kit's own keys have. A group that
  // is absent or has no rows is dropped here, so no subheading stands over nothing and the card
  // goes away when no group is left.
  const groups = AUDIENCE.flatMap((key) => {
    const rows = audience[key] ?? [];
    return rows.length ? [{ key, rows }] : [];
  });
  return (
    <Stack>
      {tiles.length ? <StatTiles stats={tiles.slice(0, MOST_TILES)} /> : null}
      {groups.length ? (
        <Card style={{ gap: 16 }}>
          <Text variant="heading">{work.audience}</Text>
          {groups.map(({ key, rows }) => (
            <View key={key} style={{ gap: 10 }}>
              <Text variant="m">{work[key]}</Text>
              {rows.map((row) => (
                <ShareLine key={row.label} {...row} />
              ))}
            </View>
          ))}
        </Card>
      ) : null}
      {formats.length ? (
        <View>
          <SectionLabel text={work.formats} />
          <Card style={{ gap: 14 }}>
            {formats.map((format, at) => (
              <FormatLine key={`${at} ${format.title}`} format={format} at={at} />
            ))}
          </Card>
        </View>
      ) : null}
      {brands.length ? (
        <View>
          <SectionLabel text={work.brands} />
          <View style={styles.brands}>
            {brands.map(({ name }) => (
              <Avatar key={name} name={name} size={48} shape="tile" />
            ))}
          </View>
        </View>
      ) : null}
    </Stack>
  );
}

/**
 * The percent is used in two scales: as it is for the words, and divided by 100 for the bar, so 45
 * reads "45%" and fills 0.45 of it. The bar's label repeats both name and number for screen
 * readers.
 */
function ShareLine({ label, percent }: AudienceShare) {
  return (
    <View style={{ gap: 6 }}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.words}>
          {label}
        </Text>
        <Text weight="semibold">{`${percent}%`}</Text>
      </View>
      <ProgressBar value={percent / 100} accessibilityLabel={`${label} ${percent}%`} />
    </View>
  );
}

/**
 * Looks are handed out by a format's place in the list, not by its `kind`, so moving a format also
 * changes its icon and colour.
 */
const LOOKS: readonly { icon: IconName; color: string }[] = [
  { icon: 'film', color: '#E23A82' },
  { icon: 'message-square', color: '#3B82F6' },
  { icon: 'video', color: '#F97316' },
  { icon: 'star', color: '#8B5CF6' },
];

function FormatLine({ format: { title, fromPaise, terms }, at }: { format: KitFormat; at: number }) {
  const { c } = useTheme();
  const { from } = useStrings().hubUi.work;
  // The remainder starts the looks over: the fifth format has `at` 4, and 4 % 4 is 0, the film
  // again. The index stays inside the list as long as LOOKS is not empty, which the `!` relies on.
  const { icon, color } = LOOKS[at % LOOKS.length]!;
  // A price of 0 or null leaves the right side out, so a format without a price never reads as
  // free.
  return (
    <View style={styles.line}>
      <Icon name={icon} size={20} color={color} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={[typeStyle('item'), { color: c.ink }]}>
          {title}
        </Text>
        {terms ? <Text variant="m">{terms}</Text> : null}
      </View>
      {fromPaise ? (
        <Text style={[typeStyle('itemStrong'), { color: c.ink }]}>{from(rupees(fromPaise))}</Text>
      ) : null}
    </View>
  );
}

/**
 * `words` takes the width that the icon, price or percent beside it leaves over. `minWidth: 0`
 * lets it shrink below its text, so long words are cut or wrapped instead of pushing the number
 * out.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  brands: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
