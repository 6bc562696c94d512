import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { EventTicket } from '@/contract/event';
import { useSuspended } from '@/core/communities/useSuspended';
import { dotted } from '@/core/format/dotted';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { AskSeller } from '@/features/help/AskSeller';
import { ChangeAnswers } from '@/features/intake/ChangeAnswers';
import { IntakePrompt } from '@/features/intake/IntakePrompt';
import { FlowPage } from '@/features/market/kit/FlowPage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { StepLine } from '@/kit/rows/StepLine';
import { useNow } from '@/kit/useNow';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';
import type { Strings } from '@/strings/Strings';

import { bookableUntil } from '../booking/bookingRules';
import { RefundNote } from '../booking/RefundNote';
import { useTicketCall } from '../booking/useTicketCall';
import { whenWords } from '../calls/callWords';
import { TicketFacts } from '../facts/TicketFacts';
import { EventRecording } from '../recordings/EventRecording';
import { AddToWallet } from './AddToWallet';
import { paidPaise, waitsForRefund } from './cancelKind';
import { CancelTicket } from './CancelTicket';
import { instalmentSteps, partWords } from './instalmentSteps';
import { KitCard } from './KitCard';
import { PassCard } from './PassCard';
import { ticketHref } from './ticketHref';
import { isOpenAtDoor, isStreamOver } from './ticketQuery';
import { TicketRows } from './TicketRows';
import { WayIn } from './WayIn';

const TAG_TONES = {
  confirmed: 'mint',
  pending: 'gold',
  waitlisted: 'gold',
  cancelled: 'danger',
  refunded: 'plain',
} as const;

const hasBegun = ({ event }: EventTicket, now: number) => Date.parse(event.startsAt) <= now;

function noteOf(ticket: EventTicket, strings: Strings, now: number, host: string) {
  const words = strings.events.ticket;
  if (ticket.status === 'refunded') return words.moneyBack;
  if (ticket.event.status === 'cancelled') return strings.community.events.state.meansCancelled;
  if (ticket.status === 'cancelled') return words.notValid;
  if (ticket.status === 'waitlisted')
    return bookableUntil(ticket.event) > now ? words.inLine(ticket.waitlistPosition ?? 0) : null;
  if (ticket.status === 'pending')
    return words.heldUntil(whenWords(ticket.nextDue?.dueAt ?? ticket.event.startsAt, strings));
  if (!waitsForRefund(ticket, ticket.event, now))
    return isStreamOver(ticket.event) ? strings.eventBooking.over : null;
  const asked = hasBegun(ticket, now) ? words.notAnswered(host) : words.refundAsked;
  return ticket.nextDue ? `${asked} ${words.partCanWait}` : asked;
}

interface TicketBodyProps {
  ticket: EventTicket;
  host: string;
  detail: boolean;
}

export function TicketBody({ ticket, host, detail }: TicketBodyProps) {
  const strings = useStrings();
  const { ticket: words, tiers } = strings.events;
  const router = useRouter();
  const { event, status, instalments } = ticket;
  const nextPart = instalments.find(({ paidAt }) => !paidAt);
  const call = useTicketCall(event, (before) => {
    const paid = before.instalments.find(({ paidAt }) => !paidAt);
    if (paid) showToast(dotted(partWords(paid), words.paid), { icon: 'check', tone: 'done' });
  });
  const now = useNow();
  const admits = status === 'confirmed' && isOpenAtDoor(event, now);
  // Nobody can pay there for now, and the day by which to pay moves on meanwhile.
  const { suspended } = useSuspended(event.communityId);
  const due = event.status === 'cancelled' || suspended ? null : ticket.nextDue;
  const note = suspended && status === 'pending' ? null : noteOf(ticket, strings, now, host);
  // A guest from outside has no chat there, and the host may not come.
  const mayAskHost = status === 'confirmed' && paidPaise(ticket) > 0;
  const isComing = status === 'confirmed' && event.status === 'published';
  const asked = [{ ownerType: 'event', ownerId: event.id }] as const;
  const price =
    ticket.pricePaise > 0
      ? dotted(rupees(ticket.pricePaise), refundedWords(ticket.refundedPaise, strings))
      : tiers.free;
  const facts = [
    [words.tier, ticket.tierName] as const,
    ...(ticket.seatNumber === null ? [] : [[words.seat, String(ticket.seatNumber)] as const]),
    [words.price, price] as const,
  ];
  const bar = due ? (
    <>
      {call.error ? <Note tone="red" kitIcon="alert" text={call.error} /> : null}
      <Button
        send
        title={call.label ?? words.pay(rupees(due.amountPaise))}
        loading={call.busy}
        onPress={() => call.book({}, due.amountPaise)}
      />
    </>
  ) : null;
  return (
    <FlowPage
      bar={bar}
      sum={due ? dotted(nextPart?.label, words.due(shortDate(asInIndia(due.dueAt)))) : undefined}
      amount={due ? rupees(due.amountPaise) : undefined}
    >
      <PassCard
        title={event.title}
        startsAt={event.startsAt}
        tag={
          <Tag
            label={status === 'confirmed' && ticket.checkedInAt ? words.checkedIn : words.status[status]}
            tone={TAG_TONES[status]}
          />
        }
        code={admits && !detail ? ticket.code : null}
      >
        <TicketFacts facts={facts} />
      </PassCard>
      {ticket.nextDue ? <SuspendedNotice communityId={event.communityId} /> : null}
      {note ? <Note tone="meta" kitIcon="info" text={note} /> : null}
      {isComing ? <IntakePrompt communityId={event.communityId} owners={asked} /> : null}
      {admits && detail ? (
        <Button
          variant="secondary"
          kitIcon="qr"
          title={words.showTicket}
          onPress={() => router.push(ticketHref(event.communityId, ticket.id))}
        />
      ) : null}
      {admits ? <AddToWallet ticketId={ticket.id} /> : null}
      {instalments.length > 0 && (status === 'confirmed' || status === 'pending') ? (
        <View>
          <SectionLabel text={words.payments} />
          <Card>
            <StepLine flushEnd steps={instalmentSteps(instalments, words)} />
          </Card>
        </View>
      ) : null}
      {due && status === 'pending' ? <RefundNote until={event.refundUntil} host={host} now={now} /> : null}
      <EventRecording event={event} host={host} />
      <WayIn event={event} ticketId={status === 'confirmed' ? ticket.id : undefined} />
      <TicketRows ticket={ticket} />
      <ChangeAnswers
        communityId={event.communityId}
        owners={asked}
        closed={!isComing || hasBegun(ticket, now)}
      />
      <KitCard ticket={ticket} host={host} />
      <CancelTicket ticket={ticket} />
      {mayAskHost ? (
        <AskSeller
          communityId={event.communityId}
          productId={event.productId ?? event.id}
          title={event.title}
        />
      ) : null}
    </FlowPage>
  );
}
