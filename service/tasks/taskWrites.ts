/*
 * Creates and changes the tasks of a community over two routes. Both settle who may set the task
 * first, then turn the body into stored fields, bring the product of a paid review into line and
 * answer with the caller's view of the task. The field checks throw before a stored task is
 * touched. When a task changes, its product is renamed while the task still holds its old words,
 * as the two are compared.
 */
import type { ManagedProduct } from '@/contract/market';
import type { NewTask, RubricCriterion, TaskKind, WorkMedium } from '@/contract/tasks';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { opensWith } from '../market/opensByItself';
import { sellAsProduct } from '../market/sellAsProduct';
import { productsOf } from '../market/storedProducts';
import { assetBy } from '../uploads/storedAssets';
import { communityBy, groupBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { batchesOf } from '../batches/storedBatches';
import type { ForWhom } from './childrenIn';
import { type StoredTask, tasksOf } from './storedTasks';
import { reviewsWork, taskView } from './taskView';

const KINDS: readonly TaskKind[] = ['practice', 'assignment', 'project', 'answer'];
const MEDIA: readonly WorkMedium[] = ['video', 'audio', 'file', 'image', 'link'];

/**
 * Typed as never, so it can close a conditional or follow ?? where a value is expected.
 */
const wrong = (field: keyof NewTask): never => refuseFields({ path: [field], code: 'invalid_value' });

/**
 * Null and undefined both count as an empty list. Anything else that is no array, or has more than
 * the given number of items, is refused; the items themselves are left for the caller to check.
 */
const listOf = <Item>(field: keyof NewTask, list: Item[] | undefined, most: number): Item[] =>
  Array.isArray(list ?? []) && (list ?? []).length <= most ? (list ?? []) : wrong(field);

/**
 * Null and a text that comes out empty are both stored as null, so there is one form for "nothing
 * written".
 */
const optionalText = (sent: Partial<NewTask>, field: 'instructions' | 'target', max: number) =>
  sent[field] == null ? null : checkText(sent, field, { min: 0, max }) || null;

function rubricOf(sent: Partial<NewTask>): RubricCriterion[] {
  return listOf('rubric', sent.rubric, 20).map((each) => ({
    criterion: checkText(each, 'criterion', { max: 120 }),
    maxPoints: checkWhole(each, 'maxPoints', { max: 1000 }),
  }));
}

interface Where {
  world: World;
  community: StoredCommunity;
  me: Person;
}

/** The next run of a class shows the example of the last one, also where a colleague has filmed it. */
const mayShow = ({ world, community, me }: Where, uploadId: string) =>
  assetBy(world, uploadId)?.ownerId === me.id ||
  tasksOf(community).some((task) => task.demo?.uploadId === uploadId && reviewsWork(community, task, me.id));

/** The stored form of each field that was sent. */
function fieldsOf(where: Where, sent: Partial<NewTask>, now?: StoredTask): Partial<StoredTask> {
  const { community } = where;
  const { groupId, batchId, dueAt, demoUploadId } = sent;
  // A field that was not sent gets no key here. Merging the result over a task or over the
  // defaults therefore leaves that value alone, while an explicit null overwrites it.
  const fields: Partial<StoredTask> = {};
  if (sent.kind !== undefined) fields.kind = checkOneOf(sent, 'kind', KINDS);
  if (sent.title !== undefined) fields.title = checkText(sent, 'title', { max: 500 });
  if (sent.instructions !== undefined) fields.instructions = optionalText(sent, 'instructions', 5000);
  if (sent.accepts !== undefined) {
    // Filtering the known media gives a fixed order without duplicates: ['link', 'video', 'link']
    // is stored as ['video', 'link']. Unknown names drop out, so ['shouting'] ends up empty and is
    // refused below.
    fields.accepts = MEDIA.filter((medium) => listOf('accepts', sent.accepts, 5).includes(medium));
    if (fields.accepts.length === 0) wrong('accepts');
  }
  // Date.parse gives NaN for an unreadable date, which is falsy and so refused. A readable one is
  // stored in UTC: '2030-01-01' becomes '2030-01-01T00:00:00.000Z'.
  if (dueAt !== undefined)
    fields.dueAt = dueAt === null ? null : Date.parse(dueAt) ? new Date(dueAt).toISOString() : wrong('dueAt');
  if (groupId !== undefined) fields.groupId = groupId && groupBy(community, groupId).id;
  if (batchId !== undefined)
    fields.batchId =
      batchId && (batchesOf(community).find(({ id }) => id === batchId)?.id ?? wrong('batchId'));
  if (sent.rubric !== undefined) fields.rubric = rubricOf(sent);
  if (sent.maxScore !== undefined)
    fields.maxScore = sent.maxScore === null ? null : checkWhole(sent, 'maxScore', { min: 1, max: 10_000 });
  if (sent.words !== undefined)
    fields.words = listOf('words', sent.words, 30).map((word) => checkText({ word }, 'word', { max: 60 }));
  if (sent.target !== undefined) fields.target = optionalText(sent, 'target', 40);
  // Sending back the example that is already there sets no field. It needs no right to that
  // upload, and the list of who has watched it is not cleared.
  if (demoUploadId !== undefined && demoUploadId !== (now?.demo?.uploadId ?? null))
    fields.demo =
      demoUploadId === null
        ? null
        : mayShow(where, demoUploadId)
          ? { uploadId: demoUploadId }
          : wrong('demoUploadId');
  return fields;
}

type Words = Pick<StoredTask, 'title' | 'instructions'>;

// Runs once, when this module is loaded, and ties a product to the task that carries its id.
opensWith.push((community, productId) => tasksOf(community).some((task) => task.productId === productId));

/** A review that is paid for has its product, with the price. */
function sellReview({ world, community }: Where, task: StoredTask, sent: Partial<NewTask>) {
  const { productId, title, instructions, publishedAt } = task;
  const product = productsOf(community).find(({ id }) => id === productId);
  const draft = product?.status === 'draft' ? product : undefined;
  // What a draft asks for its review goes on sale with it.
  const goesOnSale = sent.publish === true && draft !== undefined;
  // A change that names no price and puts no draft on sale leaves the product as it is.
  if (sent.reviewPricePaise === undefined && !goesOnSale) return;
  // A price that was sent wins over the draft's. A draft at 9900 that is published without a price
  // goes on sale at 9900.
  const pricePaise =
    sent.reviewPricePaise === undefined && draft
      ? draft.pricePaise
      : checkWhole(sent, 'reviewPricePaise', { min: 100, max: 100_000_000 });
  // The task may not have its publishing time yet when this runs, so the request counts as well.
  const isOut = publishedAt !== null || sent.publish === true;
  task.productId = sellAsProduct(world, community, {
    productId,
    name: product?.name ?? title,
    description: product?.description ?? instructions,
    pricePaise,
    status: isOut ? 'active' : 'draft',
  });
}

/** What the team has written for its product stays. */
function renameProduct(product: ManagedProduct, before: Words, now: Words) {
  // Equal to the old title means that nobody has given the product a name of its own, so it
  // follows the task.
  if (product.name === before.title) product.name = now.title;
  if (product.description === (before.instructions ?? '')) product.description = now.instructions ?? '';
}

/** Whoever reads the work sets it. */
function mustSet({ community, me }: Where, { batchId = null, groupId = null }: Partial<ForWhom>) {
  if (!reviewsWork(community, { batchId, groupId }, me.id))
    refuse(403, 'staff.not_allowed', 'Your role does not allow this');
}

on('POST /v1/communities/{communityId}/tasks', ({ world, me, path, body }) => {
  const where = { world, me, community: communityBy(world, path.communityId) };
  mustSet(where, body);
  // Missing fields become null or an empty list, which fieldsOf does not skip as it skips
  // undefined. Without this, a task with no title would be stored with the empty default.
  const needed = { kind: body.kind ?? null, title: body.title ?? null, accepts: body.accepts ?? [] };
  const now = new Date().toISOString();
  // Order matters: sent fields replace the defaults, and the id and times come last so that
  // nothing sent can replace them.
  const task: StoredTask = {
    kind: 'assignment',
    title: '',
    accepts: [],
    instructions: null,
    dueAt: null,
    groupId: null,
    batchId: null,
    rubric: [],
    maxScore: null,
    words: [],
    target: null,
    demo: null,
    productId: null,
    submissions: [],
    demoWatchers: new Set(),
    ...fieldsOf(where, { ...body, ...needed }),
    id: nextId(),
    publishedAt: body.publish ? now : null,
    archivedAt: null,
    createdAt: now,
  };
  // Comes before the task is kept, so a refused price leaves no task behind.
  sellReview(where, task, body);
  keep(tasksOf(where.community), task);
  return (
    taskView(where.community, task, me.id) ??
    refuse(403, 'staff.not_allowed', 'Your role does not allow this')
  );
});

on('PATCH /v1/communities/{communityId}/tasks/{taskId}', ({ world, me, path, body }) => {
  const where = { world, me, community: communityBy(world, path.communityId) };
  const task = tasksOf(where.community).find(({ id }) => id === path.taskId);
  // Asked before the task is known to exist, so a caller without the right gets 403 rather than
  // learning whether there is one.
  mustSet(where, task ?? {});
  // The right is needed for the place the task is moved to as well, not just for where it stands
  // now.
  mustSet(where, { ...task, ...body });
  if (!task) return refuse(404, 'task.not_found', 'This task does not exist');
  if (task.archivedAt) refuse(409, 'task.removed', 'This task was removed');
  const fields = fieldsOf(where, body, task);
  const product = productsOf(where.community).find(({ id }) => id === task.productId);
  if (product) renameProduct(product, task, { ...task, ...fields });
  Object.assign(task, fields);
  // Nobody has seen the new example yet.
  if (fields.demo !== undefined) task.demoWatchers.clear();
  sellReview(where, task, body);
  // Nobody loses a task that they have seen.
  if (body.publish) task.publishedAt ??= new Date().toISOString();
  return (
    taskView(where.community, task, me.id) ??
    refuse(403, 'staff.not_allowed', 'Your role does not allow this')
  );
});
