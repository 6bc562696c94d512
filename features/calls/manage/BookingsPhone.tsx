/*
 * Sorts a community's bookings into today's, later and past calls and draws the chosen group as
 * one scrolling list on the phone. The list answer is split by the booking rules and the current
 * time, so rows change group as the clock moves, without a new fetch. Each row goes through
 * `draw`, which picks its button; a press then either joins the call or opens the sheet held by
 * `useBookingSheets`. With no bookings at all, the tabs give way to an empty state that depends on
 * whether any call type is still offered.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { Fragment, useState } from 'react';

import type { CallBooking } from '@/contract/bookings';
import { inIndia } from '@/core/format/inIndia';
import { indiaClock } from '@/core/format/indiaClock';
import { istDayKey } from '@/core/format/dayKeys';
import { useStrings } from '@/core/locale/useStrings';
import { bookingListQuery, bookingSetupQuery } from '@/core/queries/bookings';
import { whenWords } from '@/features/events/calls/callWords';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { showToast } from '@/kit/dialogs/showToast';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import type { RowItem } from '@/kit/design/RowItem';
import { List } from '@/kit/list/List';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useJoinCall } from '@/shell/useJoinCall';

import { isAhead, isLive, latestFirst, mayStillBeHeld, runsOver, soonestFirst } from '../bookingRules';
import { bookingsToolHref } from '../callHrefs';
import { ManageSell16Block2 as DayTabs, ManageSell16Row as BookedCallRow } from '../designs/ManageSell16';
import { useTypeForm } from '../setup/useTypeForm';
import { Piece } from './Piece';
import { useBookingSheets } from './useBookingSheets';

/** The calls that members have booked: today's, later ones, and those that are over. */
export function BookingsPhone({ communityId }: { communityId: string }) {
  const strings = useStrings();
  const { callsManage: words, convEventsManage, events } = strings;
  const design = convEventsManage.manageSell16;
  const router = useRouter();
  const now = useNow();
  const join = useJoinCall(communityId);
  const bottom = useSafeBottom();
  const query = useQuery(bookingListQuery(communityId));
  // True when each type is archived and also when there are no types, as `every` holds for an
  // empty array. It stays undefined until the setup has loaded, which picks the plain "no
  // bookings" state below.
  const offersNone = useQuery(bookingSetupQuery(communityId)).data?.types.every(({ archived }) => archived);
  const { openNote, mayChange, mayOpen, sheet } = useBookingSheets(communityId);
  // Nobody has chosen the hours yet in which members can book from now on.
  const typeForm = useTypeForm(communityId, () => {
    showToast(words.firstSaved);
    router.push(bookingsToolHref(communityId, 'edit'));
  });
  // Undefined until a tab is tapped, so that the default tab can still follow the data as it
  // arrives.
  const [picked, setPicked] = useState<number>();

  const all = query.data ?? [];
  // Both times become day keys in Indian time, so a phone set to another zone still agrees on what
  // is today.
  const isToday = ({ startsAt }: CallBooking) => istDayKey(startsAt) === istDayKey(now);
  // Who lost the line, or was late, finds the way back where the call was.
  const isOpen = (booking: CallBooking) => isAhead(booking, now) || mayStillBeHeld(booking, now);
  // An open booking goes to `today` or `later`, all others to `past`; no booking is in two groups.
  // Open calls run soonest first, past ones latest first.
  const ahead = all.filter(isOpen).toSorted(soonestFirst);
  const today = ahead.filter(isToday);
  const later = ahead.filter((booking) => !isToday(booking));
  const past = all.filter((booking) => !isOpen(booking)).toSorted(latestFirst);
  // With 0 calls today and 3 later, the page starts on tab 1. A tapped tab 0 is kept, since `??`
  // only replaces undefined.
  const seg = picked ?? (today.length === 0 && later.length > 0 ? 1 : 0);
  // Today's page looks a little further, so that a call that was just booked is seen.
  const nextUp = seg === 0 ? later.slice(0, 5) : [];
  const shown = [today, later, past][seg] ?? [];

  // `among` must be the very array being drawn, because the rounded corners of `Piece` are found
  // by comparing objects with its first and last entry.
  function draw(booking: CallBooking, among: CallBooking[]) {
    const { status, type, startsAt, meetingUrl, with: member } = booking;
    const live = isLive(booking, now);
    // Only a confirmed video call without a link asks for one, and only from those who may change
    // calls.
    const needsLink = mayChange && status === 'confirmed' && type.mode === 'video' && !meetingUrl;
    // Joining wins over adding a link: a live call that has no link still shows the join button.
    // One that merely runs over keeps that button, but not in the primary look.
    const joins = live || runsOver(booking, now);
    const label = joins ? events.booking.join : needsLink ? events.booking.addLink : null;
    const it: RowItem = {
      text: member.name,
      meta: `${isToday(booking) ? inIndia(indiaClock(startsAt), strings) : whenWords(startsAt, strings)} · ${type.title}`,
      lead: { k: 'photo', name: member.name, uri: publicAssetUrl(member.avatarKey) },
      action: label ? { label, primary: live } : undefined,
      ends:
        status === 'pending' || status === 'cancelled'
          ? [{ k: status === 'pending' ? 'tag-gold' : 'tag-red', text: events.booking.status[status] }]
          : [],
      chevron: mayOpen(booking) && !label,
    };
    return (
      <Piece first={booking === among[0]} last={booking === among.at(-1)}>
        <BookedCallRow
          wrap
          it={it}
          onOpen={mayOpen(booking) ? () => openNote(booking) : undefined}
          onAction={() => (joins ? join(booking) : openNote(booking))}
        />
      </Piece>
    );
  }

  // Without types the useful step is to add one, otherwise to look at the calendar. The first
  // action stays away while `openForm` is missing.
  const empty = offersNone ? (
    <EmptyState
      kitIcon="video"
      title={words.noTypes}
      action={typeForm.openForm && words.addType}
      onAction={() => typeForm.openForm?.(null)}
    />
  ) : (
    <EmptyState
      kitIcon="cal"
      title={words.noBookings}
      body={words.noBookingsBody}
      action={design.labelCalendar}
      onAction={() => router.push(bookingsToolHref(communityId, 'calls'))}
    />
  );
  const head = (
    <Stack style={{ paddingVertical: 12 }}>
      {all.length > 0 ? (
        <DayTabs seg={seg} onSeg={setPicked} todayCount={today.length} upcomingCount={later.length} />
      ) : (
        <ListState query={query} empty={empty} />
      )}
      {all.length > 0 && shown.length === 0 ? (
        <EmptyState tight kitIcon="cal" title={[words.noneToday, words.noneComing, words.nonePast][seg]} />
      ) : null}
    </Stack>
  );
  // Shown below today's rows, or below the "none today" state once tab 0 is picked by hand. It is
  // a group of its own, so `nextUp` is passed for the corners.
  const foot = nextUp.length > 0 && (
    <>
      <SectionLabel text={words.nextUp} />
      {nextUp.map((booking) => (
        <Fragment key={booking.id}>{draw(booking, nextUp)}</Fragment>
      ))}
    </>
  );
  return (
    <ManagePage
      title={design.titleBookings}
      communityId={communityId}
      scroll={false}
      right={
        <TopButton
          kitIcon="cal"
          label={design.labelCalendar}
          onPress={() => router.push(bookingsToolHref(communityId, 'calls'))}
        />
      }
    >
      <List
        rows={shown}
        keyOf={({ id }) => id}
        draw={(booking) => draw(booking, shown)}
        head={head}
        foot={foot}
        contentStyle={{ paddingBottom: 24 + bottom }}
      />
      {sheet}
      {typeForm.sheet}
    </ManagePage>
  );
}
