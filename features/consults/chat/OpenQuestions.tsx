/*
 * Looks up the intake form of the community's consult and shows its prompt while the form has no
 * answer from this member. Without a form, or before the query has data, it renders nothing.
 */
import { useQuery } from '@tanstack/react-query';

import { lazyPart } from '@/core/boot/lazyPart';
import { intakeByOwnerQuery } from '@/core/queries/intake';

/**
 * The prompt is imported lazily, so its code is first needed when there is something to answer.
 */
const IntakePrompt = lazyPart(async () => (await import('@/features/intake/IntakePrompt')).IntakePrompt);

/** What the creator asks everybody before a chat, until it is answered. */
export function OpenQuestions({ communityId }: { communityId: string }) {
  const form = useQuery(intakeByOwnerQuery(communityId, 'consult', communityId)).data?.form;
  return form && !form.myAnswerId ? (
    <IntakePrompt communityId={communityId} owners={[{ ownerType: 'consult', ownerId: communityId }]} />
  ) : null;
}
