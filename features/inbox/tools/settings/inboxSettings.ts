import { queryOptions } from '@tanstack/react-query';

import type { DmSettings } from '@/contract/directMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { inboxKey } from '@/core/queries/keys';
import { onTopOf } from '@/core/writes/onTopOf';

import { commaList } from '../commaList';

const PATH = '/v1/communities/{communityId}/inbox/settings';

export const inboxSettingsQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...inboxKey(communityId), 'settings'],
    queryFn: () => answerOf(api.GET(PATH, { params: { path: { communityId } } })),
  });

/** `opened`: what the form was filled with. */
export async function saveInboxSettings(communityId: string, opened: DmSettings, typed: TypedSettings) {
  const params = { path: { communityId } };
  const now = await answerOf(api.GET(PATH, { params }));
  const edited = onTopOf(typedSettings(now), { opened: typedSettings(opened), typed });
  return answerOf(api.PATCH(PATH, { params, body: settingsOf(edited) }));
}

/** In the order of their chips. */
const AUDIENCES = ['everyone', 'members', 'premium'] as const;

/** The form's own copy: numbers and topics as they are typed. */
export const typedSettings = (settings: DmSettings) => ({
  freeEnabled: settings.freeEnabled,
  priorityEnabled: settings.priorityEnabled,
  moderationEnabled: settings.moderationEnabled,
  attachmentsEnabled: settings.attachmentsEnabled,
  chip: AUDIENCES.indexOf(settings.whoCanMessage),
  credits: String(settings.priorityCredits),
  hours: String(settings.replyWindowHours),
  limit: String(settings.freeDailyLimit),
  topics: settings.priorityTopics.join(', '),
});

export type TypedSettings = ReturnType<typeof typedSettings>;

const whole = (text: string) => Math.floor(Number(text)) || 0;

/** Half an emoji would arrive broken. */
const cut = (topic: string) => topic.slice(0, 40).replace(/[\uD800-\uDBFF]$/, '');

export const settingsOf = ({
  chip,
  credits,
  hours,
  limit,
  topics,
  ...switches
}: TypedSettings): DmSettings => ({
  ...switches,
  whoCanMessage: AUDIENCES[chip] ?? 'everyone',
  priorityCredits: Math.max(1, whole(credits)),
  replyWindowHours: Math.max(1, whole(hours)),
  freeDailyLimit: Math.min(100, Math.max(0, whole(limit))),
  priorityTopics: commaList(topics).slice(0, 8).map(cut),
});
