/*
 * Holds three pages a member opens from a batch: attendance class by class, replays to watch, and
 * a guardian's consents. Each reads a query, narrows it, and shows either its rows or a ListState
 * that takes the same query, so loading, failure and emptiness are handled in one spot. The first
 * two sit in BatchFrame. The consents page builds its own screen from a query that is not tied to
 * a community, so it does not lean on the batch page being open to the viewer.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { childConsentsQuery } from '@/core/queries/batches';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { FirstRows } from '@/kit/list/FirstRows';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { AttendanceSquares } from '../AttendanceSquares';
import { useBatchSessions, useMyAttendance } from '../batchReads';
import { useOpenReplay } from '../batchWrites';
import type { BatchIds } from './batchCalls';
import { ConsentCard } from './MemberBlocks';
import { BatchFrame } from './BatchFrame';

/**
 * Shared by the three pages as the empty content of their ListState.
 */
const none = (icon: KitIconName, title: string, body: string) => (
  <EmptyState kitIcon={icon} title={title} body={body} />
);

/** Which classes I came to. */
export function MyAttendance(ids: BatchIds) {
  const { c } = useTheme();
  const words = useStrings().batches;
  const query = useMyAttendance(ids.communityId, ids.batchId, true);
  // Places without a session are dropped, so a viewer whose places are all still empty gets the
  // empty state and not a row of blank cards. For each place left, the squares take the first 20
  // sessions and flip them, so the first one stands at the end. With 25 sessions, five have no
  // square, but FirstRows is still given all 25.
  const places = query.data?.filter(({ sessions }) => sessions.length > 0) ?? [];
  return (
    <BatchFrame {...ids} title={words.myAttendance}>
      {() =>
        places.length > 0 ? (
          <Stack>
            {places.flatMap(({ placeId, participantName, sessions, absences }) => [
              participantName ? (
                <SectionLabel key={placeId} text={words.childPlace(participantName)} />
              ) : null,
              <Card key={`${placeId} squares`} compact>
                <AttendanceSquares
                  marks={sessions
                    .slice(0, 20)
                    .toReversed()
                    .map(({ status }) => status)}
                />
              </Card>,
              <FirstRows key={`${placeId} rows`} rows={sessions}>
                {(rows) => (
                  <Card kind="list" divided>
                    {rows.map(({ sessionId, startsAt, status }) => {
                      // Absences are a list of their own, joined by session id. If nobody gave
                      // word for this class, told is undefined and the row has no second line.
                      const told = absences.find((each) => each.sessionId === sessionId);
                      // A session without a status reads as not marked. It keeps the quiet colour,
                      // since red is for a recorded absence alone.
                      return (
                        <Row
                          key={sessionId}
                          wrap
                          title={weekdayDay(startsAt, INDIA)}
                          meta={told?.reason}
                          right={
                            <Text
                              style={[typeStyle('type'), { color: status === 'absent' ? c.red.ink : c.meta }]}
                            >
                              {status ? words[status] : words.notMarked}
                            </Text>
                          }
                        />
                      );
                    })}
                  </Card>
                )}
              </FirstRows>,
            ])}
          </Stack>
        ) : (
          <ListState query={query} empty={none('cal', words.attendanceEmpty, words.attendanceEmptyBody)} />
        )
      }
    </BatchFrame>
  );
}

/** Classes to watch again. */
export function Replays(ids: BatchIds) {
  const router = useRouter();
  const words = useStrings().batches;
  const query = useBatchSessions(ids.communityId, ids.batchId, 'past', 1000);
  // Past classes without a replay are left out, so the empty state can appear even when classes
  // were held.
  const held = query.data?.filter(({ hasReplay }) => hasReplay) ?? [];
  // One mutation serves all the rows. Its variables hold the session id it was last called with,
  // and comparing that to the row's id lets just the pressed button spin.
  const replay = useOpenReplay(ids.communityId, ids.batchId);
  const watch = (sessionId: string) =>
    replay.mutate(sessionId, {
      // A live session inside the app wins over a link; the url is opened in the browser only when
      // there is no liveSessionId. With neither, the viewer stays on the list.
      onSuccess({ liveSessionId, url }) {
        if (liveSessionId) router.push(toHref(`/community/${ids.communityId}/live/${liveSessionId}`));
        else if (url) void openInBrowser(url);
      },
      // The list stays in place after a failure, so the viewer can press the button again.
      onError: (error) => showToast(error, { tone: 'care' }),
    });
  return (
    <BatchFrame {...ids} title={words.replays}>
      {() =>
        held.length > 0 ? (
          <FirstRows rows={held}>
            {(rows) => (
              <Card kind="list" divided>
                {rows.map(({ id, startsAt, topic }) => (
                  <Row
                    key={id}
                    wrap
                    title={topic ?? weekdayDay(startsAt, INDIA)}
                    meta={topic ? weekdayDay(startsAt, INDIA) : null}
                    right={
                      <Button
                        variant="mini"
                        kitIcon="play"
                        title={words.watch}
                        loading={replay.isPending && replay.variables === id}
                        onPress={() => watch(id)}
                      />
                    }
                  />
                ))}
              </Card>
            )}
          </FirstRows>
        ) : (
          <ListState query={query} empty={none('video', words.replaysNone, words.replaysNoneBody)} />
        )
      }
    </BatchFrame>
  );
}

/** What a guardian has agreed to for each child, also for whoever is out of the community. */
export function Consents({ batchId }: BatchIds) {
  // Only batchId is taken from the ids. The community a consent belongs to comes with the entry
  // itself, which is spread into ConsentCard.
  const router = useRouter();
  const words = useStrings().batches;
  // The same query that ConsentCard invalidates after a withdrawal, so this page refreshes itself
  // without a callback from the card. Reading consents from another query would break that link.
  const query = useQuery(childConsentsQuery());
  // The query can hold consents for several batches. Within this one there is an entry for each
  // place, so two children give two cards, keyed by placeId. The subtitle borrows the batch name
  // from the first entry and stays empty until there is one.
  const given = query.data?.filter(({ batch }) => batch.id === batchId) ?? [];
  const back = () => goBack(router, toHref('/privacy'));
  return (
    <Screen bar={<SubTop title={words.consentTitle} subtitle={given[0]?.batch.name} onBack={back} />}>
      <Stack style={{ paddingTop: 12 }}>
        {given.length > 0 ? (
          given.map((each) => <ConsentCard key={each.place.placeId} {...each} />)
        ) : (
          <ListState query={query} empty={none('shield', words.consentNone, words.consentNoneBody)} />
        )}
      </Stack>
    </Screen>
  );
}
