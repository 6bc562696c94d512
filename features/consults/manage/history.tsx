/*
 * Builds two views of a community's finished chats from the same query of its sessions: one for a
 * member, with what was spent, and one for the team, with what was earned and a choice of month.
 * Both drop sessions that are still open, work out three totals from the rest and pass rows and
 * totals to one shared page. That page shows a loading state until there is data, then one card of
 * rows under the totals. Tapping a row opens its chat.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { ConsultSession } from '@/contract/consults';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { allSessionsQuery } from '@/core/queries/consults';
import { CardCell } from '@/kit/cards/CardCell';
import { StatTiles } from '@/kit/cards/StatTiles';
import { Segmented } from '@/kit/choices/Segmented';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { PageLoad } from '@/kit/states/PageLoad';
import { gap, pageX } from '@/kit/theme/sizes';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { chatMinutes, creditRupees, shortMoney } from '../billing';
import { consultHref } from '../consultHrefs';
import { daySpan, dayTime, inMonth, talkShort } from '../consultTimes';
import { useConsultBack } from '../chat/useConsultBack';

/**
 * Cancelled sessions count as past and get a row, though they add nothing to the number of chats
 * that ran.
 */
const isPast = ({ status }: ConsultSession) => status === 'ended' || status === 'cancelled';
/**
 * A session can end without ever having started. Such a one is listed, but it is not counted as
 * run and its row says so instead of giving minutes and money.
 */
const hasRun = ({ status, startedAt }: ConsultSession) => status === 'ended' && startedAt !== null;

/**
 * Refunded credits come off before the price is applied: 10 billed and 2 refunded at 500 paise
 * each make 8 × 500 = 4000 paise.
 */
export const spentPaise = (s: Pick<ConsultSession, 'billedCredits' | 'refundedCredits' | 'paisePerCredit'>) =>
  (s.billedCredits - s.refundedCredits) * s.paisePerCredit;

/**
 * Starting from 0 lets an empty list add up to 0; without it, reduce would throw.
 */
const sum = (values: readonly number[]) => values.reduce((total, each) => total + each, 0);

interface HistoryProps {
  communityId: string;
}

/** The chats that I have had here, and what they came to. */
export function MyConsults({ communityId }: HistoryProps) {
  const words = useStrings().nicheA.consultManage.history;
  const query = useQuery(allSessionsQuery(communityId));
  // Empty while the query has no data. The totals below are then worked out as zeros, but the page
  // shows its loading state in their place.
  const past = query.data?.filter(isPast) ?? [];
  return (
    <Page communityId={communityId} title={words.mine} query={query} sessions={past} none={words.noneMine}>
      <StatTiles
        stats={[
          { label: words.ran, value: String(past.filter(hasRun).length) },
          { label: words.talked, value: talkShort(60 * sum(past.map(chatMinutes))) },
          { label: words.spent, value: rupees(sum(past.map(spentPaise))) },
        ]}
      />
    </Page>
  );
}

/** The chats that the team has given, by the month. */
export function StaffHistory({ communityId }: HistoryProps) {
  useKeepTabBar('studio');
  const now = useNow(60_000);
  const words = useStrings().nicheA.consultManage.history;
  const query = useQuery(allSessionsQuery(communityId));
  // Kept in this component alone, so the choice starts at 'all' whenever the page is mounted anew.
  const [month, setMonth] = useState<'all' | 'this' | 'last'>('all');
  const all = query.data?.filter(isPast) ?? [];
  // The month goes by when a session was created, not by when it ran. The choice of month depends
  // on the unfiltered list: if it depended on this one, an empty month would remove the control
  // and leave no way back to the others.
  const past = all.filter(({ createdAt }) => inMonth(createdAt, month, now));
  return (
    <Page
      staff
      communityId={communityId}
      title={words.staff}
      query={query}
      sessions={past}
      none={words.noneStaff}
      above={
        all.length > 0 ? (
          <Segmented
            options={(['all', 'this', 'last'] as const).map((key) => ({ key, label: words.months[key] }))}
            value={month}
            onChange={setMonth}
          />
        ) : null
      }
    >
      <StatTiles
        stats={[
          { label: words.ran, value: String(past.filter(hasRun).length) },
          { label: words.talked, value: talkShort(60 * sum(past.map(chatMinutes))) },
          {
            label: words.earned,
            value: shortMoney(sum(past.map(({ earnedPaise = 0 }) => earnedPaise))),
            tone: 'mint',
          },
        ]}
      />
    </Page>
  );
}

