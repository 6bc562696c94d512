import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { BatchDetail, BatchFee } from '@/contract/batches';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/openInBrowser';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { PageLoad } from '@/kit/states/PageLoad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { AttendanceSquares } from '../AttendanceSquares';
import { useBatch, useBatchSessions, useMyAttendance, useMyFees } from '../batchReads';
import { useOpenReplay } from '../batchWrites';
import { dayMonth, monthName, weekdayDay } from '../dateWords';
import { feePart } from '../feePart';
import { FeeRow } from '../FeeRow';
import { useBatchPeople } from '../useBatchPeople';
import type { BatchIds } from './batchCalls';
import { ConsentCard } from './MemberBlocks';

interface FrameProps extends BatchIds {
  title: string;
  children: (batch: BatchDetail) => ReactNode;
}

/** The frame of a page below a batch. */
function Frame({ communityId, batchId, title, children }: FrameProps) {
  const router = useRouter();
  const query = useBatch(communityId, batchId);
  const { name } = useBatchPeople(communityId);
  const back = () => goBack(router, toHref(`/community/${communityId}/batches/${batchId}`));
  return (
    <Screen bar={<SubTop title={title} subtitle={query.data?.name ?? name} onBack={back} />}>
      {query.data ? (
        <Stack style={{ paddingTop: 12 }}>{children(query.data)}</Stack>
      ) : (
        <PageLoad query={query} communityId={communityId} communityName={name} />
      )}
    </Screen>
  );
}

const none = (icon: KitIconName, title: string, body: string) => (
  <EmptyState kitIcon={icon} title={title} body={body} />
);

const isOpen = ({ status }: BatchFee) => status === 'due' || status === 'failed';

/** All that I owed for a batch, and how it was settled. */
export function MyFees(ids: BatchIds) {
  const words = useStrings().batches;
  const query = useMyFees(ids.communityId);
  const fees = query.data?.filter(({ batchId }) => batchId === ids.batchId) ?? [];
  const open = fees.filter(isOpen);
  const past = fees.filter((fee) => !isOpen(fee));
  return (
    <Frame {...ids} title={words.fees}>
      {(batch) => (
        <Stack>
          {open.length > 0 ? <SectionLabel first text={words.feesOpen} /> : null}
          {open.length > 0 ? (
            <Card style={{ gap: 16 }}>
              {open.map((fee) => (
                <FeeRow
                  key={fee.id}
                  communityId={ids.communityId}
                  fee={fee}
                  oneTime={batch.feeMode === 'one_time'}
                  part={feePart(batch, fee, fees)}
                  paused={batch.myPlaces.some(
                    ({ placeId, status }) => placeId === fee.placeId && status === 'paused',
                  )}
                />
              ))}
            </Card>
          ) : null}
          {past.length > 0 ? <SectionLabel text={words.feesPast} /> : null}
          {past.length > 0 ? (
            <Card kind="list" divided>
              {past.map((fee) => (
                <PastFee key={fee.id} communityId={ids.communityId} batch={batch} fee={fee} fees={fees} />
              ))}
            </Card>
          ) : null}
          {fees.length === 0 ? (
            <ListState query={query} empty={none('rupee', words.feesNone, words.feesNoneBody)} />
          ) : null}
        </Stack>
      )}
    </Frame>
  );
}

const MARKS: Partial<Record<BatchFee['status'], KitIconName>> = { refunded: 'arrowin', waived: 'gift' };

interface PastFeeProps {
  communityId: string;
  batch: BatchDetail;
  fee: BatchFee;
  fees: readonly BatchFee[];
}

