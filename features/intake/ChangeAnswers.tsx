import { useQueries, useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { IntakeForm, IntakeOwner } from '@/contract/intake';
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { intakeByOwnerQuery, myIntakeAnswerQuery } from '@/core/queries/intake';
import { Button } from '@/kit/buttons/Button';

import { answerHref } from './answerHref';

const MyAnswers = lazyPart(async () => (await import('@/features/consults/cards/MyAnswers')).MyAnswers);

interface ChangeAnswersProps {
  communityId: string;
  owners: readonly IntakeOwner[];
  /** The order of goods, or the call, that the answers are for. */
  orderId?: string;
  /** It has begun, or is called off: photos and papers can be taken back, and nothing be corrected. */
  closed?: boolean;
}

/** The way back to what was told for something: a wrong name would be printed, a private photo stay with the team. */
export function ChangeAnswers({ communityId, owners, orderId, closed = false }: ChangeAnswersProps) {
  const reads = useQueries({
    queries: owners.map(({ ownerType, ownerId }) =>
      intakeByOwnerQuery(communityId, ownerType, ownerId, orderId),
    ),
  });
  return reads.map(({ data }) =>
    data?.form ? (
      <Told
        key={data.form.id}
        {...{ communityId, orderId, closed }}
        form={data.form}
        named={owners.length > 1}
      />
    ) : null,
  );
}

interface ToldProps extends Omit<ChangeAnswersProps, 'owners'> {
  form: IntakeForm;
  named: boolean;
}

function Told({ communityId, orderId, closed, form, named }: ToldProps) {
  const { id, title, myAnswerId } = form;
  const router = useRouter();
  const { change } = useStrings().intake.prompt;
  // What was told for an earlier round, or before more was asked, stands no longer; its files are still there.
  const earlier = useQuery({ ...myIntakeAnswerQuery(communityId, id), enabled: !myAnswerId && !orderId });
  const answerId = myAnswerId ?? (orderId ? null : earlier.data?.id);
  return (
    <>
      {answerId ? <MyAnswers filesOnly communityId={communityId} answerId={answerId} /> : null}
      {myAnswerId && !closed ? (
        <Button
          variant="quiet"
          title={named ? `${change}: ${title}` : change}
          onPress={() => router.push(answerHref(communityId, id, { orderId, answerId: myAnswerId }))}
        />
      ) : null}
    </>
  );
}
