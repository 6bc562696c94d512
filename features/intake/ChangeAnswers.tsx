import { useQueries } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { IntakeOwner } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { intakeByOwnerQuery } from '@/core/queries/intake';
import { Button } from '@/kit/buttons/Button';

import { answerHref } from './answerHref';

interface ChangeAnswersProps {
  communityId: string;
  owners: readonly IntakeOwner[];
  /** The order of goods, or the call, that the answers are for. */
  orderId?: string;
}

/** The way back to what was told for something that is still to come: a wrong name would be printed. */
export function ChangeAnswers({ communityId, owners, orderId }: ChangeAnswersProps) {
  const router = useRouter();
  const { change } = useStrings().intake.prompt;
  const reads = useQueries({
    queries: owners.map(({ ownerType, ownerId }) =>
      intakeByOwnerQuery(communityId, ownerType, ownerId, orderId),
    ),
  });
  return reads.map(({ data }) => {
    const { id, title, myAnswerId: answerId } = data?.form ?? {};
    return id && answerId ? (
      <Button
        key={id}
        variant="quiet"
        title={owners.length > 1 ? `${change}: ${title}` : change}
        onPress={() => router.push(answerHref(communityId, id, { orderId, answerId }))}
      />
    ) : null;
  });
}
