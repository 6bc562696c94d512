import type { SubmissionStatus, Task } from '@/contract/tasks';
import type { AnswerOf } from '../frame/AnswerOf';
import { hasBought, soldProduct } from '../money/bought';
import { productsOf, usedUpWith } from '../market/storedProducts';
import { communityBy, isBanned, isStaff, may, mayRead, membershipOf, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { batchesOf, hasSeat, placesOf } from '../batches/storedBatches';
import { classOf, type ForWhom, lastTry, SELF, seatsIn } from './childrenIn';
import { type StoredSubmission, type StoredTask, tasksOf } from './storedTasks';

export const hasBoughtReview = (community: StoredCommunity, productId: string | null, who: string) =>
  productId !== null && hasBought(community, productId, who);

type Sold = Pick<StoredTask, 'productId' | 'submissions'>;

/** A payment ends with the work that is given back. */
export function isReviewPaid(community: StoredCommunity, { productId, submissions }: Sold, who: string) {
  const given = submissions.findLast(({ personId, status }) => personId === who && status === 'returned');
  const buyers = productId ? soldProduct(community, productId).buyers : [];
  return buyers.some(({ personId, boughtAt }) => personId === who && boughtAt > (given?.createdAt ?? ''));
}

usedUpWith.push((community, productId, who) =>
  tasksOf(community).some((task) => task.productId === productId && !isReviewPaid(community, task, who)),
);

/** Somebody has paid for a review, and nothing of theirs waits for it. */
export const isOwed = (community: StoredCommunity, task: Sold, who: string) =>
  isReviewPaid(community, task, who) && !toReview(task).some(({ personId }) => personId === who);

export function owedTo(community: StoredCommunity, task: Sold) {
  const buyers = task.productId ? soldProduct(community, task.productId).buyers : [];
  return [...new Set(buyers.map(({ personId }) => personId))].filter((who) => isOwed(community, task, who));
}

/** All tasks, for members; outsiders have only those whose review they bought, and what they sent in. */
export function tasksHere(world: World, me: Person, communityId: string) {
  const community = communityBy(world, communityId);
  if (isStaff(community, me.id) || membershipOf(community, me.id))
    return { community, tasks: tasksOf(community) };
  const theirs = tasksOf(community).filter(
    ({ productId, submissions }) =>
      hasBoughtReview(community, productId, me.id) ||
      (!isBanned(community, me.id) && submissions.some(({ personId }) => personId === me.id)),
  );
  if (theirs.length === 0) mySide(world, me, communityId);
  return { community, tasks: theirs };
}

/** The group for which a task is set, or the chat of its class, if it has one. */
export const chatOfTask = (community: StoredCommunity, task: ForWhom) =>
  classOf(community, task)?.groupId ?? task.groupId;

/** Whoever helps in some groups alone reads no work of others: it may be a child's. */
export const reviewsWork = (community: StoredCommunity, task: ForWhom, who: string) =>
  may(community, who, 'submissions.review', chatOfTask(community, task));

/** Whoever has paid for a review sends their work like anybody else, until it is back. */
export const staffsTask = (community: StoredCommunity, task: Sold & ForWhom, who: string) =>
  reviewsWork(community, task, who) && !isReviewPaid(community, task, who);

/** Sent work that nobody has given back. */
export const toReview = ({ submissions }: Pick<StoredTask, 'submissions'>) =>
  submissions.filter(({ status }) => status === 'submitted' || status === 'reviewing');

const hasPoints = ({ score, rubricScores }: StoredSubmission) => score !== null || rubricScores !== null;

const LEFT_TO_DO = { resubmit: 1, returned: 2, submitted: 3, reviewing: 3 } satisfies Record<
  SubmissionStatus,
  number
>;

const mineOf = (sent?: StoredSubmission): Pick<Task, 'mine'> =>
  sent ? { mine: { status: sent.status, submissionId: sent.id, attempt: sent.attempt } } : {};

/** What the reader has sent last; for several children, what each has, and what the one has who is least done. */
function triesOf(
  community: StoredCommunity,
  task: Sold & ForWhom,
  readerId: string,
): Pick<Task, 'mine' | 'children'> {
  const seats = seatsIn(community, task, readerId);
  if (seats.length < 2) return mineOf(lastTry(community, task, readerId, seats[0]));
  const children = seats.map((seat) => ({
    placeId: seat.placeId,
    name: seat.participantName,
    ...mineOf(lastTry(community, task, readerId, seat)),
  }));
  const done = ({ mine }: Pick<Task, 'mine'>) => (mine ? LEFT_TO_DO[mine.status] : 0);
  // What is for no class is each child's to do, unless their parent takes part alone.
  const [first, ...others] = children;
  const sent = children.filter((each) => each.mine);
  const asked = first?.placeId !== SELF ? children : first.mine ? sent : others;
  const [{ mine } = {}] = asked.toSorted((a, b) => done(a) - done(b));
  return { ...(mine && { mine }), children };
}

/** Nothing for someone whom the task is not set for. Lists lead them on to their work that was given back. */
export function taskView(
  community: StoredCommunity,
  { submissions, productId, demoWatchers, ...task }: StoredTask,
  readerId: string,
  isListed = false,
): AnswerOf<StoredTask, Task> | undefined {
  const batch = batchesOf(community).find(({ id }) => id === task.batchId);
  const sold = { productId, submissions };
  const reviews = staffsTask(community, { ...task, ...sold }, readerId);
  const group = community.groups.find(({ id }) => id === task.groupId);
  const isBought = hasBoughtReview(community, productId, readerId);
  const isForReader =
    isBought ||
    ((membershipOf(community, readerId) || isStaff(community, readerId)) &&
      (!task.groupId || (!!group && mayRead(community, group, readerId))) &&
      (!task.batchId || (!!batch && placesOf(batch, readerId).some(hasSeat))));
  const tries = triesOf(community, { ...task, ...sold }, readerId);
  const hasWorkBack = isListed && tries.mine?.status === 'returned';
  if (!reviews && !(task.publishedAt && (isForReader || hasWorkBack))) return undefined;
  return {
    ...task,
    demo: task.demo && {
      ...task.demo,
      watched: demoWatchers.has(readerId),
      ...(reviews && { watchedCount: demoWatchers.size }),
    },
    groupName: group?.name ?? null,
    batchName: batch?.name ?? null,
    service: productId
      ? {
          productId,
          pricePaise: productsOf(community).find(({ id }) => id === productId)?.pricePaise ?? 0,
          paid: isReviewPaid(community, sold, readerId),
          ...(reviews && { isOwed: owedTo(community, sold).length > 0 }),
        }
      : null,
    ...tries,
    ...(reviews
      ? { toReviewCount: toReview({ submissions }).length, isScored: submissions.some(hasPoints) }
      : { asSender: true as const }),
  };
}
