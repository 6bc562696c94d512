import { useInfiniteQuery } from '@tanstack/react-query';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { AlertKind, AlertPost } from '@/contract/alertPosts';
import { useAllPages } from '@/core/cache/useAllPages';
import { useDay } from '@/core/clock/useTimely';
import { dayMonth } from '@/core/format/dates/dayWords';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { deadlineOf } from '@/core/posts/deadlineOf';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { alertsQuery } from '@/core/queries/alertPosts';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Press } from '@/kit/press/Press';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { AlertBody } from '../card/AlertBody';
import {
  BuyCareer06Block3 as JobTabs,
  BuyCareer06Note as JobsAreRead,
  BuyCareer06Purpose as WhichJobsAreNew,
  BuyCareer06Row as JobLine,
} from '../designs/BuyCareer06';
import { BuyGadget02Block3 as DealTabs, BuyGadget02Purpose as WhoEarnsOnDeals } from '../designs/BuyGadget02';
import {
  BuyTrade07Block3 as TradeTabs,
  BuyTrade07Note as NotAdviceNote,
  BuyTrade07Purpose as TradePurpose,
} from '../designs/BuyTrade07';
import { DAY, postedWords, shortName, shortWeekday } from './alertDates';
import { AppliedJobs, useAppliedJobs } from './AppliedJobs';
import { DealRow, DealsNote } from './DealRow';
import { usePriceAlerts } from './usePriceAlerts';

export interface ListToast {
  text: string;
  action: string;
  onAction: () => void;
}

interface AlertsMemberListProps {
  communityId: string;
  /** The one kind that the community posts. Single alerts of others are drawn by their own. */
  kind: AlertKind;
  creatorName: string;
  onToast?: (toast: ListToast | null) => void;
}

const NEW_DAYS = 7;
const JOB_SEGMENTS = ['new', 'soon', 'saved'] as const;
const TOAST_MS = 5000;

