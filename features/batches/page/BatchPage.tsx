import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';

import type { BatchDetail } from '@/contract/batches';
import { useTimely } from '@/core/clock/useTimely';
import { useMay } from '@/core/communities/useMay';
import { hasEnded } from '@/core/format/batchEnd';
import { useStrings } from '@/core/locale/useStrings';
import { Awaited, Together } from '@/core/paint/Together';
import { RichDetails } from '@/kit/richText/RichDetails';
import { IncludesAccess } from '@/features/payments/included/IncludesAccess';
import { PhoneShareNote } from '@/features/consults/PhoneShareNote';
import { OwnerPreview } from '@/features/payments/owner/OwnerPreview';
import { useShareItem } from '@/features/share/useShareItem';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { useWideKind } from '@/kit/layout/windowKind';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { PageLoad } from '@/kit/states/PageLoad';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { wordOf } from '../batchLabels';
import { useBatch, useBatchSessions } from '../batchReads';
import { useBatchPeople } from '../useBatchPeople';
import { CorrectName } from './CorrectName';
import { JoinCard, JoinSheet, whenOf } from './JoinSheet';
import { Facts } from './Facts';
import { ConsentCard } from './MemberBlocks';
import { MemberPart, MorePages } from './MemberPart';
import { NextClass } from './NextClass';
import { CohortChat, CreatorRow, type LeaveProps, RequestSent, UpcomingFee, useLeave } from './pieces';
import { hasPlace, isHeld, isInPlace } from './places';
import { Terms } from './Terms';
import { usePriceText } from './useJoin';
import { CohortOpenBody } from './Weeks';
import { WhoIn } from './WhoIn';

interface BatchPageProps {
  communityId: string;
  batchId: string;
  /** Begins with joining. */
  joinNow?: boolean;
}

/** One batch, for everybody: to join it, to come to its classes, to see how it goes. */
export function BatchPage({ communityId, batchId, joinNow = false }: BatchPageProps) {
  const router = useRouter();
  const query = useBatch(communityId, batchId);
  const { name } = useBatchPeople(communityId);
  const back = () => goBack(router, toHref(`/community/${communityId}/batches`));
  if (query.data)
    return (
      <Page key={batchId} communityId={communityId} batch={query.data} joinNow={joinNow} onBack={back} />
    );
  return (
    <Screen bar={<SubTop title="" subtitle={name} onBack={back} />}>
      <PageLoad query={query} communityId={communityId} communityName={name} />
    </Screen>
  );
}

interface PageProps {
  communityId: string;
  batch: BatchDetail;
  joinNow: boolean;
  onBack: () => void;
}

