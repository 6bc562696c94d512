import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** The account as the platform has it now; the session keeps its own copy for drawing. */
export const accountQuery = () =>
  queryOptions({ queryKey: typedKey('me', 'account'), queryFn: () => answerOf(api.GET('/v1/me')) });

/** What has to be finished before the account can be deleted. */
export const blockersKey = typedKey('me', 'deletion-blockers');

export const blockersQuery = () =>
  queryOptions({
    queryKey: blockersKey,
    queryFn: () => answerOf(api.GET('/v1/me/deletion-blockers')),
  });

/** My page, as others see it. */
export const profileQuery = () =>
  queryOptions({ queryKey: typedKey('me', 'profile'), queryFn: () => answerOf(api.GET('/v1/me/profile')) });

export const mediaKitQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'media-kit'),
    queryFn: () => answerOf(api.GET('/v1/me/media-kit')),
  });

export const verificationQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'verification'),
    queryFn: () => answerOf(api.GET('/v1/me/verification')),
  });

export const complianceQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'compliance'),
    queryFn: () => answerOf(api.GET('/v1/me/compliance')),
  });

export const socialAccountsQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'social-accounts'),
    queryFn: () => answerOf(api.GET('/v1/me/social-accounts')),
  });

/** What I pay the platform as a creator. */
export const planQuery = () =>
  queryOptions({ queryKey: typedKey('me', 'plan'), queryFn: () => answerOf(api.GET('/v1/me/plan')) });

export const brandEnquiriesQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'brand-enquiries'),
    queryFn: () => answerOf(api.GET('/v1/me/brand-enquiries')),
  });

/** My requests for help. */
export const ticketsQuery = () =>
  queryOptions({ queryKey: typedKey('me', 'tickets'), queryFn: () => answerOf(api.GET('/v1/me/tickets')) });

export const subscriptionsQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'subscriptions'),
    queryFn: async () => (await answerOf(api.GET('/v1/me/subscriptions'))).subscriptions,
  });

export const creditsQuery = () =>
  queryOptions({ queryKey: typedKey('me', 'credits'), queryFn: () => answerOf(api.GET('/v1/me/credits')) });
