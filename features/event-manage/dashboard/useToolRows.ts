/*
 * Builds the list of tool rows for one event, each with its text, icon, a line of detail and a
 * function that opens it. Status, kind, price and rights are first boiled down to a few flags. Two
 * queries, for refund requests and intake forms, run only if their rows could appear. Each row is
 * then written as a condition followed by the row, and the conditions that fail are dropped at the
 * end.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { EventDashboardData } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { intakeFormsQuery } from '@/core/queries/intake';
import type { RowItem } from '@/kit/design/RowItem';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TileTone } from '@/kit/theme/tileTones';
import { toHref } from '@/shell/toHref';

import { type EventTool, eventToolHref, manageEventsHref } from '../manageHrefs';
import { eventRefundsQuery } from '../money/moneyCalls';
import { useEventRights } from '../useEventRights';

/**
 * A row that carries its own way of opening, so the page can call open without knowing which tool
 * it is.
 */
export interface ToolRow extends RowItem {
  open: () => void;
}

/** The ways to those tools that this event has a use for. */
export function useToolRows({ event, attendees, counts }: EventDashboardData, onMeetingLink?: () => void) {
  const router = useRouter();
  const { eventTools, convEventsManage, intake } = useStrings();
  const { page, list, people, scan, tiers, money, refunds, meeting } = eventTools;
  const { communityId, id, kind, status } = event;
  const { mayChange, mayRefund, seesMoney } = useEventRights(communityId);
  // Tickets are or were on offer. Drafts and cancelled events fall outside, and most guest and
  // money rows go with them.
  const isOut = status === 'published' || status === 'completed';
  // Guests who have paid stay, and may want their money back, also once it is free.
  const isPaid = isOut && (event.pricePaise > 0 || event.bookedPaise > 0);
  // Governs both the fetching of requests and the refunds row, so the two can't drift apart.
  const decides = isPaid && mayRefund;
  const isAhead = status === 'draft' || status === 'published';
  const requests = useQuery({ ...eventRefundsQuery(communityId, id), enabled: decides }).data?.requests;
  // Open requests, leaving out one for the reader's own ticket. Until the query answers this is
  // undefined, which, like 0, gives the neutral line without red.
  const toDecide = requests?.filter(
    (request) => request.status === 'open' && request.ticketId !== event.myTicket?.id,
  ).length;
  // Only a form owned by this event and answered at least once yields a row.
  const asked = useQuery({ ...intakeFormsQuery(communityId), enabled: isOut && mayChange }).data?.find(
    (form) => form.ownerType === 'event' && form.ownerId === id && form.answerCount > 0,
  );
  const late = attendees.filter(({ paymentState }) => paymentState === 'late').length;

  // Returns a function, so nothing navigates until the row is pressed.
  const go = (path: string) => () => router.navigate(toHref(path));
  const tool = (name: EventTool) => go(eventToolHref(event, name));
  // An urgent detail moves from meta to metaType, in red. The text doubles as the key, so two rows
  // of one list must not share a title.
  const row = (
    text: string,
    icon: KitIconName,
    tone: TileTone,
    open: () => void,
    meta: string,
    urgent = false,
  ): ToolRow => ({
    key: text,
    text,
    lead: { k: 'tile', icon, tone },
    chevron: true,
    open,
    ...(urgent ? { metaType: { text: meta, tone: 'red' } } : { meta }),
  });
  // With 36 guests and 3 waiting there are two parts joined by a dot; with nobody waiting the
  // second is false and gets filtered out.
  const guests = [list.noLimit(attendees.length), counts.waitlisted > 0 && page.waiting(counts.waitlisted)];
  // The order here is the order on screen. A draft has no guest, scan or money rows, but may have
  // tiers, rooms and the meeting link, which turns red while no link is set. The last row has no
  // condition, so the list is never empty.
  const rows = [
    isOut &&
      event.callSessionId !== null &&
      row(
        page.goLive,
        'video',
        'red',
        go(`/community/${communityId}/live/${event.callSessionId}`),
        page.goLiveLine,
      ),
    isOut && row(people.title, 'users', 'blue', tool('people'), guests.filter(Boolean).join(' · ')),
    // Whoever wrote of asthma or an allergy believes that the hosts know.
    asked && {
      ...row(
        intake.answers.pane,
        'list',
        'gold',
        go(`/community/${communityId}/intake/answers?formId=${asked.id}`),
        asked.title,
      ),
      ...(asked.unopened > 0 && { ends: [{ k: 'cnt' as const, text: String(asked.unopened) }] }),
    },
    isOut &&
      kind !== 'online' &&
      row(scan.title, 'qr', 'teal', tool('scan'), scan.count(counts.checkedIn, counts.confirmed)),
    isAhead &&
      kind === 'online' &&
      event.delivery === 'link' &&
      onMeetingLink &&
      row(
        meeting.meetingTitle,
        'video',
        'teal',
        onMeetingLink,
        event.meetingUrl || page.noLink,
        !event.meetingUrl,
      ),
    mayChange &&
      row(tiers.title, 'ticket', 'violet', tool('tiers'), event.tiers.map(({ name }) => name).join(' · ')),
    isPaid &&
      seesMoney &&
      row(money.title, 'rupee', 'green', tool('money'), late ? page.late(late) : page.nobodyLate, late > 0),
    decides &&
      row(
        refunds.title,
        'receipt',
        'orange',
        tool('refunds'),
        toDecide ? page.toDecide(toDecide) : page.requestsLine,
        !!toDecide,
      ),
    (kind === 'trip' || kind === 'camp') &&
      row(convEventsManage.manageSell36.titleRooms, 'home', 'pink', tool('rooms'), page.roomsLine),
    isOut &&
      row(page.asMember, 'eye', 'gold', go(`/community/${communityId}/events/${id}`), page.asMemberLine),
    row(page.allEvents, 'cal', 'blue', go(manageEventsHref(communityId)), page.allEventsLine),
  ];
  // A failed condition may leave false or undefined; either becomes an empty array and vanishes,
  // which also narrows the type to ToolRow.
  return rows.flatMap((each) => each || []);
}
