import { queryOptions, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import type { NotificationPreference } from '@/contract/preferences';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const preferencesKey = typedKey<NotificationPreference[]>('me', 'notification-preferences');

export const notificationPreferencesQuery = () =>
  queryOptions({
    queryKey: preferencesKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/notification-preferences'))).preferences,
  });

const TYPE = '/v1/me/notification-preferences/{type}';

const save = (type: string, channels: string[] | null) => {
  const params = { path: { type } };
  return answerOf(channels ? api.PUT(TYPE, { params, body: { channels } }) : api.DELETE(TYPE, { params }));
};

/**
 * Sets the channels of one type after the other; null is the type's own choice again. The switch moves at once, and an
 * answer enters only where nothing newer was chosen meanwhile: an area's switch changes many types in one press.
 */
export function useSetChannels(onFailed: (error: unknown) => void) {
  const client = useQueryClient();
  const last = useRef<Promise<unknown>>(Promise.resolve());
  const newest = useRef(new Map<string, number>());

  const show = (type: string, change: Partial<NotificationPreference>) =>
    client.setQueryData(preferencesKey, (all) =>
      all?.map((each) => (each.type === type ? { ...each, ...change } : each)),
    );

  return function setChannels(type: string, channels: string[] | null) {
    const turn = (newest.current.get(type) ?? 0) + 1;
    newest.current.set(type, turn);
    const isNewest = () => newest.current.get(type) === turn;
    void client.cancelQueries({ queryKey: preferencesKey });
    if (channels) show(type, { channels, customised: true });
    const send = async () => {
      // Only the last of several quick presses matters.
      if (!isNewest()) return;
      try {
        const answer = await save(type, channels);
        if (isNewest()) show(type, answer);
      } catch (error) {
        if (!isNewest()) return;
        void client.invalidateQueries({ queryKey: preferencesKey });
        onFailed(error);
      }
    };
    last.current = last.current.then(send);
  };
}
