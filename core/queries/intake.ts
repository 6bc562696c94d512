import { queryOptions } from '@tanstack/react-query';

import type { IntakeOwnerType } from '@/contract/intake';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

const all = (communityId: string) => typedKey('communities', communityId, 'intake');

export const intakeKeys = {
  all,
  /** The list of forms, whose rows count the answers that nobody has opened. */
  forms: (communityId: string) => [...all(communityId), 'forms'] as const,
};

/** Answers hold birth details and health notes: they are never stored on the device. */
const meta = { persist: false };

/** With an order of goods, or a call: whether its own questions are answered. */
export const intakeByOwnerQuery = (
  communityId: string,
  ownerType: IntakeOwnerType,
  ownerId: string,
  orderId?: string,
) =>
  queryOptions({
    queryKey: [...all(communityId), 'owner', ownerType, ownerId, ...(orderId ? [orderId] : [])],
    staleTime: 60_000,
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/intake-owners/{ownerType}/{ownerId}', {
          params: { path: { communityId, ownerType, ownerId }, query: { orderId } },
        }),
      ),
  });

/** All forms whose answers I may read, with how many of those nobody has opened. */
export const intakeFormsQuery = (communityId: string) =>
  queryOptions({
    queryKey: intakeKeys.forms(communityId),
    queryFn: async () =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/intake-forms', { params: { path: { communityId } } }),
        )
      ).forms,
  });

export const intakeFormQuery = (communityId: string, formId: string) =>
  queryOptions({
    queryKey: [...all(communityId), 'form', formId],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/intake-forms/{formId}', {
          params: { path: { communityId, formId } },
        }),
      ),
  });

export const intakeAnswersQuery = (communityId: string, formId: string) =>
  queryOptions({
    queryKey: [...all(communityId), 'answers', formId],
    meta,
    queryFn: async () => {
      const params = { path: { communityId, formId } };
      return (
        await answerOf(api.GET('/v1/communities/{communityId}/intake-forms/{formId}/answers', { params }))
      ).answers;
    },
  });

/** Null while the member has not answered. */
export const myIntakeAnswerQuery = (communityId: string, formId: string) =>
  queryOptions({
    queryKey: [...all(communityId), 'mine', formId],
    meta,
    queryFn: async () => {
      const params = { path: { communityId, formId } };
      const call = api.GET('/v1/communities/{communityId}/intake-forms/{formId}/answers/mine', { params });
      return (await answerOf(call)).answer;
    },
  });

export const myIntakeAnswerByIdQuery = (communityId: string, answerId: string) =>
  queryOptions({
    queryKey: [...all(communityId), 'answer', answerId],
    meta,
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/intake-answers/{answerId}', {
          params: { path: { communityId, answerId } },
        }),
      ),
  });
