/*
 * Sends an event's writes to the API, plus one fresh read for the form. Every call goes through
 * answerOf, so callers deal with a single kind of answer. Publishing is just a patch of the
 * status, while cancelling has an endpoint of its own.
 */
import type { EventPatch, NewEventBody } from '@/contract/eventWrites';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

export const createEvent = (communityId: string, body: NewEventBody) =>
  answerOf(api.POST('/v1/communities/{communityId}/events', { params: { path: { communityId } }, body }));

export const changeEvent = (communityId: string, eventId: string, body: EventPatch) =>
  answerOf(
    api.PATCH('/v1/communities/{communityId}/events/{eventId}', {
      params: { path: { communityId, eventId } },
      body,
    }),
  );

/** Past the cache: colleagues save while a form is open. */
export const readEvent = async (communityId: string, eventId: string) =>
  (
    await answerOf(
      api.GET('/v1/communities/{communityId}/events/{eventId}/dashboard', {
        params: { path: { communityId, eventId } },
      }),
    )
  ).event;

export const publishEvent = (communityId: string, eventId: string) =>
  changeEvent(communityId, eventId, { status: 'published' });

/**
 * The reason is fixed English text, whichever language the organiser's screen is in.
 */
export const cancelEvent = (communityId: string, eventId: string) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/events/{eventId}/cancel', {
      params: { path: { communityId, eventId } },
      body: { reason: 'Cancelled by the organiser' },
    }),
  );
