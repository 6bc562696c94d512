/*
 * Chooses the body of a post by its payload's `type` and offers that choice as a `PostBody`. One
 * lookup serves both the test of whether a post is taken and the drawing, so the two cannot
 * disagree. Bodies wrapped in `lateBody` name their module in a dynamic import, which keeps those
 * features out of the first load.
 */
import { createElement } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';

import { lateBody } from '../lateBody';
import type { PostBody, PostBodyProps } from '../PostBody';
import { HoroscopeBody } from './HoroscopeBody';

/** The card for each `type` of payload. A payload of any other type leaves its post plain. */
const BODIES = new Map<unknown, PostBody['Body']>([
  ['horoscope', HoroscopeBody],
  ['fix', lateBody(async () => (await import('@/features/niche/clinic/FixPost')).FixPost)],
  ['review', lateBody(async () => (await import('@/features/niche/clinic/ReviewPost')).ReviewPost)],
  ['look', lateBody(async () => (await import('@/features/niche/look/LookCard')).LookCard)],
  ['recipe', lateBody(async () => (await import('@/features/niche/recipe/RecipeCard')).RecipeBody)],
  ['itinerary', lateBody(async () => (await import('@/features/niche/posts/ItineraryBody')).ItineraryBody)],
  [
    'challenge',
    lateBody(async () => (await import('@/features/niche/posts/ChallengeDayBody')).ChallengeBody),
  ],
  ['stream', lateBody(async () => (await import('@/features/niche/posts/StreamBody')).StreamBody)],
  ['activity', lateBody(async () => (await import('@/features/niche/activity/ActivityBody')).ActivityBody)],
]);

/**
 * A post without a payload looks up undefined, which is no key of the map, and so finds no body.
 */
const bodyOf = ({ payload }: GroupMessage) => BODIES.get(payload?.type);

function StructuredPost(props: PostBodyProps) {
  const body = bodyOf(props.post);
  // Rows are filled anew with other posts, and what a card remembers belongs to one.
  return body ? createElement(body, { ...props, key: props.post.id }) : props.plain;
}

export const nicheBody: PostBody = {
  takes: (post) => bodyOf(post) !== undefined,
  Body: StructuredPost,
  ownFrame: false,
  ownWords: () => true,
  // Gives each payload type a row kind of its own, such as "niche recipe", so that rows with
  // different bodies can be told apart.
  rowKind: ({ payload }) => `niche ${String(payload?.type)}`,
};
