/*
 * Decides who may see the earnings and draws them for a creator. `Earnings` picks between the
 * closed door and `OwnerEarnings`, which waits for the role, loads the summary and shows one of
 * three views by the `view` parameter. `Main` turns that summary into the landing view, in a wide
 * or a narrow layout, with one breakdown sheet for both. In the narrow layout `Latest` loads its
 * statement lines by a query of its own.
 */
import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { EarningsSummary } from '@/contract/earnings';
import { lazyPart } from '@/core/boot/lazyPart';
import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { groupConsultMinutes } from '@/core/format/ledgerLines';
import { wholeRupees } from '@/core/format/money';
import { payoutAccount } from '@/core/format/payoutAccount';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { earningsQuery, earningsStatementQuery } from '@/core/queries/earnings';
import { ManagePage } from '@/features/studio/ManagePage';
import { MoreButton } from '@/kit/buttons/MoreButton';
import { Card } from '@/kit/cards/Card';
import { useWideShell } from '@/kit/layout/windowKind';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { goToTab } from '@/shell/goToTab';
import { LoadFailed } from '@/shell/LoadFailed';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { CloserLook } from './CloserLook';
import { ManageMoney01Card as HeldMoney, ManageMoney01Section1 as LastDays } from './designs/ManageMoney01';
import { Breakdown, EarnedLine } from './EarnedLine';
import { EarningsStatement } from './EarningsStatement';
import { Invoices } from './Invoices';
import { lastDaysRows } from './lastDays';
import { LedgerRow } from './LedgerRow';
import { NextPayout } from './NextPayout';
import { heldBackBy, ReadyMoney } from './ReadyMoney';
import { Sources } from './Sources';
import { useExportSales } from './useExportSales';

/**
 * Imported on demand, so narrow screens need not load the tablet layout.
 */
const MoneyTablet = lazyPart(async () => (await import('./MoneyTablet')).MoneyTablet);

/** The money desk of a creator. The rest of the team finds a closed door. */
export function Earnings() {
  useKeepTabBar('studio');
  const { id } = useCommunityParams();
  const { query } = useMyCommunities();
  const isCreator = useMay(id)('creator');
  // The door closes only once the list of communities has loaded and shows another role. While it
  // loads, or if it failed, `OwnerEarnings` is drawn, so a creator is not turned away because of a
  // bad connection.
  return query.isSuccess && !isCreator ? <OwnerOnly communityId={id} /> : <OwnerEarnings />;
}

/**
 * Needs no earnings data, so it can be drawn without asking the server for any.
 */
export function OwnerOnly({ communityId }: { communityId: string }) {
  const {
    earnings,
    manageTab: { home },
  } = useStrings();
  return (
    <ManagePage title={earnings.title} communityId={communityId} section={home.money}>
      <EmptyState
        icon="lock"
        kitIcon="lock"
        title={earnings.ownerOnly}
        body={earnings.ownerOnlyBody}
        action={earnings.backToManage}
        actionVariant="secondary"
        onAction={() => goToTab(PLACE_HREF.studio)}
      />
    </ManagePage>
  );
}

/**
 * Compared with the width of the whole window, not of this page: 1199 gives one column, 1200 gives
 * two.
 */
const TWO_COLUMNS = 1200;

/**
 * Until the role is known the summary query is disabled and has neither data nor error, which ends
 * in the skeleton below. If the communities cannot be loaded the query runs anyway, and its own
 * answer or error decides what is shown.
 */
function OwnerEarnings() {
  const { id, view } = useCommunityParams();
  const router = useRouter();
  const {
    earn,
    earnings,
    manageTab: { home },
  } = useStrings();
  const isCreator = useMay(id)('creator');
  const { all, query } = useMyCommunities();
  // The rest of the team has nothing to read here: who somebody is comes first, unless that cannot be had.
  const summary = useQuery({ ...earningsQuery(), enabled: isCreator || query.isError });
  const own = all.filter(({ role }) => role === 'creator');
  // With more than one community of their own, the creator gets other words for the purpose, a
  // choice among the invoices and a name on the export.
  const several = own.length > 1;
  const exportSales = useExportSales();
  // Any other value of the parameter, also a missing one, falls back to the landing view.
  const tab = view === 'invoices' || view === 'source' ? view : null;
  // Beside the tools two columns need a large window.
  const columns = useWindowDimensions().width >= TWO_COLUMNS;
  // False until the summary is there, so the purpose line shows during loading and goes away if
  // the payout turns out to be held back.
  const isHeldBack = summary.data ? heldBackBy(summary.data) !== null : false;
  return (
    <ManagePage
      title={tab ? earnings.tabs[tab] : earnings.title}
      communityId={id}
      section={home.money}
      purpose={tab || isHeldBack ? null : earn.purpose(several)}
      roomy={!tab && columns}
      right={
        <MoreButton
          items={[
            {
              key: 'report',
              icon: 'download',
              label: earnings.taxReport,
              // The name is passed only where there are several communities to tell apart.
              onPress: () =>
                exportSales.mutate({
                  id,
                  name: several ? own.find((each) => each.id === id)?.name : undefined,
                }),
            },
            {
              key: 'insights',
              icon: 'chart',
              label: earnings.insights,
              onPress: () => router.push({ pathname: '/community/[id]/insights', params: { id } }),
            },
          ]}
        />
      }
    >
      {summary.data ? (
        <>
          {tab === 'invoices' ? (
            <Invoices communities={several ? own : [{ id, name: '' }]} first={id} />
          ) : null}
          {tab === 'source' ? <Sources /> : null}
          {tab ? null : <Main e={summary.data} communityId={id} columns={columns} />}
        </>
      ) : summary.error ? (
        <LoadFailed error={summary.error} onRetry={() => void summary.refetch()} />
      ) : (
        <SkeletonList variant="money" count={4} />
      )}
    </ManagePage>
  );
}

