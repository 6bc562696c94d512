import type { QueryClient } from '@tanstack/react-query';

import type { IntakeForm } from '@/contract/intake';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { intakeByOwnerQuery, intakeKeys } from '@/core/queries/intake';
import { writeDraft } from '@/features/posts/writing/textDrafts';

import { answersKey, answersToSend, type IntakeDraft } from './answers';

/** Gives the id of the new answer. Gates know at once that the form is answered. */
export async function sendAnswers(
  client: QueryClient,
  communityId: string,
  form: IntakeForm,
  draft: IntakeDraft,
  orderId?: string,
) {
  const call = api.POST('/v1/communities/{communityId}/intake-forms/{formId}/answers', {
    params: { path: { communityId, formId: form.id } },
    body: { answers: answersToSend(form.fields, draft), uploadIds: [], orderId },
  });
  try {
    const { id } = await answerOf(call);
    writeDraft(answersKey(form), '');
    const { queryKey } = intakeByOwnerQuery(communityId, form.ownerType, form.ownerId, orderId);
    editAnswer(client, queryKey, () => ({ form: { ...form, myAnswerId: id } }));
    return id;
  } finally {
    // Also after a refusal: the creator may have changed the questions meanwhile.
    void client.invalidateQueries({ queryKey: intakeKeys.all(communityId) });
  }
}
