import { queryOptions } from '@tanstack/react-query';
import type { ConsentPair } from '@/contract/consent';
import type { ConsentState } from '@/contract/consent';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '../cache/typedKey';

export const consentsKey = typedKey<ConsentState>('me', 'consents');

export const consentsQuery = () =>
  queryOptions({ queryKey: consentsKey, queryFn: () => answerOf(api.GET('/v1/me/consents')) });

const pairs = (documents: ConsentPair[]) => documents.map(({ key, version }) => ({ key, version }));

/** Records which versions were accepted, and in which app. */
export const acceptDocuments = (documents: ConsentPair[], source: 'reaccept' | 'create') =>
  answerOf(
    api.POST('/v1/me/consents', {
      body: { documents: pairs(documents), source },
      headers: { 'user-agent': 'zelmora-app/android' },
    }),
  );

/** How long the person is left alone is the platform's decision. */
export const askLater = (documents: ConsentPair[]) =>
  answerOf(api.POST('/v1/me/consents/snooze', { body: { documents: pairs(documents) } }));
