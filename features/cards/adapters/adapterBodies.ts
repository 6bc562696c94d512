/*
 * Describes four ways to draw a post as a card. Each `takes` decides from the post and its place
 * alone, and each `Body` gets its component through a dynamic import, so choosing a card does not
 * need the card's code.
 */
import { isAlertKind } from '@/core/posts/alertViewOf';

import { lateBody } from '../lateBody';
import type { PostBody } from '../PostBody';
import { quizIdOf, structureOf } from './postReaders';

export const jobBody: PostBody = {
  takes: ({ kind }, place) => kind === 'job_alert' && place === 'channel',
  Body: lateBody(async () => (await import('./JobPost')).JobPost),
  ownFrame: true,
  rowKind: 'job',
};

/** Deals and market notes everywhere, jobs where they are no card of their own. */
export const alertBody: PostBody = {
  takes: ({ kind }) => isAlertKind(kind),
  Body: lateBody(async () => (await import('@/features/alertPosts/card/AlertInChat')).AlertInChat),
  ownFrame: true,
  ownWords: () => true,
  rowKind: ({ kind }) => kind,
};

export const quizBody: PostBody = {
  takes: ({ payload }) => quizIdOf(payload) !== undefined,
  Body: lateBody(async () => (await import('./QuizPost')).QuizPost),
  ownFrame: true,
  rowKind: 'quiz',
};

export const structuredBody: PostBody = {
  // Horoscope posts are turned away here although `structureOf` knows them.
  takes: (post, place) => place === 'channel' && post.kind !== 'horoscope' && structureOf(post) !== undefined,
  Body: lateBody(async () => (await import('./HubPost')).HubPost),
  ownFrame: true,
  // A post that `takes` accepted has a structure; the empty string only satisfies the type.
  rowKind: (post) => structureOf(post) ?? '',
};
