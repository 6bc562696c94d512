/*
 * Lists a community's requests in sections, each row with a button for the next step. One query
 * per lane and the older pages read on demand are merged into one flat list of heads and rows.
 * Nothing is listed until the lanes have each answered or failed; after that a failed lane is
 * reported above the rows of the others. Buttons either open a page of the request or, for paid
 * work, start it right from the list.
 */
import { useQueries } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { WorkLaneRow } from '@/contract/workRequests';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { LANES, workInboxQuery } from '@/core/queries/work';
import { useAuth } from '@/core/session/useAuth';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { CardCell } from '@/kit/cards/CardCell';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Avatar } from '@/kit/people/Avatar';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';

import { useOlderWork } from './useOlderWork';
import { useStartWork } from './useStartWork';
import { inOrder, metaOf, sectionOf, SECTIONS, whenOf, type WorkInboxSection } from './workInbox';

/**
 * The key of a row is its request's id and is used as such: for the link, and to tell which row is
 * being started. The key of a head is its section. `first` and `last` are places within the
 * section, not the list.
 */
type Entry =
  | { kind: 'head'; key: string; section: WorkInboxSection; count: number }
  | { kind: 'row'; key: string; section: WorkInboxSection; row: WorkLaneRow; first: boolean; last: boolean };

const keyOf = ({ key }: Entry) => key;
const kindOf = ({ kind }: Entry) => kind;

/** A request that changed lanes between two answers stands once. */
function entriesOf(rows: readonly WorkLaneRow[]): Entry[] {
  // A later row with the same id replaces the earlier one. The older pages are passed in before
  // the lanes, so the lane's row wins: older A, older B, lane A leaves the lane's A and the older
  // B, which are then sorted.
  const all = inOrder([...new Map(rows.map((row) => [row.id, row])).values()]);
  return SECTIONS.flatMap((section) => {
    // Filtering keeps the sorted order within a section. A section without rows gets no head.
    const own = all.filter((row) => sectionOf(row) === section);
    if (own.length === 0) return [];
    return [
      { kind: 'head', key: section, section, count: own.length } as const,
      ...own.map((row, at) => {
        // Of three rows the first has only `first`, the second neither and the third only `last`.
        // A single row has both.
        const place = { first: at === 0, last: at === own.length - 1 };
        return { kind: 'row', key: row.id, section, row, ...place } as const;
      }),
    ];
  });
}

