/*
 * Reads, gives and withdraws a member's consent to share a phone number for one subject, and looks
 * that number up for the creator. Only the consent itself has a cached query; giving or
 * withdrawing leaves the cache as it was, so callers follow up with a fresh read.
 */
import { type QueryClient, queryOptions } from '@tanstack/react-query';

import type { ConsentSubject } from '@/contract/phoneConsent';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

const PATH = '/v1/communities/{communityId}/consult/phone-consent';

/**
 * Type and id are both part of the key, so two kinds of subject with the same id do not share an
 * entry.
 */
const consentKey = (communityId: string, { subjectType, subjectId }: ConsentSubject) =>
  typedKey('communities', communityId, 'consult', 'phone', subjectType, subjectId);

const fetchConsent = async (communityId: string, query: ConsentSubject) =>
  (await answerOf(api.GET(`${PATH}/mine`, { params: { path: { communityId }, query } }))).consent;

export const phoneConsentQuery = (communityId: string, subject: ConsentSubject) =>
  queryOptions({
    queryKey: consentKey(communityId, subject),
    queryFn: () => fetchConsent(communityId, subject),
  });

/**
 * Uses the same key as the query above; a key built differently would leave the old consent on
 * show.
 */
export const readConsentAgain = (client: QueryClient, communityId: string, subject: ConsentSubject) =>
  client.invalidateQueries({ queryKey: consentKey(communityId, subject) });

export const giveConsent = (communityId: string, body: ConsentSubject) =>
  answerOf(api.POST(PATH, { params: { path: { communityId } }, body }));

export const withdrawConsent = (communityId: string, consentId: string) =>
  answerOf(api.DELETE(`${PATH}/{consentId}`, { params: { path: { communityId, consentId } } }));

/**
 * Withdrawing needs the id of the consent, which is asked from the server first and not taken from
 * the cache. Where there is none, nothing is sent.
 */
export async function stopSharing(communityId: string, subject: ConsentSubject) {
  const consent = await fetchConsent(communityId, subject);
  if (consent) await withdrawConsent(communityId, consent.id);
}

/** For the creator. The member may stop sharing at any time, so the answer is not to be kept. */
export const lookUpPhone = async (communityId: string, query: ConsentSubject) =>
  (await answerOf(api.GET(`${PATH}/lookup`, { params: { path: { communityId }, query } }))).phone;
