import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** My page, as others see it. */
export const profileQuery = () =>
  queryOptions({ queryKey: ['me', 'profile'], queryFn: () => answerOf(api.GET('/v1/me/profile')) });

export const mediaKitQuery = () =>
  queryOptions({ queryKey: ['me', 'media-kit'], queryFn: () => answerOf(api.GET('/v1/me/media-kit')) });

export const verificationQuery = () =>
  queryOptions({ queryKey: ['me', 'verification'], queryFn: () => answerOf(api.GET('/v1/me/verification')) });

export const complianceQuery = () =>
  queryOptions({ queryKey: ['me', 'compliance'], queryFn: () => answerOf(api.GET('/v1/me/compliance')) });

export const socialAccountsQuery = () =>
  queryOptions({
    queryKey: ['me', 'social-accounts'],
    queryFn: () => answerOf(api.GET('/v1/me/social-accounts')),
  });

/** What I pay the platform as a creator. */
export const planQuery = () =>
  queryOptions({ queryKey: ['me', 'plan'], queryFn: () => answerOf(api.GET('/v1/me/plan')) });

export const brandEnquiriesQuery = () =>
  queryOptions({
    queryKey: ['me', 'brand-enquiries'],
    queryFn: () => answerOf(api.GET('/v1/me/brand-enquiries')),
  });

/** My requests for help. */
export const ticketsQuery = () =>
  queryOptions({ queryKey: ['me', 'tickets'], queryFn: () => answerOf(api.GET('/v1/me/tickets')) });

export const subscriptionsQuery = () =>
  queryOptions({
    queryKey: ['me', 'subscriptions'],
    queryFn: async () => (await answerOf(api.GET('/v1/me/subscriptions'))).subscriptions,
  });

export const creditsQuery = () =>
  queryOptions({ queryKey: ['me', 'credits'], queryFn: () => answerOf(api.GET('/v1/me/credits')) });