function Page({ communityId, batch, joinNow, onBack }: PageProps) {
  const router = useRouter();
  const strings = useStrings();
  const { batches: words, nicheB } = strings;
  const price = usePriceText(batch);
  const { name, community } = useBatchPeople(communityId);
  const share = useShareItem(communityId);
  const isPhone = useWideKind() === 'phone';
  const isIn = isInPlace(batch);
  const holdsPlace = hasPlace(batch);
  const isOver = useTimely((now) => hasEnded(batch, now));
  const isOpen = batch.status !== 'draft' && !isOver;
  const may = useMay(communityId);
  const isHelper = may('team') && !may('creator');
  // Who helps to run it may be in it, too.
  const mayJoin = !holdsPlace && (!batch.canManage || isHelper) && isOpen;
  const addChild = holdsPlace && isOpen ? () => setJoining(true) : undefined;
  const [joining, setJoining] = useState(joinNow && mayJoin);
  // Once is enough: a reload must not open the sheet again.
  useEffect(() => {
    if (joinNow) router.setParams({ join: undefined });
  }, [joinNow, router]);
  const coming = useBatchSessions(communityId, batch.id, 'upcoming', 1000).data?.filter(
    ({ draft }) => !draft,
  );
  const next = coming ? coming.find(({ cancelledAt }) => !cancelledAt) : batch.nextSession;
  const past = useBatchSessions(communityId, batch.id, 'past', 1000, isIn || batch.canManage).data ?? [];
  const hasPaidPlace = batch.myPlaces.some((place) => isHeld(place) && !place.awaitingFirstPayment);
  // Newcomers hear there what is written before their first class, and after it until they pay.
  const isInChat = hasPaidPlace || [next, ...past].some((session) => session?.isTryOut);
  const isOpenCohort = !isIn && !batch.canManage && wordOf(batch, community?.niche) === 'cohort';
  const canShare = share && (batch.status === 'open' || batch.status === 'full');

  const top = (
    <SubTop
      title={batch.name}
      subtitle={name}
      onBack={onBack}
      right={
        <>
          {canShare ? (
            <TopButton
              kitIcon="shareArrow"
              label={nicheB.batch.share}
              onPress={() => void share({ slug: 'batch', id: batch.id, title: batch.name })}
            />
          ) : null}
          {batch.groupId && (isInChat || batch.canManage) ? (
            <CohortChat communityId={communityId} groupId={batch.groupId} />
          ) : null}
        </>
      }
    />
  );
  const bar =
    mayJoin && isPhone ? (
      <Button
        title={
          batch.seatsLeft === 0
            ? words.joinWaitlist
            : batch.joinMode === 'request'
              ? nicheB.batch.send
              : nicheB.batch.joinNow
        }
        onPress={() => setJoining(true)}
      />
    ) : null;

  return (
    <OwnerPreview communityId={communityId} asked>
      <ActionScreen
        top={top}
        bar={bar}
        sum={bar ? whenOf(batch, strings) : undefined}
        amount={bar ? price : undefined}
      >
        <Stack style={{ paddingTop: 12 }}>
          {batch.description ? <PurposeLine text={batch.description} /> : null}
          {batch.canManage ? (
            <Card kind="list">
              <Row
                chevron
                title={words.manageRow}
                onPress={() => router.push(toHref(`/community/${communityId}/batches/${batch.id}/manage`))}
              />
            </Card>
          ) : null}
          <NextClass
            communityId={communityId}
            batch={batch}
            session={next}
            hasReplay={past.some(({ hasReplay }) => hasReplay)}
          />
          {isIn && batch.defaultDelivery === 'phone' ? (
            <PhoneShareNote communityId={communityId} subjectType="batch" subjectId={batch.id} />
          ) : null}
          {batch.myPlaces
            .filter(({ status }) => status === 'pending' || status === 'waitlisted')
            .map((place) => (
              <RequestSent key={place.placeId} communityId={communityId} batch={batch} place={place} />
            ))}
          {batch.upcomingFee ? <UpcomingFee fee={batch.upcomingFee} isFree={batch.feePaise === 0} /> : null}
          {isIn || batch.canManage ? (
            <Together due skeleton={<SkeletonDetail cover={false} />}>
              {coming ? null : <Awaited />}
              <MemberPart communityId={communityId} batch={batch} past={past} coming={coming ?? []} />
            </Together>
          ) : null}
          {isOpenCohort && batch.projects.length > 0 ? <CohortOpenBody batch={batch} /> : null}
          <WhoIn batch={batch} whoIn={words.whoIn} />
          {batch.details ? <RichDetails source={batch.details} /> : null}
          {isIn && !batch.parentMustStay ? null : <Facts batch={batch} next={next} />}
          {mayJoin ? <Terms batch={batch} /> : null}
          {mayJoin ? (
            <IncludesAccess
              communityId={communityId}
              productId={batch.productId}
              toPay={batch.feePaise > 0}
              isMonthlyClass={batch.feeMode === 'monthly'}
            />
          ) : null}
          {mayJoin && !isPhone ? <JoinCard communityId={communityId} batch={batch} /> : null}
          {batch.canManage ? null : <CreatorRow communityId={communityId} />}
          {batch.myPlaces.map((place) =>
            place.consent ? (
              <ConsentCard key={place.placeId} communityId={communityId} batch={batch} place={place} />
            ) : null,
          )}
          {batch.myPlaces.map(({ placeId, participantName, status }) =>
            participantName && status !== 'left' ? (
              <CorrectName
                key={placeId}
                communityId={communityId}
                batchId={batch.id}
                placeId={placeId}
                name={participantName}
              />
            ) : null,
          )}
          {isIn ? (
            <MorePages
              communityId={communityId}
              batch={batch}
              hasReplay={past.some(({ hasReplay }) => hasReplay)}
              onAddChild={addChild}
            />
          ) : addChild ? (
            <Card kind="list">
              <Row chevron title={words.addChild} onPress={addChild} />
            </Card>
          ) : null}
          {batch.myPlaces
            .filter(({ status }) => status === 'active' || status === 'paused')
            .map((place) => (
              <LeaveButton key={place.placeId} communityId={communityId} batch={batch} place={place} />
            ))}
        </Stack>
      </ActionScreen>
      {joining ? (
        <JoinSheet
          communityId={communityId}
          batch={batch}
          hasPlace={holdsPlace}
          onClose={() => setJoining(false)}
          onDone={() => setJoining(false)}
        />
      ) : null}
    </OwnerPreview>
  );
}

function LeaveButton(props: LeaveProps) {
  const { ask, label, busy } = useLeave(props);
  return (
    <Button
      variant="quiet"
      title={[label, props.place.participantName].filter(Boolean).join(' · ')}
      loading={busy}
      onPress={ask}
    />
  );
}
