/*
 * Reads the person's own reminders, takes the list out of the answer's `requests` field, and
 * counts it as fresh for 30 seconds.
 */
import { queryOptions } from '@tanstack/react-query';
import type { Reminder } from '@/contract/reminders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const remindersKey = typedKey<Reminder[]>('me', 'reminders');

export const remindersQuery = () =>
  queryOptions({
    queryKey: remindersKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/reminders'))).requests,
    staleTime: 30_000,
  });
