import { StyleSheet, View } from 'react-native';

import type { Challenge } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { DayRing } from '@/kit/figures/DayRing';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { useRaised } from '@/kit/chat/useRaised';
import { CheckinRow } from './CheckinRow';
import { WeekStrip } from './WeekStrip';

const MOST_SHOWN = 3;

/** How the group's challenge goes today, and who to cheer. */
export function CheckinCard({ communityId, challenge }: { communityId: string; challenge: Challenge }) {
  const { c } = useTheme();
  const words = useStrings().group.checkin;
  const { me, title, today, days, checkedInToday, todayCheckins } = challenge;
  const facts = [words.today(checkedInToday), me.streak > 0 && words.streak(me.streak)];
  return (
    <View style={[styles.card, useRaised(18)]}>
      <View style={styles.line}>
        <KitIcon name="trophy" size="xs" color={c.accentInk} />
        <Text numberOfLines={1} style={[styles.kicker, { color: c.accentInk }]}>
          {words.kicker.toUpperCase()}
        </Text>
        {me.doneToday ? <Text style={[styles.done, { color: c.success }]}>{words.did}</Text> : null}
      </View>
      <View style={styles.state}>
        <DayRing day={today} days={days} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={[typeStyle('heading'), { color: c.ink }]}>
            {title}
          </Text>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{facts.filter(Boolean).join(' · ')}</Text>
        </View>
      </View>
      <WeekStrip today={today} days={days} done={me.completedDays} />
      <View style={styles.people}>
        {todayCheckins.slice(0, MOST_SHOWN).map((checkin) => (
          <CheckinRow
            key={checkin.id}
            communityId={communityId}
            challengeId={challenge.id}
            checkin={checkin}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 14, marginTop: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  kicker: {
    flex: 1,
    fontFamily: font.rn.extrabold,
    fontSize: fs.caption,
    lineHeight: lh.caption,
    letterSpacing: 0.69,
  },
  done: typeStyle('metaSm'),
  state: { flexDirection: 'row', alignItems: 'center', gap: 14, marginTop: 12, marginBottom: 12 },
  words: { flex: 1, gap: 2 },
  people: { marginTop: 6 },
});
