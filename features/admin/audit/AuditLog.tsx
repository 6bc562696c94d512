/*
 * Shows a community's log as cards of rows under day labels, with chips to filter it, a download
 * button and a page for a pressed row. Pages from the query are merged by id, filtered by chip,
 * grouped by auditDays and flattened into lines for the List. The filter works on the phone over
 * loaded pages only, so an effect keeps asking for more until a display is filled or the log ends.
 * Pressing a row keeps it in state, and AuditEntry then takes the list's place until it is closed.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { Stack as Route, useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { AuditRow } from '@/contract/audit';
import { useDay } from '@/core/clock/useTimely';
import { shortDate, timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { auditLogQuery } from '@/core/queries/administration';
import { useMutation } from '@/core/writes/useMutation';
import { onStepBack } from '@/device/window/onStepBack';
import { BesideTools } from '@/features/studio/BesideTools';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { CardCell } from '@/kit/cards/CardCell';
import { CreatorFilterChips } from '@/kit/creatorTools/CreatorFilterChips';
import { showToast } from '@/kit/dialogs/showToast';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { RowEnd } from '@/kit/rows/RowEnd';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { loadNextPage, NextPageFoot } from '@/kit/states/NextPageFoot';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { pageX } from '@/kit/theme/sizes';

import { AuditEntry } from './AuditEntry';
import { AUDIT_CHIPS, auditActionText, type AuditChip, auditDays, auditKind, whoOf } from './auditRules';
import { exportAuditCsv } from './exportAuditCsv';

/**
 * The List takes one flat array, so day labels and rows are lines of one kind or the other.
 * `first` and `last` tell CardCell where a day's card begins and ends.
 */
type Line =
  | { key: string; kind: 'day'; text: string }
  | { key: string; kind: 'row'; row: AuditRow; first: boolean; last: boolean };

/** Rows that fill a display, with some to scroll. */
const SCREENFUL = 15;

