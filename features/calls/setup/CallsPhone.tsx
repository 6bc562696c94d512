/*
 * Shows the call types and a summary of the weekly hours on one page, both from a single setup
 * query. Types are added and edited in the sheet of useTypeForm, whereas the hours are only read
 * here and a press on them leads to the bookings tool. Both ways of editing hang on openForm:
 * where it is missing, the add button is gone and the rows of hours get no press handler.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { CallSettings } from '@/contract/bookings';
import { ampm } from '@/core/format/callTime';
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { bookingSetupQuery } from '@/core/queries/bookings';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Stack } from '@/kit/page/Stack';
import { ListState } from '@/kit/states/ListState';

import { bookingsToolHref } from '../callHrefs';
import { ManageSell17Block4 as YourHoursLabel } from '../designs/ManageSell17';
import { CallTypes } from './CallTypes';
import { useTypeForm } from './useTypeForm';
import { runLabel, runs } from './weekdayRuns';

/** The calls on offer and the hours for them, at a glance. */
export function CallsPhone({ communityId }: { communityId: string }) {
  const words = useStrings().convEventsManage.manageSell17;
  const router = useRouter();
  const query = useQuery(bookingSetupQuery(communityId));
  // The sheet is drawn outside the branch on query.data, so it doesn't depend on whether the setup
  // has loaded.
  const { openForm, sheet } = useTypeForm(communityId);
  return (
    <ManagePage
      title={fmt(words.title10Calls, '1')}
      purpose={words.purposeCallTypesMembers}
      communityId={communityId}
      right={openForm && <TopButton kitIcon="plus" label={words.labelAdd} onPress={() => openForm(null)} />}
    >
      {query.data ? (
        <Stack>
          <CallTypes communityId={communityId} types={query.data.types} openForm={openForm} />
          <YourHoursLabel />
          <Hours
            settings={query.data.settings}
            onEdit={openForm && (() => router.push(bookingsToolHref(communityId, 'edit')))}
          />
        </Stack>
      ) : (
        <ListState query={query} />
      )}
      {sheet}
    </ManagePage>
  );
}

/**
 * Turns the settings into rows that all share one press handler. Weekdays are grouped into runs,
 * with a row for each, and without any weekday a placeholder row stands in for them.
 */
function Hours({ settings, onEdit }: { settings: CallSettings; onEdit?: () => void }) {
  const { callsManage, convEventsManage, events } = useStrings();
  const { hours } = callsManage;
  const words = convEventsManage.manageSell17;
  // There is a single start and end time for the whole week, so every run shows the same hours. A
  // buffer of 0 is falsy and is worded as no gap instead of 0 minutes.
  const { weekdays, startTime, endTime, bufferMinutes, minNoticeHours } = settings;
  return (
    <FormCard>
      {weekdays.length === 0 ? (
        <FormRow label={hours.days} placeholder={hours.noDays} onPress={onEdit} />
      ) : null}
      {runs(weekdays).map((run) => (
        <FormRow
          key={run[0]}
          label={runLabel(run, hours.run)}
          value={hours.run(ampm(startTime), ampm(endTime))}
          onPress={onEdit}
        />
      ))}
      <FormRow
        label={words.labelGapBetweenCalls}
        value={bufferMinutes ? events.book.minutes(bufferMinutes) : hours.noGap}
        onPress={onEdit}
      />
      <FormRow
        label={words.labelBookAtLeast}
        value={hours.ahead(minNoticeHours)}
        hint={words.helpTimesShowIn}
        onPress={onEdit}
      />
    </FormCard>
  );
}
