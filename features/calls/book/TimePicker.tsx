/*
 * Shows a row of days and, below it, the open starts of the chosen day. The choice itself is held
 * by the open times passed in: a press calls their pick functions, and the new day and start come
 * back with the next render. Starts that the caller knows to be taken are left out.
 */
import { View } from 'react-native';

import { addDays, daysBetween } from '@/contract/agreed/indiaDates';
import { indiaClock } from '@/core/format/indiaClock';
import { dayOfKey } from '@/core/format/dayKeys';
import { dayLong } from '@/core/format/dayLabels';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Slots } from '@/kit/choices/Slots';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { ListState } from '@/kit/states/ListState';
import { upTo } from '@/kit/states/Skeleton';
import { SkeletonChips } from '@/kit/states/SkeletonChips';
import { Text } from '@/kit/text/Text';

import { DayTile } from './DayTile';
import type { OpenTimes } from './useOpenTimes';

/** Every day from the first open one to the last. */
function daysOver([first, ...rest]: string[]) {
  // An empty list gives no tiles.
  if (!first) return [];
  // Both ends count: from the 3rd to the 6th is a distance of 3, so 4 tiles, closed days between
  // included. A single day has no rest, is measured against itself and gives one tile.
  return Array.from({ length: daysBetween(first, rest.at(-1) ?? first) + 1 }, (_, at) => addDays(first, at));
}

/** As high as the days and the times. */
const TimesComing = () => (
  <View>
    {upTo(4).map((at) => (
      <SkeletonChips key={at} />
    ))}
  </View>
);

export function TimePicker({ times, taken }: { times: OpenTimes; taken: readonly string[] }) {
  const { calls, common } = useStrings();
  const { book, noTimes } = calls;
  const { query, calendar, day, start } = times;
  const waiting = { query, skeleton: <SkeletonChips />, tight: true };
  // Without a calendar there are neither days nor settings to draw, so this must come before they
  // are read.
  if (!calendar) return <ListState {...waiting} skeleton={<TimesComing />} />;
  if (calendar.days.length === 0) return <Note tone="meta" kitIcon="cal" text={noTimes} />;
  // The last answer may still list a start that was just refused, hence the filter. If nothing is
  // left, the day is shown as having no starts.
  const starts = query.data?.slots.filter((slot) => !taken.includes(slot)) ?? [];
  return (
    <Stack>
      <SectionLabel text={book.day} meta={dayLong(day)} />
      <ChipRow>
        {daysOver(calendar.days).map((each) => {
          // getDay counts from 0 for Sunday, so the weekdays in the settings are compared in that
          // numbering.
          const off = !calendar.settings.weekdays.includes(dayOfKey(each).getDay());
          // Calls are taken on this weekday, but this date is not among the open days.
          const faded = !off && !calendar.days.includes(each);
          // Pressing the chosen day again must do nothing, because pickDay would drop the chosen
          // start.
          const press = () => each !== day && times.pickDay(each);
          return <DayTile key={each} day={each} on={each === day} off={off} faded={faded} onPress={press} />;
        })}
      </ChipRow>
      <SectionLabel text={book.time} meta={common.indiaTime} />
      {starts.length > 0 ? (
        <Slots
          cols={3}
          slots={starts.map((key) => ({ key, label: indiaClock(key) }))}
          value={start}
          onChange={times.pickStart}
        />
      ) : (
        <ListState {...waiting} empty={<Text variant="m">{book.dayFull}</Text>} />
      )}
    </Stack>
  );
}
