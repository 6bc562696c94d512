/*
 * Lists a member's own calls to come and past chats with one creator, as two sections of the
 * consult page. Each fetches its own data, filters it while rendering and leaves nothing behind,
 * not even a heading, when no row is left. Rows only lead on to the booking or the chat.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { myBookingsQuery } from '@/core/queries/bookings';
import { allSessionsQuery } from '@/core/queries/consults';
import { toHref } from '@/shell/toHref';

import { chatMinutes, creditRupees } from '../billing';
import { InRow, RowsCard } from '../cards/rows';
import { isLive } from '../chat/consultChat';
import { consultHref } from '../consultHrefs';
import { dayTime } from '../consultTimes';
import { Section } from '../pieces/Section';

/**
 * A cap for this page only; the section's action opens the whole history.
 */
const SHOWN_CHATS = 3;

/** Calls with this creator that are still to come. */
export function MyCalls({ communityId }: { communityId: string }) {
  const router = useRouter();
  const words = useStrings().convConsult.chat;
  const { data = [], dataUpdatedAt } = useQuery(myBookingsQuery());
  // The bookings are those of all communities, so they are narrowed to this one here. A call is
  // measured by its end, not its start, so one that is under way still has its row.
  const coming = data.filter(
    (call) =>
      call.communityId === communityId &&
      call.status === 'confirmed' &&
      Date.parse(call.endsAt) > platformTime(dataUpdatedAt),
  );
  if (coming.length === 0) return null;
  return (
    <Section text={words.myCalls}>
      <RowsCard>
        {coming.map(({ id, type, startsAt }) => (
          <InRow
            key={id}
            icon="cal"
            title={type.title}
            meta={dayTime(startsAt)}
            onPress={() => router.push(toHref(`/community/${communityId}/events/bookings/${id}`))}
          />
        ))}
      </RowsCard>
    </Section>
  );
}

export function MyChats({ communityId }: { communityId: string }) {
  const router = useRouter();
  const words = useStrings().convConsult.chat;
  // Requests that were never picked up have no startedAt and are left out, as is a chat that is
  // still live.
  const over = (useQuery(allSessionsQuery(communityId)).data ?? []).filter(
    (session) => !isLive(session) && session.startedAt,
  );
  if (over.length === 0) return null;
  const open = (page: string) => router.push(consultHref(communityId, page));
  // The cut comes after the filter, so a live or unanswered session doesn't use up one of the
  // three rows. The amount is what was billed less what was given back, at the session's own
  // credit price: 20 billed and 5 returned at 150 paise are 15 credits, shown as ₹23.
  return (
    <Section text={words.myChats} action={words.all} onAction={() => open('history')}>
      <RowsCard>
        {over.slice(0, SHOWN_CHATS).map((session) => (
          <InRow
            key={session.id}
            icon="chat"
            title={dayTime(session.createdAt)}
            meta={words.chatMeta(
              chatMinutes(session),
              creditRupees(session.billedCredits - session.refundedCredits, session.paisePerCredit),
            )}
            onPress={() => open(session.id)}
          />
        ))}
      </RowsCard>
    </Section>
  );
}
