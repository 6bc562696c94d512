/*
 * Lists what one day brings under a heading, or offers to plan something when the day is empty.
 * Each entry becomes a row whose address is worked out first: a few targets are resolved here and
 * the others are handed to calendarItemHref. A row without an address shows no chevron and cannot
 * be pressed.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { CalendarEntry } from '@/contract/calendar';
import { mayIn } from '@/core/communities/mayIn';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { useLetterScale } from '@/kit/text/textSize';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useManageNL } from '@/shell/newLook';
import { toHref } from '@/shell/toHref';

import { calendarItemHref } from '../calendarItemHref';
import { HeadNote } from '../home/HeadNote';
import { dayHead, isSpan, timeLabel, weekdayName } from './calendarDays';

interface DaySectionProps {
  communityId: string;
  /**
   * Local midnight, like today, so the two can be compared with ===.
   */
  day: number;
  today: number;
  entries: readonly CalendarEntry[];
  /** Nobody knows yet whether the day is empty. */
  loading: boolean;
  /** Says to which community each entry belongs. */
  named: boolean;
  onAdd: () => void;
}

/** What a day brings, or a way to plan something for it. */
export function DaySection({ communityId, day, today, entries, loading, named, onAdd }: DaySectionProps) {
  const { c } = useTheme();
  const words = useStrings().manageTab.calendar;
  const note = useManageNL().calendar.today;
  // The key of a row joins kind and id, so entries of different kinds may share an id. While
  // loading, an empty day keeps its height with a blank line and claims nothing.
  return (
    <View>
      <SectionLabel tight text={dayHead(day)} trailing={day === today ? <HeadNote text={note} /> : null} />
      <Card kind="bare" divided>
        {entries.length ? (
          entries.map((entry) => (
            <EntryRow key={`${entry.kind}:${entry.id}`} {...{ entry, named, communityId }} />
          ))
        ) : (
          <View style={styles.empty}>
            <Text style={[typeStyle('meta'), styles.words, { color: c.meta }]}>
              {loading ? ' ' : words.emptyDay(weekdayName(day))}
            </Text>
            {loading ? null : (
              <Button variant="mini" on="card" kitIcon="plus" title={words.addShort} onPress={onAdd} />
            )}
          </View>
        )}
      </Card>
    </View>
  );
}

/** These open from the calendar alone. */
const PAGES = new Map([
  ['tournament', 'tournaments'],
  ['task', 'tasks'],
  ['payout', 'earnings/payouts'],
]);

/** What concerns all my communities opens in the one that I look at. */
function hrefOf(entry: CalendarEntry, here: string) {
  const { target, targetId } = entry;
  // This page lies outside the communities, so it is settled before a community is chosen.
  if (target === 'plan') return '/(app)/growth/plan';
  const communityId = entry.communityId || here;
  const page = target && PAGES.get(target);
  // A payout with the id p1 in community c gives /(app)/community/c/earnings/payouts/p1. Without
  // an id there is no page to open, and the row stays still.
  if (page) return targetId ? `/(app)/community/${communityId}/${page}/${targetId}` : null;
  // The community is filled in before the entry is handed on, since the address is built from it
  // there.
  return calendarItemHref({ ...entry, communityId });
}

interface EntryRowProps extends Pick<DaySectionProps, 'communityId' | 'named'> {
  entry: CalendarEntry;
}

function EntryRow({ entry, named, communityId }: EntryRowProps) {
  const { c } = useTheme();
  const { chatMedia, manageTab } = useStrings();
  const words = manageTab.calendar;
  // Fixed widths line up the titles of the rows. They must grow with the letters, or a time would
  // be cut off: at a scale of 1.2, 66 becomes 79.2 and 88 becomes 105.6.
  const scale = useLetterScale();
  const router = useRouter();
  const { all } = useMyCommunities();
  // What concerns all my communities, such as a payout, opens in one that I created.
  const created = all.filter((community) => mayIn(community, 'creator'));
  const own = created.find(({ id }) => id === communityId) ?? created[0];
  const href = hrefOf(entry, own?.id ?? communityId);
  // As a map with plain string keys it can be asked for a kind that has no wording; the raw kind
  // is then shown.
  const kinds = new Map<string, string>(Object.entries(words.kinds));
  const about = entry.subtitle || (kinds.get(entry.kind) ?? entry.kind);
  return (
    <Row
      leading={
        <Text
          numberOfLines={1}
          style={[typeStyle('metaSm'), { width: (isSpan(entry) ? 88 : 66) * scale, color: c.meta }]}
        >
          {timeLabel(entry, words.allDay)}
        </Text>
      }
      title={localPreview(entry.title, chatMedia) ?? ''}
      meta={[about, named && entry.communityName].filter(Boolean).join(' · ')}
      right={entry.kind === 'social' ? <Tag tone="line" label={words.auto} /> : undefined}
      chevron={href !== null}
      onPress={href ? () => router.push(toHref(href)) : undefined}
    />
  );
}

const styles = StyleSheet.create({
  empty: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, paddingHorizontal: 14 },
  words: { flex: 1 },
});