/** The alerts of a community, as its members look through them. */
export function AlertsMemberList({ communityId, kind, creatorName, onToast }: AlertsMemberListProps) {
  const router = useWarmRouter();
  const { alertPosts, nicheA } = useStrings();
  const words = nicheA.alerts;
  const now = useNow(300_000);
  const [seg, setSeg] = useState(0);
  const isJobs = kind === 'job_alert';
  const open = useInfiniteQuery(alertsQuery(communityId, 'open'));
  // What was saved may have closed since, and counts from the start.
  const closed = useInfiniteQuery({ ...alertsQuery(communityId, 'closed'), enabled: isJobs || seg === 1 });
  const applied = useAppliedJobs(communityId, isJobs);
  const prices = usePriceAlerts(communityId);
  const { last } = prices;

  const tell = useEffectEvent(() => {
    if (!last?.deal) return onToast?.(null);
    const { product, pricePaise } = last.deal;
    return onToast?.({
      text: words.alertToast(shortName(product), rupees(pricePaise)),
      action: words.undo,
      onAction() {
        prices.change(last, false);
        prices.forget();
      },
    });
  });
  const forget = useEffectEvent(prices.forget);
  useEffect(() => {
    tell();
    if (!last) return undefined;
    const timer = setTimeout(() => forget(), TOAST_MS);
    return () => clearTimeout(timer);
  }, [last]);

  const asSeen = (alert: AlertPost): AlertPost =>
    deadlineOf(alert.expiresAt, now).unit === 'closed' ? { ...alert, state: 'closed' } : alert;
  const rowsOf = ({ data }: typeof open) => (data?.pages.flatMap(({ alerts }) => alerts) ?? []).map(asSeen);
  const running = rowsOf(open);
  const isNew = ({ publishedAt }: AlertPost) => now - Date.parse(publishedAt) < NEW_DAYS * DAY;
  const isSoon = ({ expiresAt }: AlertPost) => ['gold', 'red'].includes(deadlineOf(expiresAt, now).tone);
  const isSaved = ({ saved }: AlertPost) => saved;
  const segment = JOB_SEGMENTS[seg] ?? 'new';
  // Jobs are counted and sorted here, which takes them all.
  useAllPages(open, isJobs);
  useAllPages(closed, isJobs && segment === 'saved');
  const isWhole = ({ data, hasNextPage }: typeof open) => data !== undefined && !hasNextPage;
  const areOpenRead = isWhole(open);
  const areAllRead = areOpenRead && isWhole(closed);
  // Saved ones stand in both lists: first all of the open ones are read, then the others.
  const isInClosed = isJobs ? segment === 'saved' && !open.hasNextPage : seg === 1;
  const query = isInClosed ? closed : open;
  const shown = {
    new: running.filter(isNew),
    soon: running.filter(isSoon),
    saved: [...running, ...(isJobs ? rowsOf(closed) : [])].filter(isSaved),
  };
  const rows = isJobs ? shown[segment] : rowsOf(query);
  const earlier = isJobs && segment === 'new' ? running.filter((alert) => !isNew(alert)) : [];
  const empty = !isJobs
    ? { title: seg === 0 ? alertPosts.list.noneOpen : alertPosts.list.noneClosed, body: null }
    : segment === 'saved'
      ? { title: words.noneSaved, body: words.noneSavedBody }
      : { title: segment === 'new' ? words.noneNew : words.noneSoon, body: null };

  const openAlert = ({ messageId }: AlertPost) =>
    router.push({
      pathname: '/(app)/community/[id]/alerts/[messageId]',
      params: { id: communityId, messageId },
    });
  const list = (alerts: readonly AlertPost[]) => (
    <FirstRows first={isJobs ? undefined : Infinity} rows={alerts}>
      {(first) => (
        <Rows
          alerts={first}
          onOpen={openAlert}
          dealRow={(alert, i) => (
            <DealRow
              key={alert.messageId}
              alert={alert}
              i={i}
              onOpen={() => openAlert(alert)}
              onAlert={(each) => prices.change(each, !each.priceAlert)}
              busy={prices.isBusy(alert)}
            />
          )}
        />
      )}
    </FirstRows>
  );
  const counts = open.data?.pages[0]?.counts;
  const panel = { seg, onSeg: setSeg, openCount: counts?.open, closedCount: counts?.closed };
  return (
    <Stack>
      {isJobs ? <WhichJobsAreNew purposePart={NEW_DAYS} /> : null}
      {kind === 'deal' ? <WhoEarnsOnDeals purposePart1={creatorName} purposePart2={creatorName} /> : null}
      {kind === 'market_note' ? <TradePurpose /> : null}
      {isJobs ? (
        <JobTabs
          seg={seg}
          onSeg={setSeg}
          newCount={areOpenRead ? shown.new.length : undefined}
          closingSoonCount={areOpenRead ? shown.soon.length : undefined}
          savedCount={areAllRead ? shown.saved.length : undefined}
        />
      ) : null}
      {kind === 'deal' ? <DealTabs {...panel} /> : null}
      {kind === 'market_note' ? <TradeTabs {...panel} /> : null}
      {rows.length > 0 ? (
        list(rows)
      ) : isJobs && query.hasNextPage ? (
        query.isFetchNextPageError ? null : (
          <SkeletonList />
        )
      ) : (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="bell" title={empty.title} body={empty.body} />}
        />
      )}
      {earlier.length > 0 ? <SectionLabel text={words.earlier} /> : null}
      {earlier.length > 0 ? list(earlier) : null}
      {query.isFetchNextPageError ? (
        <ReadFailed tight error={query.error} onRetry={query.fetchNextPage} />
      ) : null}
      {!isJobs && query.hasNextPage && !query.isFetchNextPageError ? (
        <Button
          variant="quiet"
          title={alertPosts.list.more}
          loading={query.isFetchingNextPage}
          onPress={() => void query.fetchNextPage()}
        />
      ) : null}
      {kind === 'deal' && seg === 0 && rows.some(({ deal }) => deal) ? (
        <Note kitIcon="clock" tone="meta">
          <DealsNote rows={rows.filter(({ deal, state }) => deal && state === 'open')} />
        </Note>
      ) : null}
      {applied.length > 0 ? <SectionLabel text={words.yourJobs} /> : null}
      {applied.length > 0 ? <AppliedJobs communityId={communityId} jobs={applied} /> : null}
      {isJobs ? <JobsAreRead /> : null}
      {kind === 'market_note' ? <NotAdviceNote /> : null}
    </Stack>
  );
}