/** What was done in a community, and by whom. */
export function AuditLog({ communityId }: { communityId: string }) {
  const words = useStrings().growth.audit;
  const { top } = useSafeAreaInsets();
  const paddingBottom = useSafeBottom() + 28;
  // Used on the phone alone: it is not part of the query, so another chip filters the same pages
  // anew.
  const [chip, setChip] = useState<AuditChip>('all');
  const [opened, open] = useState<AuditRow | null>(null);
  // A step back closes the opened row instead of leaving the log. With no row opened nothing is
  // registered, and the step back does what it otherwise would. The callback changes with
  // `opened`, so the effect runs again on opening and closing.
  useFocusEffect(useCallback(() => (opened ? onStepBack(() => open(null)) : undefined), [opened]));
  // 'always' asks again on each mount, even when the cached pages still count as fresh.
  const query = useInfiniteQuery({ ...auditLogQuery(communityId, null), refetchOnMount: 'always' });
  const who = (row: AuditRow) => whoOf(row, words);
  // The export gets the community and the naming of actors, not the rows on the page, so the chip
  // has no effect on the file.
  const save = useMutation({
    mutationFn: () => exportAuditCsv(communityId, who),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });

  // What happens while somebody reads pushes a row into two pages.
  const all = new Map(query.data?.pages.flatMap(({ rows }) => rows.map((row) => [row.id, row] as const)));
  const now = useDay();
  // A Map keeps a repeated id at its first place but takes the later copy, so the order of the
  // pages holds and List keys stay unique. Merging comes before the filter, so SCREENFUL is
  // measured in distinct rows.
  const rows = [...all.values()].filter(({ action }) => auditKind(action, chip));
  // With a chip on, a page may bring few matches or none: 4 found among those loaded is below 15,
  // so another page is asked for. A failed page stops this, or the effect would ask again without
  // end.
  const needsMore = rows.length < SCREENFUL && query.hasNextPage && !query.isFetchNextPageError;
  const { isFetching, fetchNextPage } = query;
  // While a request runs nothing is asked. When it ends `isFetching` changes, the effect runs
  // again, and the next page follows if there are still too few rows.
  useEffect(() => {
    if (needsMore && !isFetching) void fetchNextPage();
  }, [needsMore, isFetching, fetchNextPage]);

  // This return has to stay below the hooks, which must run in the same order whether or not a row
  // is opened. The query and the chip live in this component, so they are still there when the
  // list comes back.
  if (opened)
    return (
      <BesideTools communityId={communityId}>
        <Route.Screen options={{ headerShown: false }} />
        <AuditEntry
          row={opened}
          who={who(opened)}
          action={auditActionText(opened.action, words)}
          topInset={top}
          onBack={() => open(null)}
        />
      </BesideTools>
    );

  // auditDays gives "today" and "yesterday" as keys, not as text. Another key is missing here and
  // goes to shortDate as a date.
  const names: Record<string, string> = { today: words.today, yesterday: words.yesterday };
  // auditDays joins neighbours only, so one day could come twice. The first row's id keeps the
  // labels' keys apart, and that row exists because no day is made without one.
  const lines = auditDays(rows, now).flatMap((day): Line[] => [
    { key: `${day.key} ${day.rows[0]!.id}`, kind: 'day', text: names[day.key] ?? shortDate(day.key) },
    ...day.rows.map((row, at) => ({
      key: row.id,
      kind: 'row' as const,
      row,
      first: at === 0,
      last: at === day.rows.length - 1,
    })),
  ]);
  // ListState gets this for when there is nothing to list. Under a chip it says that none of this
  // kind were found, and leaves out the body that belongs to an empty log.
  const empty = (
    <EmptyState
      kitIcon="clock"
      title={chip === 'all' ? words.none : words.noneOfKind}
      body={chip === 'all' ? words.noneBody : null}
    />
  );
  return (
    <ManagePage
      title={words.title}
      communityId={communityId}
      purpose={words.purpose}
      scroll={false}
      right={<TopButton kitIcon="download" label={words.export} onPress={() => save.mutate()} />}
    >
      <View style={styles.list}>
        <List
          rowStyle={styles.row}
          rows={lines}
          keyOf={({ key }) => key}
          kindOf={({ kind }) => kind}
          contentStyle={{ paddingBottom }}
          scrollBar={false}
          onRefresh={() => void query.refetch()}
          refreshing={query.isRefetching && !query.isFetchingNextPage}
          head={
            <View style={{ gap: 14 }}>
              <CreatorFilterChips
                options={AUDIT_CHIPS.map((key) => ({ key, label: words.chips[key] }))}
                value={chip}
                onChange={setChip}
              />
              {rows.length === 0 && needsMore ? <SkeletonList /> : null}
              {rows.length === 0 && !needsMore ? <ListState query={query} empty={empty} /> : null}
            </View>
          }
          draw={(line) => {
            // A label has no card around it. The check also narrows `line`, so the row's fields
            // can be read below.
            if (line.kind === 'day') return <SectionLabel text={line.text} />;
            const { row, first, last } = line;
            // Each row is a cell of its own, joined into a card by `first` and `last`. The Hair
            // stands above each row but the first, so a day of one row has no line in it.
            return (
              <CardCell first={first} last={last}>
                {first ? null : <Hair />}
                <Row
                  wrap
                  leading={<PersonPhoto name={who(row)} size={36} />}
                  title={`${who(row)} ${auditActionText(row.action, words)}`}
                  meta={row.subject}
                  right={<RowEnd time={timeOf(row.createdAt)} />}
                  onPress={() => open(row)}
                />
              </CardCell>
            );
          }}
          foot={<NextPageFoot query={query} />}
          onNearEnd={() => loadNextPage(query)}
        />
      </View>
    </ManagePage>
  );
}

const styles = StyleSheet.create({
  // To the window's edges, where strips of chips and the cards' shadows end.
  list: { flex: 1, marginHorizontal: -pageX },
  row: { paddingHorizontal: pageX },
});
