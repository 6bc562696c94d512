import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { BatchDetail, BatchPlace } from '@/contract/batches';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { platformTime } from '@/core/clock/platformTime';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { announce } from '@/device/announce';

import { useInvalidateBatches } from '../batchWrites';
import { payBy } from '../payBy';
import { useBatchPeople } from '../useBatchPeople';
import { joinBatch } from './batchCalls';
import { emptyJoin, guardianOf, joinBody, joinErrors, type JoinFields } from './joinForm';
import { firstClassPaise } from './places';

/** What a batch costs, in a few words. */
export function usePriceText({ feePaise, feeMode }: Pick<BatchDetail, 'feePaise' | 'feeMode'>) {
  const { batch } = useStrings().nicheB;
  if (feePaise === 0) return batch.free;
  return feeMode === 'one_time' ? batch.oneFee(rupees(feePaise)) : batch.aMonth(rupees(feePaise));
}

interface JoinOptions {
  communityId: string;
  batch: BatchDetail;
  hasPlace: boolean;
  /** A guardian's name is always typed, beginning with that of the account. */
  typesName?: boolean;
  onDone?: () => void;
}

/** The form with which a place is taken, for oneself or for a child. */
export function useJoin({ communityId, batch, hasPlace, typesName = false, onDone }: JoinOptions) {
  const { batches, nicheB } = useStrings();
  const explain = useErrorText();
  const client = useQueryClient();
  const invalidate = useInvalidateBatches(communityId);
  const lang = useLocale();
  const { creatorFirst } = useBatchPeople(communityId);
  const accountName = useAuth((auth) => auth.session?.account.displayName);
  const [fields, setFields] = useState(() => ({
    ...emptyJoin,
    // A child who comes back is known by its name: with a surname, or in another script, it would pay again.
    name: batch.joinTerms?.paidFor?.[0] ?? '',
    guardian: typesName ? (accountName ?? '') : '',
  }));
  const [wasTried, setTried] = useState(false);
  // Many families have one phone, with an account in the child's name: then the parent writes their own.
  const [isChilds, setChilds] = useState(false);
  const typesOwn = typesName || isChilds;
  const guardian = guardianOf(fields.guardian, typesOwn ? null : accountName);
  // As the form opened: whoever hears nothing back sends the same name again.
  const [children] = useState(() =>
    batch.myPlaces.filter(({ status }) => status !== 'left').map((place) => place.participantName),
  );
  const errors = joinErrors(batch, fields, hasPlace, guardian, children);
  const title =
    batch.seatsLeft === 0
      ? batches.joinWaitlist
      : batch.joinMode === 'request'
        ? nicheB.batch.send
        : nicheB.batch.joinNow;
  /** The sheet or the form is gone then: whoever listens hears what has become of it, and what is due. */
  function heard({ status, awaitingFirstPayment }: BatchPlace) {
    const words = nicheB.batch;
    if (status === 'waitlisted') return `${words.waiting}. ${words.waitingBody}`;
    if (status === 'pending') return `${words.requestSent}. ${words.requestBody(creatorFirst)}`;
    const { joinTerms: terms } = batch;
    if (!awaitingFirstPayment || !terms) return batches.joined;
    if (batch.trial.kind === 'free') return `${batches.joined} ${batches.trialLine.free}`;
    const lastDay = addDays(indiaDate(platformTime()), terms.lapseDays);
    const duePaise = firstClassPaise(batch) ?? terms.firstAmountPaise;
    return batches.joinedToPay(rupees(duePaise), payBy(`${lastDay}T23:59:59+05:30`, lang));
  }
  const join = useMutation({
    mutationFn: () =>
      joinBatch({ communityId, batchId: batch.id }, joinBody(batch, fields, hasPlace, guardian)),
    async onSuccess(place) {
      announce(heard(place));
      readWhatsOnAgain(client);
      await invalidate();
      onDone?.();
    },
    onError(error) {
      if (error instanceof ApiError && error.code === 'batch.one_name') setChilds(true);
      showAlert(title, explain(error), [{ text: batches.ok }]);
    },
  });
  const set = (change: Partial<JoinFields>) => setFields((now) => ({ ...now, ...change }));
  const submit = () => (errors.length > 0 ? setTried(true) : join.mutate());
  return {
    fields,
    set,
    submit,
    title,
    loading: join.isPending,
    errors: wasTried || isChilds ? errors : [],
    asksGuardian: batch.forMinors && (typesOwn || guardianOf('', accountName).length < 2),
  };
}
