import { StyleSheet, View } from 'react-native';

import { KitTile } from '@/kit/cards/KitTile';
import { CALENDAR_DATE_WIDTH, CalendarDate } from '@/kit/figures/CalendarDate';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Logo } from '@/kit/marks/Logo';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';

import type { DayItem, DayItemPill } from './DayItem';
import { metaLine } from './itemParts';

const TAG_TONES = {
  green: 'mint',
  red: 'danger',
  orange: 'danger',
  amber: 'gold',
  blue: 'soft',
} as const satisfies Record<DayItemPill['tone'], TagTone>;

interface DayCardProps extends Omit<DayItem, 'key' | 'href' | 'today' | 'done'> {
  /** Without it the row is only read. */
  onPress?: () => void;
  onPressIn?: () => void;
}

function Lead({ at, told, who, photoUri, amount, bare, urgent }: DayCardProps) {
  // A question comes from somebody; its time is a deadline, not a day to go somewhere.
  if (amount && who) return <PersonPhoto name={who} uri={photoUri} size={CALENDAR_DATE_WIDTH} />;
  if (bare) return <KitTile soft icon="shareArrow" size={CALENDAR_DATE_WIDTH} />;
  return <CalendarDate iso={told ?? new Date(at).toISOString()} urgent={urgent} />;
}

function Words({ community, who, pill, title, meta, amount, due, act, urgent }: DayCardProps) {
  const { c } = useTheme();
  const line = metaLine(who, meta, due?.replaceAll(' ', '\u00A0'));
  return (
    <View style={styles.words}>
      <Text numberOfLines={2} style={[typeStyle(urgent ? 'rowUnread' : 'row'), { color: c.ink }]}>
        {title}
      </Text>
      {line ? (
        <Text numberOfLines={2} style={[styles.meta, { color: c.meta }]}>
          {amount ? <Text style={[styles.meta, styles.amount, { color: c.ink }]}>{amount}</Text> : null}
          {amount ? ` · ${line}` : line}
        </Text>
      ) : null}
      <View style={styles.foot}>
        <Tag
          label={pill.dot ? `● ${pill.label}` : pill.label}
          tone={TAG_TONES[pill.tone]}
          style={styles.pill}
        />
        <View style={styles.community}>
          <Logo size={20} uri={community.logoUri} name={community.name} of={community} />
          <Text numberOfLines={1} style={[typeStyle('metaSm'), styles.shrinks, { color: c.meta }]}>
            {community.name}
          </Text>
        </View>
        {act ? (
          <View style={styles.act}>
            <Text style={[typeStyle('mini'), { color: c.accentInk }]}>{act}</Text>
            <KitIcon name="chev" size={14} color={c.accentInk} />
          </View>
        ) : null}
      </View>
    </View>
  );
}

export function DayCard(props: DayCardProps) {
  const { community, onPress, onPressIn } = props;
  const inside = (
    <InCommunityColour theme={community.theme}>
      <Lead {...props} />
      <Words {...props} />
    </InCommunityColour>
  );
  if (!onPress) return <View style={styles.row}>{inside}</View>;
  return (
    <Press feel="row" role="button" onPress={onPress} onPressIn={onPressIn} style={styles.row}>
      {inside}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, padding: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  meta: typeStyle('meta'),
  amount: { fontFamily: font.rn.bold },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 6 },
  pill: { alignSelf: 'center' },
  community: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 24,
    maxWidth: '62%',
    flexShrink: 1,
  },
  shrinks: { flexShrink: 1 },
  act: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto' },
});
