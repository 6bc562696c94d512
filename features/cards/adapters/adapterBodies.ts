import { lateBody } from '../lateBody';
import type { PostBody } from '../PostBody';
import { quizIdOf, structureOf } from './postReaders';

export const jobBody: PostBody = {
  takes: ({ kind }, place) => kind === 'job_alert' && place === 'channel',
  Body: lateBody(async () => (await import('./JobPost')).JobPost),
  ownFrame: true,
  rowKind: 'job',
};

export const quizBody: PostBody = {
  takes: ({ payload }) => quizIdOf(payload) !== undefined,
  Body: lateBody(async () => (await import('./QuizPost')).QuizPost),
  ownFrame: true,
  rowKind: 'quiz',
};

export const structuredBody: PostBody = {
  takes: (post, place) => place === 'channel' && post.kind !== 'horoscope' && structureOf(post) !== undefined,
  Body: lateBody(async () => (await import('./HubPost')).HubPost),
  ownFrame: true,
  rowKind: (post) => structureOf(post) ?? '',
};
