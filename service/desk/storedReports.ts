import type { ContentReport } from '@/contract/moderation';
import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';
import { demoReports } from './demoReports';
import { headingOf } from './decisions';

export interface StoredReport extends ContentReport {
  by: string;
  /** The post as it was reported: its writer may change or delete it. Kept until somebody has decided. */
  post?: StoredMessage;
}

/** As it stands in its chat. */
export function postNow({ communities }: World, id: string): StoredMessage | undefined {
  for (const { groups } of communities)
    for (const { messages } of groups) {
      const post = messages.find((message) => message.id === id);
      if (post) return post;
    }
  return undefined;
}

const REPORTING_MS = 600_000;

/** What writers have just deleted, and until when: somebody may be reporting it at this moment. */
const deletedOf = keptFor((_world: World) => new Map<StoredMessage, number>());

export function keepDeleted(world: World, posts: StoredMessage[]) {
  for (const post of posts) deletedOf(world).set(post, Date.now() + REPORTING_MS);
}

everySecond((world) => {
  for (const [post, until] of deletedOf(world)) if (until < Date.now()) deletedOf(world).delete(post);
});

/** What a report is about, also when its writer was quicker. */
export const postToReport = (world: World, id: string) =>
  copyOf(
    postNow(world, id) ??
      reportedPost(world, id) ??
      [...deletedOf(world).keys()].find((post) => post.id === id),
  );

const copyOf = (post: StoredMessage | undefined) => post && { ...post };

export const reportsOf = keptFor((world: World) => ({
  list: demoReports(world).map((report): StoredReport => ({
    ...report,
    post: copyOf(postNow(world, report.targetId)),
  })),
}));

/** For them it is hidden, also once the team has decided. */
export const hasReported = (world: World, personId: string, id: string) =>
  reportsOf(world).list.some(({ by, targetId }) => by === personId && targetId === id);

export const openReports = (world: World) => reportsOf(world).list.filter(({ handled }) => !handled);

/** All of a post that its writer can change. */
export const wordsOf = (post: StoredMessage | undefined) =>
  post && JSON.stringify([headingOf(post), post.body]);

/**
 * What most people reported. Of equals it is what stands there no longer: the rest can be read in the chat, and one
 * more report after an edit hides nothing.
 */
export function reportedPost(world: World, id: string): StoredMessage | undefined {
  const copies = openReports(world).flatMap(({ targetId, by, post }) =>
    post && targetId === id ? { by, post } : [],
  );
  const now = wordsOf(postNow(world, id));
  const versions = [...Map.groupBy(copies, ({ post }) => wordsOf(post))].map(([words, alike]) => ({
    post: alike.at(-1)!.post,
    people: new Set(alike.map(({ by }) => by)).size,
    isUp: words === now,
  }));
  const [most] = versions
    .toReversed()
    .toSorted((a, b) => b.people - a.people || Number(a.isUp) - Number(b.isUp));
  return most?.post;
}

/** Whoever deletes their account takes their words along. */
export function forgetReported(world: World, writerId: string) {
  for (const report of reportsOf(world).list) if (report.post?.authorId === writerId) delete report.post;
}