/** All requests of a community, filed by what its creator has to do next. */
export function WorkInboxScreen({ communityId }: { communityId: string }) {
  const router = useRouter();
  const strings = useStrings();
  const words = strings.work.inbox;
  const now = useNow();
  const myId = useAuth(({ session }) => session?.account.id);
  const may = useMay(communityId);
  const paddingBottom = useSafeBottom() + 28;
  const start = useStartWork(communityId);
  // The results come in the order of LANES, which also decides whose row wins when two lanes hold
  // the same request.
  const lanes = useQueries({ queries: LANES.map((lane) => workInboxQuery(communityId, lane)) });
  const older = useOlderWork(communityId);
  // Serves both pulling down and trying again after a failure. It reads the lanes only; the older
  // pages have their own retry at the foot.
  const readAgain = () => lanes.forEach((lane) => void lane.refetch());
  // A lane that failed is no longer pending, so one failure does not hold back the rows of the
  // other lanes.
  const isWaiting = lanes.some(({ isPending }) => isPending);
  // Only a lane with nothing to show counts. If a later refresh fails, its earlier rows stay and
  // no error takes the head.
  const failed = lanes.find(({ data, error }) => error && !data);
  // Nothing jumps: the sections of the last lane may belong on top.
  const rows = isWaiting
    ? []
    : entriesOf([{ data: older }, ...lanes].flatMap(({ data }) => data?.requests ?? []));
  // Paths are relative to the community, without a leading slash.
  const go = (path: string) => router.push(toHref(`/(app)/community/${communityId}/${path}`));

  // Gives a row its button by section. The row itself opens the request whatever its button does.
  function buttonOf(section: WorkInboxSection, { id, delivery, settlesAt }: WorkLaneRow) {
    const open = () => go(`work/${id}`);
    switch (section) {
      case 'problems':
        // It was answered: the member has the next word.
        if (settlesAt) return { title: words.open, onPress: open } as const;
        return { title: words.reply, miniTone: 'd', onPress: open } as const;
      // Goes straight to the price form and skips the request page.
      case 'new':
        return { title: words.quote, miniTone: 'soft', onPress: () => go(`work/${id}/quote`) } as const;
      // Starts without leaving the list. The id given here becomes `start.variables`, by which
      // only this row's button shows the wait.
      case 'paid':
        return { title: words.start, miniTone: 'soft', onPress: () => start.mutate(id) } as const;
      // The title names the work that is due for a parcel or for files, but both lead to the
      // request, not to a form.
      case 'making':
        return {
          title: delivery === 'parcel' ? words.photos : words.deliver,
          miniTone: 'soft',
          onPress: open,
        } as const;
      default:
        return { title: words.open, onPress: open } as const;
    }
  }

  const empty = (
    <EmptyState
      kitIcon="pen"
      title={words.none}
      action={words.seeStyles}
      onAction={() => go('made-to-order')}
    />
  );
  // The page does not scroll because the list does. Until the lanes are settled the head gets
  // neither data nor an error, so an early failure is not shown over lanes still loading. An error
  // of the older pages takes the place of their button. The first label is found by comparing
  // objects, so the list has to draw the very entries of `rows`.
  return (
    <ManagePage
      scroll={false}
      communityId={communityId}
      title={words.title}
      section={strings.work.mto.section}
      right={
        <>
          {may('creator') ? (
            <TopButton kitIcon="wallet" label={words.money} onPress={() => go('commissions')} />
          ) : null}
          {may('products.manage') ? (
            <TopButton kitIcon="settings" label={words.settings} onPress={() => go('work/settings')} />
          ) : null}
        </>
      }
    >
      <List
        {...{ rows, keyOf, kindOf }}
        contentStyle={{ paddingBottom }}
        scrollBar={false}
        onRefresh={readAgain}
        refreshing={!isWaiting && lanes.some(({ isRefetching }) => isRefetching)}
        head={
          failed || rows.length === 0 ? (
            <ListState
              query={{
                data: isWaiting || failed ? undefined : rows,
                error: isWaiting ? null : failed?.error,
                refetch: readAgain,
              }}
              empty={empty}
            />
          ) : null
        }
        foot={
          older.error ? (
            <ReadFailed tight error={older.error} onRetry={older.refetch} />
          ) : older.hasMore && rows.length > 0 ? (
            <Button
              variant="quiet"
              title={strings.orders.team.older}
              loading={older.isLoading}
              onPress={older.readMore}
            />
          ) : null
        }
        draw={(entry) =>
          entry.kind === 'head' ? (
            <SectionLabel
              first={!failed && entry === rows[0]}
              text={words.sections[entry.section]}
              count={entry.count}
            />
          ) : (
            <CardCell first={entry.first} last={entry.last}>
              {entry.first ? null : <Hair />}
              <Row
                wrap
                leading={<Avatar name={entry.row.requesterName} size={40} shape="disc" />}
                title={
                  <Text variant="rowTitle" numberOfLines={2}>
                    {entry.row.title ?? strings.work.type.custom}
                  </Text>
                }
                meta={metaOf(strings, entry.row, myId)}
                onPress={() => go(`work/${entry.key}`)}
                right={
                  <View style={styles.end}>
                    <Text variant="caption" tone="meta">
                      {whenOf(strings, entry.row, now)}
                    </Text>
                    <RowButton
                      {...buttonOf(entry.section, entry.row)}
                      name={entry.row.requesterName}
                      loading={start.isPending && start.variables === entry.key}
                    />
                  </View>
                }
              />
            </CardCell>
          )
        }
      />
    </ManagePage>
  );
}

interface RowButtonProps {
  title: string;
  /**
   * Used for the spoken label only: many rows carry the same button title, and the name tells them
   * apart.
   */
  name: string;
  /**
   * Left out where nothing presses the creator, such as a problem that was already answered.
   */
  miniTone?: 'd' | 'soft';
  loading: boolean;
  onPress: () => void;
}

/**
 * `name` is taken out before the rest is spread, so it does not reach the button as a prop.
 */
const RowButton = ({ name, ...button }: RowButtonProps) => (
  <View>
    <Button variant="mini" full={false} aria-label={`${button.title}: ${name}`} {...button} />
  </View>
);

/**
 * The time and the button keep their width, and a long title has to give way.
 */
const styles = StyleSheet.create({ end: { alignItems: 'flex-end', gap: 6, flexShrink: 0 } });