interface MainProps {
  e: EarningsSummary;
  communityId: string;
  columns: boolean;
}

/**
 * Works out the shared pieces once, before the layouts part, so that wide and narrow screens show
 * the same rows, account and reason.
 */
function Main({ e, communityId, columns }: MainProps) {
  const strings = useStrings();
  const { earnings, manageTab, today } = strings;
  // Both layouts open the breakdown through this state; the sheet is mounted only while it is
  // true.
  const [isOpen, setOpen] = useState(false);
  const niche = useMine(communityId)?.niche;
  // The same function runs again for the breakdown with `rupees` as its formatter, so both lists
  // have the same rows and differ only in how amounts are written.
  const rows = lastDaysRows(e, niche, strings);
  // Nothing goes to an account that the bank does not know: another one has to be added.
  const reached = e.payoutAccount?.status === 'failed' ? null : e.payoutAccount;
  const account = payoutAccount(reached, today.upi, today.bank, true);
  // Only missing verification has its own wording here; every other case, also that of no hold at
  // all, gets the general reason.
  const isUnverified = heldBackBy(e) === 'verification';
  const heldWhy = isUnverified ? earnings.reasonWord.unverified : manageTab.wide.money.heldWhy;
  const isWide = useWideShell();
  const links = <CloserLook communityId={communityId} />;
  const breakdown = isOpen ? (
    <Breakdown e={e} rows={lastDaysRows(e, niche, strings, rupees)} onClose={() => setOpen(false)} />
  ) : null;
  // The tablet layout gets the finished pieces as props. `Latest` and the cards below belong to
  // the narrow layout only.
  if (isWide) {
    const shown = { e, communityId, account, heldWhy, rows, links, columns };
    return (
      <>
        <MoneyTablet {...shown} onEarned={() => setOpen(true)} />
        {breakdown}
      </>
    );
  }
  // The held card needs a held amount and a payout that is not held back as a whole. With
  // `heldPaise` at 0, or with `heldBackBy` naming a reason, it is left out.
  return (
    <View style={styles.blocks}>
      <ReadyMoney e={e} communityId={communityId} account={account} />
      {e.heldPaise > 0 && heldBackBy(e) === null ? (
        <HeldMoney
          rows1={[
            {
              text: earnings.heldPart(wholeRupees(e.heldPaise)),
              meta: heldWhy,
              lead: { k: 'io', dir: 'out', icon: 'lock' },
            },
          ]}
        />
      ) : null}
      <LastDays lastDaysTitle={earnings.last30} lastDays={rows} />
      <Card kind="list">
        <EarnedLine e={e} onPress={() => setOpen(true)} />
      </Card>
      <NextPayout e={e} account={account} heldWhy={heldWhy} />
      {links}
      <Latest communityId={communityId} />
      {breakdown}
    </View>
  );
}

/**
 * Counted after grouping, so it limits the rows on screen and not the lines fetched.
 */
const FEW = 5;

/** The newest lines; the whole statement takes their place when it is asked for. */
function Latest({ communityId }: { communityId: string }) {
  const { earnings } = useStrings();
  const [isWhole, setWhole] = useState(false);
  const statement = useInfiniteQuery(earningsStatementQuery({ window: '30d', type: 'all' }));
  // Grouping can turn many lines into one, so it runs over all loaded pages together and before
  // the cut. Until the first page arrives the list is empty.
  const grouped = groupConsultMinutes(statement.data?.pages.flatMap((page) => page.lines) ?? []);
  const lines = grouped.slice(0, FEW);
  // One long chat may fill a whole page with its minutes.
  const { hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = statement;
  // If a first page shrinks to 2 rows, 2 is less than 5 and the next page is fetched. This ends
  // with five rows, with the last page or with a failed fetch; without that last condition a
  // failure would be retried again and again.
  const isShort = lines.length < FEW && hasNextPage && !isFetching && !isFetchNextPageError;
  // During a fetch `isShort` turns false and afterwards true again if rows are still lacking. That
  // change is what runs the effect for each further page.
  useEffect(() => {
    if (isShort) void fetchNextPage();
  }, [isShort, fetchNextPage]);
  // Nothing sets this back, so the whole statement stays until the component is unmounted.
  if (isWhole) {
    return (
      <View>
        <SectionLabel text={earnings.statement} />
        <EarningsStatement communityId={communityId} />
      </View>
    );
  }
  return (
    <View>
      <SectionLabel text={earnings.latest} action={earnings.all} onAction={() => setWhole(true)} />
      {lines.length ? (
        <Card kind="list">
          {lines.map((line) => (
            <LedgerRow key={line.id} line={line} communityId={communityId} />
          ))}
        </Card>
      ) : (
        <ListState
          query={statement}
          empty={<EmptyState kitIcon="wallet" title={earnings.noLines} body={earnings.noLinesBody} />}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ blocks: { gap: 12 } });
