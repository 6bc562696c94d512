/*
 * Lists an event's attendees or its waitlist, and lets the host search, check in, take back a
 * check-in, refund, or ask for an address or number. Rows are worked out on each render from the
 * `dashboard` prop: one list is chosen, filtered by the typed words, then given subtitles. The
 * polling query's result isn't read here; it is run for the refetch. Presses go from `AttendeeRow`
 * to the check-in hooks, while a need sets `asked`, which opens `GuestSheet`.
 */
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { EventAttendee, EventDashboardData } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { holdsWords } from '@/contract/agreed/holdsWords';
import { useStrings } from '@/core/locale/useStrings';
import { eventDashboardQuery } from '@/core/queries/events';
import { useScreenPoll } from '@/core/realtime/polling';
import { Segmented } from '@/kit/choices/Segmented';
import { showToast } from '@/kit/dialogs/showToast';
import { SearchField } from '@/kit/fields/SearchField';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { isSecondTap } from '@/kit/press/secondTap';
import { EmptyState } from '@/kit/states/EmptyState';

import { useEventRights } from '../useEventRights';
import { attendeeLine, guestName } from './attendeeLine';
import { AttendeeRow } from './AttendeeRow';
import { type GuestNeed, GuestSheet } from './GuestSheet';
import { useCheckIn, useTakeBackCheckIn } from './useCheckIn';
import { useRefundTicket } from './useRefundTicket';

/** Those who have booked, or those who wait. It fills its page and scrolls by itself. */
export function GuestList({ dashboard, head }: { dashboard: EventDashboardData; head?: ReactNode }) {
  const { events, eventsMore, eventTools } = useStrings();
  const words = eventTools.people;
  const { communityId, id: eventId, waitlistEnabled, myTicket } = dashboard.event;
  const { mayRefund, isCreator } = useEventRights(communityId);
  const checkIn = useCheckIn({ communityId, eventId });
  const takeBack = useTakeBackCheckIn({ communityId, eventId });
  const refund = useRefundTicket({ communityId, eventId });
  const bottom = useSafeBottom();
  // Until the doors close others book, and colleagues let people in: no alert tells of that.
  useQuery({ ...eventDashboardQuery(communityId, eventId), refetchInterval: useScreenPoll(30_000) });
  // Holds the guest as they were when the button was tapped, together with the need. Undefined
  // means the sheet is closed.
  const [asked, setAsked] = useState<{ guest: EventAttendee; need: GuestNeed }>();
  // Guests share their number with the creator alone.
  const isByPhone = dashboard.event.kind === 'online' && dashboard.event.delivery === 'phone' && isCreator;

  // Gives at most one need for each confirmed guest. A kit address comes first, so on an event
  // held by phone a guest with one gets the address button and not the number. `need` is also the
  // key of the button's title in `words`.
  function needOf({ status, kitAddress }: EventAttendee) {
    if (status !== 'confirmed') return null;
    const need = kitAddress && mayRefund ? 'address' : isByPhone ? 'number' : null;
    return need && { title: words[need], onPress: (guest: EventAttendee) => setAsked({ guest, need }) };
  }

  const [shown, setShown] = useState<(typeof LISTS)[number]>('attendees');
  const [typed, setTyped] = useState('');
  const guests = dashboard[shown];
  // Measured before filtering, so the search field doesn't vanish when typing narrows 30 guests to
  // 2. If the list itself falls from 12 to 11, the field goes and the text left in `typed` is
  // ignored, or it would hide guests with no way to clear it.
  const isLong = guests.length >= LONG;
  const found = guests.filter((guest) =>
    holdsWords([guestName(guest), guest.alias, guest.code], isLong ? typed : ''),
  );
  // Grouped over the whole list and not over `found`: of two guests with one name, each keeps the
  // code in the subtitle even when the search leaves only one of them. As `found` comes from
  // `guests`, the lookup below always hits a group.
  const names = Map.groupBy(guests, guestName);
  // `first` and `last` follow the filtered rows, so the card has its proper ends during a search
  // too.
  const rows = found.map((attendee, at, all) => ({
    attendee,
    // Two guests of one name have the code that stands on their ticket.
    subtitle: dotted(
      attendeeLine(attendee, at, { events, eventsMore }),
      names.get(guestName(attendee))!.length > 1 && attendee.code,
    ),
    first: at === 0,
    last: at === all.length - 1,
  }));

  // Failure comes back as a value with `problem`, not only as an exception, so it is tested first.
  // A guest whom a colleague let in meanwhile gets the neutral "already in" toast instead of a
  // success.
  async function checkInNow(attendee: EventAttendee) {
    const outcome = await checkIn(attendee.code);
    if ('problem' in outcome)
      showToast(outcome.problem, { icon: 'alert', tone: 'failed', sub: guestName(attendee) });
    else if (outcome.checkedInNow) showToast(words.isIn(guestName(attendee)), { icon: 'check' });
    else showToast(eventTools.scan.alreadyIn, { icon: 'info', sub: guestName(attendee) });
  }

  // Reached only for confirmed guests, as `AttendeeRow` gives others no `onPress`. The direction
  // is chosen from the `checkedInAt` of the row as drawn.
  function press(attendee: EventAttendee) {
    if (!attendee.checkedInAt) void checkInNow(attendee);
    // Of two quick taps, the second takes nothing back.
    else if (!isSecondTap(0)) takeBack(attendee);
  }

  // The switch between the lists also stays while the waitlist is shown, even if it has emptied
  // and waitlisting is off; otherwise there would be no way back to the attendees. The empty state
  // says "not found" only when a search is really in force.
  const list = (
    <List
      rows={rows}
      keyOf={({ attendee }) => attendee.ticketId}
      draw={(row) => (
        <AttendeeRow
          {...row}
          need={needOf(row.attendee)}
          onPress={press}
          onRefund={mayRefund && row.attendee.ticketId !== myTicket?.id ? refund : undefined}
        />
      )}
      scrollBar={false}
      contentStyle={{ paddingBottom: bottom + 24 }}
      head={
        <View style={styles.head}>
          {head}
          {waitlistEnabled || dashboard.waitlist.length > 0 || shown === 'waitlist' ? (
            <Segmented
              kind="value"
              label={words.title}
              options={LISTS.map((key) => ({ key, label: `${words[key]} · ${dashboard[key].length}` }))}
              value={shown}
              onChange={setShown}
            />
          ) : null}
          {isLong ? <SearchField placeholder={words.search} value={typed} onChangeText={setTyped} /> : null}
          {rows.length === 0 ? (
            <EmptyState
              kitIcon="users"
              title={
                isLong && typed.trim()
                  ? words.notFound
                  : shown === 'attendees'
                    ? words.none
                    : words.noneWaiting
              }
            />
          ) : null}
        </View>
      }
    />
  );
  return (
    <>
      {list}
      {asked ? <GuestSheet {...asked} event={dashboard.event} onClose={() => setAsked(undefined)} /> : null}
    </>
  );
}

/**
 * Each entry is at once a field of the dashboard, a key in `words` and a segment, in this order. A
 * new one needs all of these.
 */
const LISTS = ['attendees', 'waitlist'] as const;
/** From this many guests on nobody at a door finds a name by scrolling. */
const LONG = 12;

const styles = StyleSheet.create({ head: { gap: 12, paddingBottom: 12 } });