interface RowsProps {
  alerts: readonly AlertPost[];
  onOpen: (alert: AlertPost) => void;
  dealRow: (alert: AlertPost, at: number) => ReactNode;
}

/** Deals and jobs are rows of one card; a market note says too much for a row. */
function Rows({ alerts, onOpen, dealRow }: RowsProps) {
  const rows = alerts.filter(({ deal, jobAlert }) => deal || jobAlert);
  const tile = rows.some(({ deal }) => deal) ? 44 : 36;
  return (
    <>
      {rows.length > 0 ? (
        <Card kind="list">
          {rows.map((alert, at) =>
            alert.deal ? (
              dealRow(alert, at)
            ) : (
              <JobRow key={alert.messageId} alert={alert} at={at} tile={tile} onOpen={() => onOpen(alert)} />
            ),
          )}
        </Card>
      ) : null}
      {alerts
        .filter(({ marketNote }) => marketNote)
        .map((alert, at) => (
          <NoteCard
            key={alert.messageId}
            alert={alert}
            isApart={at > 0 || rows.length > 0}
            onOpen={() => onOpen(alert)}
          />
        ))}
    </>
  );
}

const TONES = ['orange', 'blue', 'violet', 'teal'] as const;

interface JobRowProps {
  alert: AlertPost;
  at: number;
  /** The size of its tile, which lines up with those of deals. */
  tile: number;
  onOpen: () => void;
}

function JobRow({ alert, at, tile, onOpen }: JobRowProps) {
  const locale = useLocale();
  const { closed } = useStrings().alertPosts;
  const now = useNow();
  const { jobAlert: job, expiresAt, state } = alert;
  if (!job) return null;
  const { tone, days } = deadlineOf(expiresAt, now);
  const day = expiresAt && (days < 7 ? shortWeekday(expiresAt, locale) : dayMonth(expiresAt, { locale }));
  const text = state === 'closed' ? closed : day;
  const k = tone === 'gold' || tone === 'red' ? 'tag-gold' : 'tag';
  return (
    <JobLine
      wrap
      row={{
        text: [job.role, job.company].filter(Boolean).join(', '),
        meta: dotted(job.location, job.experience, job.salary),
        leadNode: <KitTile icon="briefcase" tone={TONES[at % TONES.length]} size={tile} />,
        ends: text ? [{ k: state === 'closed' ? 'tag' : k, text }] : [],
      }}
      onOpen={onOpen}
    />
  );
}

function NoteCard({ alert, isApart, onOpen }: { alert: AlertPost; isApart: boolean; onOpen: () => void }) {
  const { c } = useTheme();
  const locale = useLocale();
  const now = useDay();
  return (
    <Press feel="wide" role="button" onPress={onOpen} style={isApart && styles.apart}>
      <Card>
        <AlertBody alert={alert} creator="" text={alert.body} />
        <Text style={[typeStyle('metaTight'), { color: c.meta }]}>
          {dotted(alert.author.name, postedWords(alert.publishedAt, locale, now))}
        </Text>
      </Card>
    </Press>
  );
}

const styles = StyleSheet.create({ apart: { marginTop: 12 } });
