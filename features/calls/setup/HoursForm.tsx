/*
 * Edits the weekly hours and shows at once what they would mean: how many slots are open this
 * week, when the first calls start and how many booked calls fall outside. The touched fields live
 * in edits and are laid over the saved settings on every render, and all the figures are worked
 * out from that mix. Saving sends the edits alone, puts the answer in the cache and lets go of the
 * edits it covered. Where a single call type is on offer, its length can be saved along with that
 * of the slots.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { CallSettings, CallSetup } from '@/contract/bookings';
import { useErrorText } from '@/core/api/useErrorText';
import { clock12 } from '@/core/format/callTime';
import { useStrings } from '@/core/locale/useStrings';
import { bookingListQuery, bookingSetupKey } from '@/core/queries/bookings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormCell } from '@/kit/fields/FormCell';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { Pills } from '@/kit/forms/Pills';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { useNow } from '@/kit/useNow';

import { readBookingsAgain } from '../bookingCalls';
import { saveCallSetup } from './setupCalls';
import {
  bookedOutside,
  BUFFER_MINUTES,
  CALL_MINUTES,
  CLOCK_PATTERN,
  NOTICE_HOURS,
  openSlotsThisWeek,
  startsOn,
  takenThisWeek,
  wallClock,
  WEEKDAY_ORDER,
} from './slotRules';
import { weekdayName } from './weekdayRuns';

/**
 * Pills work with string keys, so numbers become strings here and are turned back with Number when
 * one is picked.
 */
const choices = (numbers: number[], label: (each: number) => string) =>
  numbers.map((each) => ({ key: String(each), label: label(each) }));

