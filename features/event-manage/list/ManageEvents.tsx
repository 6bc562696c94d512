import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Event } from '@/contract/event';
import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { manageEventsQuery } from '@/core/queries/events';
import { useShareItem } from '@/features/share/useShareItem';
import { ManagePage } from '@/features/studio/ManagePage';
import { isTempId } from '@/core/realtime/tempMessageId';
import { TopButton } from '@/kit/buttons/TopButton';
import { CardCell } from '@/kit/cards/CardCell';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';
import type { Strings } from '@/strings/Strings';

import { manageEventHref, manageEventsHref } from '../manageHrefs';
import { useEventRights } from '../useEventRights';
import { isOver, ManageEventRow } from './ManageEventRow';

type Line =
  | { kind: 'label'; key: string; text: string; count: number; first: boolean }
  | { kind: 'event'; key: string; event: Event; index: number; last: boolean };

function linesOf(events: Event[], now: number, words: Strings['eventTools']['list']): Line[] {
  const byStart = events.toSorted((a, b) => byText(a.startsAt, b.startsAt));
  const out = byStart.filter(({ status }) => status !== 'draft');
  const isPast = (event: Event) => event.status === 'cancelled' || isOver(event, now);
  const groups: [string, Event[]][] = [
    [words.drafts, byStart.filter(({ status }) => status === 'draft')],
    [words.coming, out.filter((event) => !isPast(event))],
    [words.past, out.filter(isPast).toReversed()],
  ];
  return groups
    .filter(([, group]) => group.length > 0)
    .flatMap(([text, group], at): Line[] => [
      { kind: 'label', key: text, text, count: group.length, first: at === 0 },
      ...group.map((event, index): Line => ({
        kind: 'event',
        key: event.id,
        event,
        index,
        last: index === group.length - 1,
      })),
    ]);
}

/** The team's list of a community's events. */
export function ManageEvents({ communityId }: { communityId: string }) {
  const router = useRouter();
  const words = useStrings().eventTools.list;
  const query = useQuery(manageEventsQuery(communityId));
  const { mayChange } = useEventRights(communityId);
  const share = useShareItem(communityId);
  const bottom = useSafeBottom();
  const now = useNow(60_000);
  const lines = linesOf(query.data ?? [], now, words);
  const add = () => router.push(toHref(`${manageEventsHref(communityId)}/new`));
  const open = ({ id }: Event) => {
    if (!isTempId(id)) router.push(toHref(manageEventHref(communityId, id)));
  };
  const onShare = share ? ({ id, title }: Event) => void share({ slug: 'event', id, title }) : undefined;
  const empty = (
    <EmptyState
      kitIcon="cal"
      title={words.none}
      body={words.noneBody}
      action={mayChange ? words.add : null}
      onAction={add}
    />
  );
  return (
    <ManagePage
      title={words.title}
      communityId={communityId}
      scroll={false}
      right={mayChange && <TopButton solid kitIcon="plus" label={words.add} onPress={add} />}
    >
      <List
        rows={lines}
        keyOf={({ key }) => key}
        kindOf={({ kind }) => kind}
        draw={(line) =>
          line.kind === 'label' ? (
            <SectionLabel text={line.text} count={line.count} first={line.first} />
          ) : (
            <CardCell first={line.index === 0} last={line.last}>
              <ManageEventRow
                event={line.event}
                index={line.index}
                over={isOver(line.event, now)}
                begun={Date.parse(line.event.startsAt) <= now}
                onOpen={open}
                onShare={onShare}
              />
            </CardCell>
          )
        }
        head={lines.length === 0 ? <ListState query={query} empty={empty} /> : null}
        scrollBar={false}
        contentStyle={{ paddingBottom: bottom + 24 }}
        onRefresh={() => void query.refetch()}
      />
    </ManagePage>
  );
}