function PastFee({ communityId, batch, fee, fees }: PastFeeProps) {
  const { c } = useTheme();
  const { batches, nicheB } = useStrings();
  const words = nicheB.batch;
  const { creatorFirst } = useBatchPeople(communityId);
  const { status, amountPaise, paidAt, dueAt, resolvedAt, resolvedNote, period } = fee;
  const isBack = status === 'refunded';
  const amount = rupees(status === 'paid' || isBack ? amountPaise : 0);
  const part = feePart(batch, fee, fees);
  const whole = batch.feeMode === 'one_time' ? batches.feeTitleOnce(rupees(amountPaise)) : monthName(period);
  const title = part ? batches.feeTitlePart(part.n, part.of, rupees(amountPaise)) : whole;
  const meta = {
    paid: words.paidOn(dayMonth(paidAt ?? dueAt)),
    waived: [words.waivedBy(creatorFirst), resolvedNote].filter(Boolean).join(' · '),
    refunded: words.backOn(dayMonth(resolvedAt ?? paidAt ?? dueAt)),
  };
  const state = { paid: words.paid, waived: words.waived, refunded: words.refunded };
  const known = status as keyof typeof state;
  return (
    <Row
      wrap
      leading={<KitIcon name={MARKS[status] ?? 'arrowout'} size={20} color={isBack ? c.mint.ink : c.ink2} />}
      title={[title, isBack && resolvedNote].filter(Boolean).join(' · ')}
      meta={meta[known] ?? words.closedMeta}
      right={
        <View style={{ alignItems: 'flex-end' }}>
          <Text style={[typeStyle('value'), { color: isBack ? c.mint.ink : c.ink }]}>
            {isBack ? `+${amount}` : status === 'paid' ? `−${amount}` : amount}
          </Text>
          <Text style={[typeStyle('metaSm'), { color: status === 'paid' ? c.mint.ink : c.meta }]}>
            {state[known] ?? words.closed}
          </Text>
        </View>
      }
    />
  );
}

/** Which classes I came to. */
export function MyAttendance(ids: BatchIds) {
  const { c } = useTheme();
  const words = useStrings().batches;
  const query = useMyAttendance(ids.communityId, ids.batchId, true);
  const places = query.data?.filter(({ sessions }) => sessions.length > 0) ?? [];
  return (
    <Frame {...ids} title={words.myAttendance}>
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
              <Card key={`${placeId} rows`} kind="list" divided>
                {sessions.map(({ sessionId, startsAt, status }) => {
                  const told = absences.find((each) => each.sessionId === sessionId);
                  return (
                    <Row
                      key={sessionId}
                      wrap
                      title={weekdayDay(startsAt)}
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
              </Card>,
            ])}
          </Stack>
        ) : (
          <ListState query={query} empty={none('cal', words.attendanceEmpty, words.attendanceEmptyBody)} />
        )
      }
    </Frame>
  );
}

/** Classes to watch again. */
export function Replays(ids: BatchIds) {
  const words = useStrings().batches;
  const query = useBatchSessions(ids.communityId, ids.batchId, 'past', 50);
  const held = query.data?.filter(({ cancelledAt }) => !cancelledAt) ?? [];
  const replay = useOpenReplay(ids.communityId, ids.batchId);
  const watch = (sessionId: string) =>
    replay.mutate(sessionId, {
      onSuccess: ({ url }) => void openInBrowser(url),
      onError: (error) => showToast(error, { tone: 'care' }),
    });
  return (
    <Frame {...ids} title={words.replays}>
      {() =>
        held.length > 0 ? (
          <Card kind="list" divided>
            {held.map(({ id, startsAt, topic }) => (
              <Row
                key={id}
                wrap
                title={topic ?? weekdayDay(startsAt)}
                meta={topic ? weekdayDay(startsAt) : null}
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
        ) : (
          <ListState query={query} empty={none('video', words.replaysNone, words.replaysNoneBody)} />
        )
      }
    </Frame>
  );
}

/** What a guardian has agreed to for each child. */
export function Consents(ids: BatchIds) {
  const words = useStrings().batches;
  return (
    <Frame {...ids} title={words.consentTitle}>
      {({ myPlaces }) => {
        const given = myPlaces.filter(({ consent, status }) => consent && status !== 'left');
        return given.length > 0
          ? given.map((place) => <ConsentCard key={place.placeId} {...ids} place={place} />)
          : none('shield', words.consentNone, words.consentNoneBody);
      }}
    </Frame>
  );
}