/** The weekly hours. Only what was touched is held here: all else follows the newest answer. */
export function HoursForm({ communityId, setup }: { communityId: string; setup: CallSetup }) {
  const { callsManage, convEventsManage, events } = useStrings();
  const { hours } = callsManage;
  const design = convEventsManage.manageSell17;
  const client = useQueryClient();
  const errorText = useErrorText();
  const now = useNow();
  const bookings = useQuery(bookingListQuery(communityId)).data ?? [];
  const [edits, setEdits] = useState<Partial<CallSettings>>({});
  // On from the start, so a new slot length also moves the call type unless somebody switches it
  // off. It has an effect only while next is set.
  const [typeFollows, setTypeFollows] = useState(true);
  const settings = { ...setup.settings, ...edits };
  const { weekdays, startTime, endTime, durationMinutes } = settings;
  // Compares values, not touches: a field that is set back to what was saved counts as unchanged.
  // The comparison needs equal key order, which holds because the edits overwrite keys that the
  // saved settings have already laid down.
  const isChanged = JSON.stringify(settings) !== JSON.stringify(setup.settings);
  useLeaveGuard(isChanged);
  const edit = (change: Partial<CallSettings>) => setEdits((all) => ({ ...all, ...change }));

  const save = useMutation({
    mutationFn: (wish: Parameters<typeof saveCallSetup>[1]) => saveCallSetup(communityId, wish),
    onSuccess(saved, { settings: sent }) {
      // The setup prop is read from the cache, so the answer has to be there when the edits go.
      // Without it the fields would fall back to the old hours until the next read.
      client.setQueryData(bookingSetupKey(communityId), saved);
      // A colleague may change them next. What was touched meanwhile stays.
      const isNew = ([name, value]: [string, unknown]) => value !== sent[name as keyof CallSettings];
      // Drops each edit that still holds the value that was sent. If startTime was sent and
      // bufferMinutes is set to 10 before the answer comes, only bufferMinutes stays as an edit
      // and the form is still unsaved.
      setEdits((all) => Object.fromEntries(Object.entries(all).filter(isNew)));
      showToast(hours.saved);
    },
    // Needed after a failure too: saveCallSetup changes the call type before it writes the hours,
    // so the first step may have gone through when the second fails.
    onSettled: () => readBookingsAgain(client, communityId),
  });

  // With a single call on offer, its length and that of a slot are mostly meant to be one.
  const [only, second] = setup.types.filter(({ archived }) => !archived);
  // The type that may take over the new length, if there is exactly one on offer. With a saved
  // slot and a type of 30 minutes each, picking 45 sets it; going back to 30 clears it, and so
  // does a type that is 45 minutes long already.
  const next =
    only &&
    !second &&
    durationMinutes !== setup.settings.durationMinutes &&
    durationMinutes !== only.durationMinutes
      ? only
      : undefined;
  // From 10:00 to 13:00 with calls of 45 minutes and a gap of 15, the step is 60 and the starts
  // are 600, 660 and 720. A start at 780 is out, as its call would end after 13:00.
  const starts = startsOn(settings);
  // False when all is well, otherwise the text that also blocks the save button. The pattern is
  // tested first, since a malformed time can leave starts empty as well and would be reported as
  // too short. An end before the start counts as too short.
  const problem = [startTime, endTime].every((time) => CLOCK_PATTERN.test(time))
    ? starts.length === 0 && hours.tooShort
    : hours.badTimes;
  // Weekday and minute are taken in Indian time, whatever the phone's own zone is. Two open days
  // that are not today, with 4 starts each, make 8 slots; 3 bookings among them leave 5.
  const open = openSlotsThisWeek(
    settings,
    wallClock(new Date(now), 'Asia/Kolkata'),
    takenThisWeek(bookings, now),
  );
  // Measured against the hours as edited, so the note shows up before anything is saved. It
  // informs and doesn't block saving.
  const outside = bookedOutside(bookings, settings, now);
  const firstStarts = starts
    .slice(0, 4)
    .map((minute) => clock12(`${Math.floor(minute / 60)}:${minute % 60}`));
  // The days are kept in ascending order, with Sunday as 0, although the pills begin with Monday.
  // Taking 2 out of [1, 2, 3] and putting it back gives the same array, so isChanged turns false
  // again.
  const toggleDay = (day: number) =>
    edit({
      weekdays: weekdays.includes(day)
        ? weekdays.filter((each) => each !== day)
        : [...weekdays, day].toSorted((a, b) => a - b),
    });
  const pills = (
    name: 'durationMinutes' | 'bufferMinutes' | 'minNoticeHours',
    numbers: number[],
    label: (each: number) => string,
  ) => (
    <Pills
      options={choices(numbers, label)}
      value={String(settings[name])}
      onChange={(key) => edit({ [name]: Number(key) })}
    />
  );
  return (
    <Stack>
      <FormCard>
        <FormRow label={hours.days}>
          <Pills
            multi
            options={choices(WEEKDAY_ORDER, (day) => weekdayName(day))}
            value={weekdays.map(String)}
            onChange={(key) => toggleDay(Number(key))}
          />
        </FormRow>
        <FormPair>
          <FormCell label={hours.from}>
            <DateTimeField
              bare
              mode="time"
              label={hours.from}
              value={startTime}
              onChange={(time) => edit({ startTime: time })}
            />
          </FormCell>
          <FormCell label={hours.to}>
            <DateTimeField
              bare
              mode="time"
              label={hours.to}
              value={endTime}
              onChange={(time) => edit({ endTime: time })}
            />
          </FormCell>
        </FormPair>
        <FormRow label={hours.length}>{pills('durationMinutes', CALL_MINUTES, events.book.minutes)}</FormRow>
        <FormRow label={design.labelGapBetweenCalls}>
          {pills('bufferMinutes', BUFFER_MINUTES, (minutes) =>
            minutes ? events.book.minutes(minutes) : hours.noGap,
          )}
        </FormRow>
        <FormRow label={design.labelBookAtLeast} hint={`${hours.noticeHint} ${design.helpTimesShowIn}`}>
          {pills('minNoticeHours', NOTICE_HOURS, hours.ahead)}
        </FormRow>
        {next ? (
          <SwitchRow
            title={hours.sameLength(next.title, durationMinutes)}
            on={typeFollows}
            onChange={setTypeFollows}
          />
        ) : null}
      </FormCard>
      {problem ? (
        <Note tone="gold" kitIcon="alert" text={problem} />
      ) : (
        <Note
          kitIcon="cal"
          title={hours.open(open)}
          text={hours.starts(firstStarts.join(', ') + (starts.length > 4 ? ' …' : ''))}
        />
      )}
      {outside > 0 ? <Note tone="gold" kitIcon="info" text={hours.outside(outside)} /> : null}
      {save.error ? <Note tone="red" kitIcon="alert" text={errorText(save.error)} /> : null}
      {isChanged ? (
        <Button
          title={hours.save}
          whyNot={problem}
          loading={save.isPending}
          onPress={() => save.mutate({ settings: edits, follows: typeFollows ? next?.id : undefined })}
        />
      ) : null}
    </Stack>
  );
}