interface PageProps extends HistoryProps {
  title: string;
  query: ReturnType<typeof useQuery<ConsultSession[]>>;
  /**
   * Already filtered by the caller. The page takes only the loading state from the query, so both
   * must come from the same data.
   */
  sessions: readonly ConsultSession[];
  /** What an empty list says. */
  none: string;
  /**
   * Decides whom a row names and whether its money is what was earned or what was paid.
   */
  staff?: boolean;
  /**
   * Stays in place when the list is empty, unlike the totals.
   */
  above?: React.ReactNode;
  /** What all of them came to. */
  children: React.ReactNode;
}

function Page({ communityId, title, query, sessions, none, staff = false, above, children }: PageProps) {
  const back = useConsultBack(communityId);
  const words = useStrings().nicheA.consultManage.history;
  // Goes to the content of the list, so that the last row can scroll clear of the bottom edge; the
  // screen's own bottom padding is set to 0 for this.
  const paddingBottom = useSafeBottom() + 28;
  const top = <SubTop title={title} onBack={back} />;
  // Asks for data rather than for success: if a later read fails, the list that was loaded before
  // stays on the page.
  if (!query.data)
    return (
      <Screen bar={top}>
        <PageLoad query={query} communityId={communityId} />
      </Screen>
    );
  // The list does the scrolling, so the screen must not. Each row draws its own slice of the card,
  // and the first and last are found by comparing objects, which works because the list is given
  // this same array.
  return (
    <Screen scroll={false} padded={false} style={styles.body} bar={top}>
      <List
        rows={sessions}
        keyOf={({ id }) => id}
        rowStyle={styles.row}
        contentStyle={{ paddingTop: 12, paddingBottom }}
        head={
          <Stack style={styles.head}>
            {above}
            {sessions.length > 0 ? children : <EmptyState kitIcon="chat" title={words.none} body={none} />}
          </Stack>
        }
        draw={(session) => (
          <CardCell first={session === sessions[0]} last={session === sessions.at(-1)}>
            {session === sessions[0] ? null : <Hair />}
            <PastChat communityId={communityId} session={session} staff={staff} />
          </CardCell>
        )}
      />
    </Screen>
  );
}

function PastChat({
  communityId,
  session,
  staff,
}: HistoryProps & { session: ConsultSession; staff: boolean }) {
  const router = useRouter();
  const words = useStrings().nicheA.consultManage.history;
  const { id, creator, member, createdAt, startedAt, endedAt, rating, earnedPaise = 0 } = session;
  // The team sees the member, by alias where there is no name; the member sees the creator.
  const other = staff ? { name: member.name ?? member.alias, avatarKey: member.avatarKey } : creator;
  // The member's sum is built from the credits left after refunds and the price of one, the same
  // figures that feed the total above.
  const money = staff
    ? rupees(earnedPaise)
    : creditRupees(session.billedCredits - session.refundedCredits, session.paisePerCredit);
  const line = hasRun(session) ? words.line(chatMinutes(session), money) : words.notHeld;
  // A span needs both ends. A chat that lacks either, such as one cancelled before it began, shows
  // when it was created.
  const when = startedAt && endedAt ? daySpan(startedAt, endedAt) : dayTime(createdAt);
  // Missing parts are dropped before joining, so a chat without a rating leaves no dangling dot.
  // The team's rows put the time on a line above these facts, as their title is taken by the name.
  const facts = [line, rating && `${rating.stars} ★`].filter(Boolean).join(' · ');
  return (
    <Row
      chevron
      wrap
      leading={<PersonPhoto size={44} name={other.name} uri={publicAssetUrl(other.avatarKey)} />}
      title={staff ? other.name : when}
      meta={[staff && when, facts].filter(Boolean).join('\n')}
      onPress={() => router.push(consultHref(communityId, id))}
    />
  );
}

const styles = StyleSheet.create({
  body: { paddingBottom: 0 },
  row: { paddingHorizontal: pageX },
  head: { paddingBottom: gap.block },
});
