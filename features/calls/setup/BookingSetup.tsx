/*
 * Draws the page where a team manages its calls: the types on offer, the weekly hours and the list
 * of bookings. Two queries for the community feed it, one for the setup and one for the bookings,
 * and each part shows its own loading or failure state. Types and hours sit in the list's head,
 * above the booking rows. The openForm handler from useTypeForm also decides who may edit: without
 * it there is no add action and no hours form.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { bookingListQuery, bookingSetupQuery } from '@/core/queries/bookings';
import { ManagePage } from '@/features/studio/ManagePage';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useJoinCall } from '@/shell/useJoinCall';

import { isAhead, isLive, latestFirst, runsOver, soonestFirst } from '../bookingRules';
import { BookingRow } from '../manage/BookingRow';
import { useBookingSheets } from '../manage/useBookingSheets';
import { CallTypes } from './CallTypes';
import { HoursForm } from './HoursForm';
import { useTypeForm } from './useTypeForm';

/** Call types, hours and bookings on one page. */
export function BookingSetup() {
  const { callsManage: words } = useStrings();
  const { id, title } = useCommunityParams();
  const now = useNow();
  const join = useJoinCall(id);
  const bottom = useSafeBottom();
  const setup = useQuery(bookingSetupQuery(id));
  const list = useQuery(bookingListQuery(id));
  const { openForm, sheet } = useTypeForm(id);
  const sheets = useBookingSheets(id);
  // Until the answer is there this is empty, and so is rows. The head then hands the query itself
  // to ListState, which can tell a pending or failed answer from a list without bookings.
  const all = list.data ?? [];
  // The same test splits the bookings, once as it is and once negated, so each booking lands in
  // one half. What is ahead comes first with the nearest on top, and the rest follows with the
  // most recent on top.
  const rows = [
    ...all.filter((booking) => isAhead(booking, now)).toSorted(soonestFirst),
    ...all.filter((booking) => !isAhead(booking, now)).toSorted(latestFirst),
  ];
  // Archived types don't count. With nothing on offer the label carries no add action, because
  // CallTypes then draws an empty state with its own.
  const hasTypes = setup.data?.types.some(({ archived }) => !archived);

  const head = (
    <Stack style={styles.head}>
      <SectionLabel
        first
        text={words.types}
        action={hasTypes && openForm ? words.addType : undefined}
        onAction={() => openForm?.(null)}
      />
      {setup.data ? (
        <CallTypes communityId={id} types={setup.data.types} openForm={openForm} />
      ) : (
        <ListState query={setup} />
      )}
      {setup.data && openForm ? <SectionLabel text={words.hours.title} /> : null}
      {setup.data && openForm ? <HoursForm communityId={id} setup={setup.data} /> : null}
      <SectionLabel text={words.bookings} />
      {rows.length === 0 ? (
        <ListState
          query={list}
          empty={<EmptyState tight kitIcon="cal" title={words.noBookings} body={words.noBookingsBody} />}
        />
      ) : null}
    </Stack>
  );
  return (
    <ManagePage title={title || words.title} communityId={id} scroll={false}>
      <List
        rows={rows}
        keyOf={(booking) => booking.id}
        head={head}
        contentStyle={{ paddingBottom: 24 + bottom }}
        draw={(booking) => (
          <BookingRow
            booking={booking}
            live={isLive(booking, now) || runsOver(booking, now)}
            first={booking === rows[0]}
            last={booking === rows.at(-1)}
            onJoin={join}
            onCancel={sheets.mayOpen(booking) ? sheets.askToCancel : undefined}
          />
        )}
      />
      {sheet}
      {sheets.sheet}
    </ManagePage>
  );
}

const styles = StyleSheet.create({ head: { paddingTop: 12 } });
