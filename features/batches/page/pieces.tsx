import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { BatchDetail } from '@/contract/batches';
import { useErrorText } from '@/core/api/useErrorText';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { useProductIncludedGroups } from '@/features/payments/included/includedReads';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { periodStartLabel } from '../batchLabels';
import { useInvalidateBatches } from '../batchWrites';
import { useBatchPeople } from '../useBatchPeople';
import { leavePlace } from './batchCalls';
import { partingWords, type PlaceProps } from './places';

/** Opens the batch's own chat. */
export function CohortChat({ communityId, groupId }: { communityId: string; groupId: string }) {
  const router = useRouter();
  return (
    <TopButton
      kitIcon="chat"
      label={useStrings().nicheB.batch.menuChat}
      onPress={() => router.push(toHref(`/community/${communityId}/groups/${groupId}`))}
    />
  );
}

/** Who teaches, and the way to ask them. */
export function CreatorRow({ communityId, big = false }: { communityId: string; big?: boolean }) {
  const router = useRouter();
  const words = useStrings().nicheB.batch;
  const { creatorName, creatorPhoto } = useBatchPeople(communityId);
  return (
    <Card kind="list">
      <Row
        wrap
        leading={<PersonPhoto name={creatorName} uri={creatorPhoto} size={big ? 46 : undefined} />}
        title={creatorName}
        meta={words.teacherChat}
        right={
          <Button
            variant="mini"
            title={words.message}
            onPress={() => router.push(toHref(`/community/${communityId}/dm`))}
          />
        }
      />
    </Card>
  );
}

interface UpcomingFeeProps {
  fee: NonNullable<BatchDetail['upcomingFee']>;
  /** It costs nothing until then. */
  isFree: boolean;
}

/** A fee that changes soon. */
export function UpcomingFee({ fee, isFree }: UpcomingFeeProps) {
  const words = useStrings().batches;
  const lang = useLocale();
  return (
    <Note
      icon="info"
      title={words.upcomingFee(periodStartLabel(fee.from, lang), rupees(fee.feePaise))}
      text={isFree ? words.upcomingFeeFromFree : words.upcomingFeeHint}
    />
  );
}

export interface LeaveProps extends PlaceProps {
  batch: PlaceProps['batch'] & Pick<BatchDetail, 'productId'>;
}

/** Gives up a place, or the request for one. */
export function useLeave({ communityId, batch, place }: LeaveProps) {
  const { batches, nicheB, common } = useStrings();
  const explain = useErrorText();
  const client = useQueryClient();
  const invalidate = useInvalidateBatches(communityId);
  const leave = useMutation({
    mutationFn: (placeId: string) => leavePlace({ communityId, batchId: batch.id }, placeId),
    onError: (error) => showAlert(nicheB.batch.leave, explain(error), [{ text: batches.ok }]),
    onSettled() {
      readWhatsOnAgain(client);
      void invalidate();
    },
  });
  const isRequest = place.status === 'pending' || place.status === 'waitlisted';
  const hasGroups = useProductIncludedGroups(communityId, isRequest ? '' : batch.productId).data?.groups
    .length;
  const parting = partingWords(batches.leaveBody, { batch, place }, batches);
  const label = isRequest ? nicheB.batch.withdraw : nicheB.batch.leave;
  const ask = () =>
    confirmAction({
      title: place.participantName ? batches.leaveChild(place.participantName) : batches.leaveTitle,
      message: isRequest ? null : hasGroups ? `${parting} ${batches.groupsClose}` : parting,
      confirmLabel: label,
      cancelLabel: common.cancel,
      onConfirm: () => leave.mutate(place.placeId),
    });
  return { ask, label, busy: leave.isPending };
}

/** A place that waits: for the creator's word, or for a free seat. */
export function RequestSent({ communityId, batch, place }: LeaveProps) {
  const words = useStrings().nicheB.batch;
  const { creatorFirst } = useBatchPeople(communityId);
  const { ask, label, busy } = useLeave({ communityId, batch, place });
  const isWaiting = place.status === 'waitlisted';
  const title = isWaiting ? words.waiting : words.requestSent;
  return (
    <Note
      kitIcon="clock"
      title={[title, place.participantName].filter(Boolean).join(' · ')}
      text={isWaiting ? words.waitingBody : words.requestBody(creatorFirst)}
      action={<Button variant="mini" title={label} loading={busy} onPress={ask} />}
    />
  );
}
