/** @jest-environment node */
import type { Submission, Task } from '@/contract/tasks';
import { callerAs } from '@/scripts/lib/callerAs';

import { forgetSale, recordSale } from '../money/bought';
import { dmSettingsOf } from '../direct/dmThreads';
import { demoId } from '../frame/ids';
import { productsOf } from '../market/storedProducts';
import { type RunningService, startService } from '../startService';
import { notificationsOf } from '../people/notifications';
import { communityBy } from '../world/access';
import { personId } from '../world/people';
import { batchesOf } from '../batches/storedBatches';
import { tasksOf } from './storedTasks';

const C = `/v1/communities/${demoId('community chalk')}`;
/**
 * Builds the request for one person's demo submission from the title of the task and the sender's
 * first name.
 */
const sent = (task: string, who: string) => `GET ${C}/submissions/${demoId(`submission ${task} ${who}`)}`;

/**
 * One service and one world serve all the tests here, so what a test changes is still there for
 * the next. That is why several of them put a membership, a place or a team back at their end.
 */
let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('work is for its sender and the reviewers, and what a reviewer writes is read once it is back', async () => {
  const member = await callerAs(platform.url, 'member');
  const creator = await callerAs(platform.url, 'creator');
  const [back, open] = ['Twenty percentage problems', 'Why is minus times minus plus?'];
  // The two demo submissions differ in where they stand: this one is back, so its score shows,
  // while the next is still being read and shows its sender no notes.
  expect(await member(sent(back, 'arjun'))).toMatchObject({ status: 'returned', score: 16 });
  expect(await member(sent(open, 'arjun'))).toMatchObject({ status: 'reviewing', notes: [] });
  // Somebody else's work answers as if it did not exist, which is not the answer that the staff
  // list below gives.
  expect(await member(sent(back, 'shabnam'))).toMatchObject({ code: 'submission.not_found' });
  expect(await member(`GET ${C}/submissions`)).toMatchObject({ code: 'staff.not_allowed' });
  const queue = await creator(`GET ${C}/submissions`);
  // These are the numbers of the demo data, so this test has to run before any other sends work.
  // They add up to 6 while the list below holds 2, so the counts are not taken from the list.
  expect(queue.counts).toEqual({ submitted: 2, reviewing: 1, returned: 3, late: 0 });
  expect(queue.submissions).toHaveLength(2);
  // The same address serves both callers: the member gets their own tries, the teacher those of
  // both senders.
  const tries = `GET ${C}/tasks/${demoId(`task chalk ${back}`)}/submissions`;
  expect((await member(tries)).submissions.map(({ memberName }: Submission) => memberName)).toEqual([
    'Arjun Patel',
  ]);
  expect((await creator(tries)).submissions).toHaveLength(2);
  // Points that were given stand on the scoring as it is.
  const { tasks } = await creator(`GET ${C}/tasks`);
  // Returning an empty array from flatMap drops the tasks without scoring and leaves a plain list
  // of titles.
  const scored = tasks.flatMap(({ title, isScored }: Task) => (isScored ? title : []));
  expect([scored.includes(back), scored.includes(open)]).toEqual([true, false]);
});

test('a draft is the team’s, a change keeps what it does not name, and members set nothing', async () => {
  const member = await callerAs(platform.url, 'member');
  const creator = await callerAs(platform.url, 'creator');
  // The spaces around the title are there to show that it is stored trimmed.
  const asked = { kind: 'practice', title: ' Say it ', accepts: ['audio'], words: ['ratio'], publish: false };
  // The member sends the very body that works for the creator below, so it is the role that is
  // refused and not a field.
  expect(await member(`POST ${C}/tasks`, asked)).toMatchObject({ code: 'staff.not_allowed' });
  const task = await creator(`POST ${C}/tasks`, asked);
  const one = `${C}/tasks/${task.id}`;
  expect(await member(`GET ${one}`)).toMatchObject({ code: 'task.not_found' });
  // The unknown medium drops out of the list, and the empty list that remains is what fails.
  expect(await creator(`PATCH ${one}`, { accepts: ['shouting'] })).toMatchObject({
    code: 'validation.failed',
  });
  // The title and words are not in this body, yet must come back as they were. The same request
  // publishes the draft, which is what lets the member read it next.
  expect(await creator(`PATCH ${one}`, { maxScore: 5, publish: true })).toMatchObject({
    title: 'Say it',
    words: ['ratio'],
    maxScore: 5,
  });
  expect((await member(`GET ${one}`)).id).toBe(task.id);
  // Homework that is written with its class is all title, as long as the field there takes.
  const title = '2x² − 7x + 3 = 0, '.repeat(27).trim();
  // The 18 characters repeated 27 times are 486, and 485 once trimmed, which fits the limit of
  // 500; 28 times would be 503. The trim keeps it equal to what is stored.
  expect(await creator(`PATCH ${one}`, { title })).toMatchObject({ title });
});

test('the review of a draft goes on sale with it, and whoever paid for it still gets it', async () => {
  const member = await callerAs(platform.url, 'member');
  const creator = await callerAs(platform.url, 'creator');
  const asked = {
    kind: 'project',
    title: 'My CV',
    accepts: ['link'],
    reviewPricePaise: 9900,
    publish: false,
  };
  // The price makes a product along with the task, and as the task is not published the product is
  // a draft, too.
  const { id, service } = await creator(`POST ${C}/tasks`, asked);
  // Names no price, so the 9900 of the draft has to carry over to the sale.
  await creator(`PATCH ${C}/tasks/${id}`, { publish: true });
  const buy = () => member('POST /v1/orders', { productId: service.productId });
  expect(await buy()).toMatchObject({ amountPaise: 9900 });
  // The order above only asks for payment. This records the sale directly in the world that the
  // running service reads.
  recordSale(
    communityBy(platform.service.world, demoId('community chalk')),
    service.productId,
    personId('arjun'),
  );
  // The task is archived rather than erased: it can still be listed below, and a later change is
  // answered with task.removed.
  await creator(`DELETE ${C}/tasks/${id}`);
  // Not even a ban takes it away, nor does it open another task.
  const arjun = communityBy(platform.service.world, demoId('community chalk')).members.find(
    (each) => each.personId === personId('arjun'),
  )!;
  // This is the stored member itself, so the ban holds from the next request on.
  arjun.status = 'banned';
  // The paid task is the one task that is left to him, and as it is archived it shows under that
  // filter but not in the plain list.
  expect((await member(`GET ${C}/tasks?archived=true`)).tasks).toMatchObject([{ id }]);
  expect((await member(`GET ${C}/tasks`)).tasks).toEqual([]);
  const send = () => member(`POST ${C}/tasks/${id}/submissions`, { linkUrl: 'https://example.com/cv' });
  const { status, id: sentId } = await send();
  expect(status).toBe('submitted');
  const answer = (to: string) => creator(`POST ${C}/submissions/${sentId}/score`, { status: to });
  await answer('resubmit');
  // Work that was sent back for another try is found under the returned filter as well.
  const { submissions } = await creator(`GET ${C}/submissions?status=returned`);
  expect(submissions[0]).toMatchObject({ id: sentId, status: 'resubmit' });
  // The payment is not used up by a request to try again, so a second attempt is taken even though
  // the task is archived and its buyer banned.
  expect(await send()).toMatchObject({ attempt: 2 });
  // The archived task is refused before the price is looked at, so its product keeps the old one.
  expect(await creator(`PATCH ${C}/tasks/${id}`, { reviewPricePaise: 5000 })).toMatchObject({
    code: 'task.removed',
  });
  // Later tests use the same member and need him back in.
  arjun.status = 'active';
  // The ban may have taken his seat in a class meanwhile.
  const [batch] = batchesOf(communityBy(platform.service.world, demoId('community chalk')));
  // The place is set directly, as ending the ban on the member does not touch it.
  batch!.places.find(({ personId: who }) => who === personId('arjun'))!.status = 'active';
});

test('each payment is for one review, and a removed task tells those who are still owed theirs', async () => {
  const member = await callerAs(platform.url, 'member');
  const creator = await callerAs(platform.url, 'creator');
  const community = communityBy(platform.service.world, demoId('community chalk'));
  const asked = { kind: 'project', title: 'CVs', accepts: ['link'], reviewPricePaise: 9900, publish: true };
  const { id, service } = await creator(`POST ${C}/tasks`, asked);
  const task = `${C}/tasks/${id}`;
  // Records a payment outright, while the next helper goes through the shop and shows whether the
  // product may be bought at that moment.
  const buy = (who: 'arjun' | 'kabir') => recordSale(community, service.productId, personId(who));
  const order = () => member('POST /v1/orders', { productId: service.productId });
  const send = () => member(`POST ${task}/submissions`, { linkUrl: 'https://example.com/cv' });
  const answer = (to: string, { id: sentId }: Submission) =>
    creator(`POST ${C}/submissions/${sentId}/score`, { status: to });

  buy('arjun');
  await answer('resubmit', await send());
  // A try that has to be sent again leaves the review open, so there is nothing new to buy yet.
  expect(await order()).toMatchObject({ code: 'purchase.already_owned' });
  // Giving the work back for good uses up the payment. From here the next try is unpaid and the
  // product can be bought again.
  await answer('returned', await send());
  expect(await send()).toMatchObject({ code: 'submissions.unpaid' });
  expect(await member(`GET ${task}`)).toMatchObject({ service: { paid: false }, mine: { attempt: 2 } });
  expect(await order()).toMatchObject({ amountPaise: 9900 });

  // However much homework nobody has looked at, the queue has what was paid for.
  buy('arjun');
  expect((await send()).paidReview).toBe(true);
  // With a limit of 1 the first in the queue is all that comes back, so the paid work must stand
  // before the unpaid work that the demo data has waiting.
  expect((await creator(`GET ${C}/submissions?limit=1`)).submissions).toMatchObject([{ paidReview: true }]);

  // With the money back, nobody reads it as paid.
  forgetSale(platform.service.world, community, service.productId, personId('arjun'));
  // The work was sent as paid, and reads as unpaid once the sale is gone.
  const waiting = (await creator(`GET ${C}/submissions?taskId=${id}`)).submissions;
  expect(waiting).toMatchObject([{ status: 'submitted', paidReview: false }]);
  // Clears the last open work of this member, so that nobody owes him anything when the task is
  // removed.
  await answer('returned', waiting[0]);

  // This buyer has paid but sent nothing, which is enough for the task to be owed.
  buy('kabir');
  expect((await creator(`GET ${task}`)).service.isOwed).toBe(true);
  await creator(`DELETE ${task}`);
  // The second removal must not tell the buyer again, which is why exactly one notice is expected
  // below.
  await creator(`DELETE ${task}`);
  // Counts the notices of a removal that link to this task, so those from other tests do not
  // matter.
  const told = (who: 'arjun' | 'kabir') =>
    notificationsOf(platform.service.world)
      .get(personId(who))!
      .filter(({ type, link }) => type === 'task.removed' && link?.endsWith(id)).length;
  expect([told('arjun'), told('kabir')]).toEqual([0, 1]);
  // Without an open payment the removed task takes no work, unlike for the buyer in the test
  // before.
  expect(await send()).toMatchObject({ code: 'task.closed' });
  // An order of before was slow to be paid.
  buy('arjun');
  // Tries 1 to 3 were sent back, returned, and returned without payment. The sends that were
  // refused in between do not count, so this is the fourth.
  expect(await send()).toMatchObject({ attempt: 4 });
});

test('whoever has paid for a review can write about it until it is there, also where only paid questions are read', async () => {
  const newcomer = await callerAs(platform.url, 'newcomer');
  const creator = await callerAs(platform.url, 'creator');
  const community = communityBy(platform.service.world, demoId('community chalk'));
  // The newcomer is no member in the demo data and has to join before the community's settings can
  // be read as one.
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  const asked = { kind: 'project', title: 'CVs', accepts: ['link'], reviewPricePaise: 9900, publish: true };
  const { id, service } = await creator(`POST ${C}/tasks`, asked);
  // Switches free messages off for the whole community; what follows is the exception for one
  // buyer.
  dmSettingsOf(community).freeEnabled = false;
  // The answer depends on who asks. The stored setting stays false throughout, yet this buyer
  // reads true while their review is open.
  const writesFree = async () => (await newcomer(`GET ${C}/dm`)).settings.freeEnabled;
  expect(await writesFree()).toBe(false);
  recordSale(community, service.productId, personId('pooja'));
  const work = await newcomer(`POST ${C}/tasks/${id}/submissions`, { linkUrl: 'https://example.com/cv' });
  expect(await writesFree()).toBe(true);
  // Giving the work back ends what was paid for, and the exception with it.
  await creator(`POST ${C}/submissions/${work.id}/score`, { status: 'returned', note: 'Shorter' });
  expect(await writesFree()).toBe(false);
});

test('whoever runs classes and has paid for a review sends their work, and has it given back by somebody else', async () => {
  const helper = await callerAs(platform.url, 'member');
  const creator = await callerAs(platform.url, 'creator');
  const community = communityBy(platform.service.world, demoId('community chalk'));
  const asked = { kind: 'project', title: 'CVs', accepts: ['link'], reviewPricePaise: 9900, publish: true };
  const { id, service } = await creator(`POST ${C}/tasks`, asked);
  // The const assertion keeps the role as that exact word; widened to string it would not fit the
  // type of a team member.
  const grant = { personId: personId('arjun'), role: 'content_manager' as const, groupIds: [], since: '' };
  // This permission makes the member one of those who read work, so without a payment he sees the
  // task as staff.
  community.team.push({ ...grant, permissions: ['courses.manage'] });
  const asSender = async () => (await helper(`GET ${C}/tasks/${id}`)).asSender;
  expect(await asSender()).toBeUndefined();
  recordSale(community, service.productId, personId('arjun'));
  // The payment alone turns him into a sender, before he has sent anything.
  expect(await asSender()).toBe(true);
  const work = await helper(`POST ${C}/tasks/${id}/submissions`, { linkUrl: 'https://example.com/cv' });
  expect(work.asSender).toBe(true);
  // Somebody else has to give this back, as here the helper is the sender.
  await creator(`POST ${C}/submissions/${work.id}/score`, { status: 'returned', note: 'Shorter' });
  expect(await helper(`GET ${C}/submissions/${work.id}`)).toMatchObject({ asSender: true, note: 'Shorter' });
  // With the review delivered he is staff again for the task, although he still reads his own work
  // as its sender.
  expect(await asSender()).toBeUndefined();
  // Takes the role away again, since the tests below need him as a plain member.
  community.team = community.team.filter(({ personId: who }) => who !== personId('arjun'));
});

test('each child of a parent hands in their own work, and the team reads whose it is', async () => {
  const member = await callerAs(platform.url, 'member');
  const creator = await callerAs(platform.url, 'creator');
  const batch = batchesOf(communityBy(platform.service.world, demoId('community chalk')))[0]!;
  // A reference to the stored place, so changes to it reach the service at once.
  const mine = batch.places.find(({ personId: who }) => who === personId('arjun'))!;
  const asked = {
    kind: 'practice',
    title: 'First step',
    accepts: ['link'],
    batchId: batch.id,
    publish: true,
  };
  const { id } = await creator(`POST ${C}/tasks`, asked);
  // Called without an argument, it names no place, which is enough while the parent has just one.
  const send = (placeId?: string) =>
    member(`POST ${C}/tasks/${id}/submissions`, { linkUrl: 'https://example.com/step', placeId });
  const read = () => member(`GET ${C}/tasks/${id}`);
  const first = await send();
  // With a single place there is nobody to tell apart, so no list of children is given.
  expect((await read()).children).toBeUndefined();

  Object.assign(mine, { participantName: 'Tara' });
  // A copy under another id but with the same person makes a second child of the same parent.
  batch.places.push({ ...mine, placeId: 'brother', participantName: 'Veer' });
  const task = await read();
  expect(task.mine).toBeUndefined();
  // The work that was sent before the places had names belongs to the place it came from, so it
  // shows under the first child.
  expect(task.children).toMatchObject([
    { name: 'Tara', mine: { submissionId: first.id } },
    { placeId: 'brother', name: 'Veer' },
  ]);
  // The first child's work has not been answered yet, which blocks that child but not the brother
  // two lines on.
  expect(await send(mine.placeId)).toMatchObject({ code: 'submissions.waiting' });
  expect(await send('nobody')).toMatchObject({ code: 'batch.not_in' });
  const second = await send('brother');
  // Tries are counted for each child, so this is 1 although the parent has sent once before.
  expect(second).toMatchObject({ attempt: 1, participantName: 'Veer' });
  await creator(`POST ${C}/submissions/${second.id}/score`, { status: 'returned' });
  // The brother's work is back while the other still waits, and the returned one is what shows as
  // the parent's own.
  expect((await read()).mine).toMatchObject({ submissionId: second.id, status: 'returned' });

  // A parent who is in it, too, has work of their own, and what was sent for a child who has left stays that child's.
  Object.assign(mine, { participantName: null });
  // The place is the parent's now, and the work sent under the child's name does not move over to
  // them.
  expect((await read()).children).toMatchObject([{ name: null }, { name: 'Veer', mine: { attempt: 1 } }]);
  batch.places.push({ ...mine, placeId: 'sister', participantName: 'Tara' });
  // The same name in another place starts again at 1; with the earlier work counted in, it would
  // be 2.
  expect(await send('sister')).toMatchObject({ attempt: 1, participantName: 'Tara' });
  const left = batch.places.filter(
    ({ placeId, personId: who }) => who === personId('arjun') && placeId !== 'sister',
  );
  for (const place of left) place.status = 'left';
  // One active place is left, so the list gives way to a single piece of work, the one sent for
  // the sister.
  expect((await read()).mine).toMatchObject({ attempt: 1, status: 'submitted' });
  // The two places that were pushed above are the last in the list, so this removes exactly those.
  batch.places.splice(-2);
  mine.status = 'active';
});

test('whoever is out of a class finds the homework that they got back, and can send no more', async () => {
  const member = await callerAs(platform.url, 'member');
  const creator = await callerAs(platform.url, 'creator');
  const batch = batchesOf(communityBy(platform.service.world, demoId('community chalk')))[0]!;
  const asked = { kind: 'practice', accepts: ['link'], batchId: batch.id, publish: true };
  // The three stand for the three cases: answered, waiting and not sent. The last is created but
  // not picked out below, as it just has to be missing from the list.
  const made = ['Got back', 'Still waits', 'Never sent'].map((title) =>
    creator(`POST ${C}/tasks`, { ...asked, title }),
  );
  const [back, waiting] = await Promise.all(made);
  const send = ({ id }: { id: string }) =>
    member(`POST ${C}/tasks/${id}/submissions`, { linkUrl: 'https://example.com/sum' });
  const work = await send(back);
  await send(waiting);
  await creator(`POST ${C}/submissions/${work.id}/score`, { status: 'returned' });
  const mine = batch.places.find(({ personId: who }) => who === personId('arjun'))!;
  // The place is kept and marked as left, so the service can still tell that he was in the class.
  mine.status = 'left';
  const { tasks } = await member(`GET ${C}/tasks?batchId=${batch.id}&kind=practice`);
  // Array matching also checks the length, so neither the waiting task nor the unsent one may be
  // listed.
  expect(tasks).toMatchObject([{ title: 'Got back', asSender: true, mine: { submissionId: work.id } }]);
  // Being able to read the old homework does not open the task for another try.
  expect(await send(back)).toMatchObject({ code: 'task.not_found' });
  mine.status = 'active';
});

test('who gives work back twice, as the first answer was lost, tells its sender once; a new note is news', async () => {
  const member = await callerAs(platform.url, 'member');
  const creator = await callerAs(platform.url, 'creator');
  const { id } = await creator(`POST ${C}/tasks`, {
    kind: 'project',
    title: 'Twice',
    accepts: ['link'],
    publish: true,
  });
  const sentWork = await member(`POST ${C}/tasks/${id}/submissions`, { linkUrl: 'https://example.com/x' });
  const path = `${C}/submissions/${sentWork.id}`;
  // Counts by the id at the end of the link, so notices about other work are left out.
  const alerts = () =>
    notificationsOf(platform.service.world)
      .get(personId('arjun'))!
      .filter(({ type, link }) => type === 'task.returned' && link?.endsWith(sentWork.id)).length;
  const askAgain = () => creator(`POST ${path}/score`, { status: 'resubmit', note: 'Line 3' });
  await askAgain();
  // Exactly the same answer again, as a client sends it when it did not hear back. It must not
  // raise the count to 2.
  await askAgain();
  expect(alerts()).toBe(1);
  // Notes are written apart from the note that goes with the answer, and reach the sender when the
  // work is given back again.
  const { notes } = await creator(`POST ${path}/notes`, { body: 'Dev, breathe later' });
  await creator(`POST ${path}/notes`, { body: 'And line 5' });
  // The first one was for somebody else's work.
  const wrong = `DELETE ${path}/notes/${notes[0].id}`;
  // The sender may not remove a note on their own work; the creator, with the same request, may.
  expect(await member(wrong)).toMatchObject({ code: 'staff.not_allowed' });
  await creator(wrong);
  // Status and note are the same as before, but a note was added since, so this time the sender is
  // told.
  await askAgain();
  // The match holds for the whole list, so the deleted note must be gone and the answer's own note
  // must not be among them.
  expect((await member(`GET ${path}`)).notes).toMatchObject([{ body: 'And line 5' }]);
  expect(alerts()).toBe(2);
  // The day on which it was due has passed meanwhile.
  await creator(`PATCH ${C}/tasks/${id}`, { dueAt: new Date().toISOString() });
  const again = await member(`POST ${C}/tasks/${id}/submissions`, { linkUrl: 'https://example.com/y' });
  // The new due time is already past when this is sent, but the teacher had asked for another try,
  // so it is not late.
  expect(again).toMatchObject({ attempt: 2, late: false });
});

test('work that came after its day is late no more once its teacher gives all of them more time', async () => {
  const member = await callerAs(platform.url, 'member');
  const creator = await callerAs(platform.url, 'creator');
  // Negative hours give a time that has passed. An hour is 3,600,000 milliseconds.
  const dueIn = (hours: number) => ({ dueAt: new Date(Date.now() + hours * 3_600_000).toISOString() });
  const asked = { kind: 'project', title: 'More time', accepts: ['link'], publish: true, ...dueIn(-1) };
  const { id } = await creator(`POST ${C}/tasks`, asked);
  const work = await member(`POST ${C}/tasks/${id}/submissions`, { linkUrl: 'https://example.com/x' });
  // Reads lateness in the three places where it shows: on the work itself, in the filtered list
  // and in the counts. They have to agree.
  const late = async () => {
    const { submissions, counts } = await creator(`GET ${C}/submissions?late=true&taskId=${id}`);
    return [(await creator(`GET ${C}/submissions/${work.id}`)).late, submissions.length, counts.late];
  };
  expect(await late()).toEqual([true, 1, 1]);
  // Only the task changes, not the work, so lateness has to follow the due time that the task has
  // now.
  await creator(`PATCH ${C}/tasks/${id}`, dueIn(24));
  expect(await late()).toEqual([false, 0, 0]);
});

test('a new name reaches the product of a review, but not where the team has written its own', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const asked = { kind: 'project', title: 'My CV', accepts: ['link'], reviewPricePaise: 9900, publish: true };
  const { id, service } = await creator(`POST ${C}/tasks`, asked);
  const products = productsOf(communityBy(platform.service.world, demoId('community chalk')));
  // The stored product itself, so the checks below see each change without fetching it again.
  const product = products.find((each) => each.id === service.productId)!;
  // The name still equals the old title, and the empty description stands for the missing
  // instructions, so both follow the task.
  await creator(`PATCH ${C}/tasks/${id}`, { title: 'Your CV', instructions: 'One page' });
  expect(product).toMatchObject({ name: 'Your CV', description: 'One page' });
  // Stands for the team editing the product. The name now differs from the task's title and must
  // survive the next change.
  product.name = 'Your CV, read closely';
  // The price reaches the product while its own name stays, as a change of price hands the
  // existing name and description back.
  await creator(`PATCH ${C}/tasks/${id}`, { title: 'CVs', reviewPricePaise: 19_900 });
  expect(product).toMatchObject({
    name: 'Your CV, read closely',
    description: 'One page',
    pricePaise: 19_900,
  });
});

test('what is due next stands first, then the newest without a day, what is past last', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const community = communityBy(platform.service.world, demoId('community chalk'));
  // Days from now, with null for no due day. They are out of order on purpose, so that the order
  // in which they were created cannot pass for the right one.
  const made = [-9, 6, null, 1, -2].map(async (days) => {
    const asked = { kind: 'practice', title: 'Sums', accepts: ['image'], publish: true };
    const { id } = await creator(`POST ${C}/tasks`, asked);
    // Set on the stored task, as the request that creates it names no due time.
    tasksOf(community).find((task) => task.id === id)!.dueAt =
      days === null ? null : new Date(Date.now() + days * 86_400_000).toISOString();
    return id;
  });
  // Promise.all keeps the order of its input, so the names match the offsets -9, 6, null, 1 and
  // -2.
  const [old, later, open, next, missed] = await Promise.all(made);
  const asked = { kind: 'practice', title: 'For today', accepts: ['image'], publish: true };
  // Created once the five above are done, so it is surely newer than the other task without a day.
  const { id: newest } = await creator(`POST ${C}/tasks`, asked);
  // Sheets for one day stay in the order in which they were set.
  const dueAt = new Date(Date.now() + 2 * 86_400_000).toISOString();
  const { id: first } = await creator(`POST ${C}/tasks`, { ...asked, dueAt });
  const { id: second } = await creator(`POST ${C}/tasks`, { ...asked, dueAt });
  const { tasks } = await creator(`GET ${C}/tasks`);
  // The community has tasks from the demo data and from other tests, so the order is compared for
  // these eight alone.
  const order = tasks
    .map(({ id }: { id: string }) => id)
    .filter((id: string) => [old, later, open, next, missed, newest, first, second].includes(id));
  // By days from now that is 1, 2, 2, 6, then the two without a day, newest first, then -2 and -9,
  // so the longest past stands last.
  expect(order).toEqual([next, first, second, later, newest, open, missed, old]);
});

test('whoever has left still reads what was said about their work, and sends no more', async () => {
  const member = await callerAs(platform.url, 'member');
  const title = 'Twenty percentage problems';
  // Nothing undoes this, so the member is out of the community for the test that follows, too.
  await member(`POST ${C}/leave`);
  expect(await member(sent(title, 'arjun'))).toMatchObject({ status: 'returned', score: 16 });
  // Any refusal will do here; what counts is that somebody else's work stays closed.
  expect(await member(sent(title, 'shabnam'))).toHaveProperty('code');
  const task = `${C}/tasks/${demoId(`task chalk ${title}`)}`;
  expect(await member(`GET ${task}`)).toMatchObject({ code: 'task.not_found' });
  expect(await member(`POST ${task}/submissions`, { body: 'More' })).toMatchObject({
    code: 'task.not_found',
  });
});

test('whoever sent the wrong file takes it out, and their paid review is still to come', async () => {
  const member = await callerAs(platform.url, 'member');
  const creator = await callerAs(platform.url, 'creator');
  const asked = { kind: 'project', title: 'My speech', accepts: ['link'], reviewPricePaise: 9900 };
  const { id, service } = await creator(`POST ${C}/tasks`, { ...asked, publish: true });
  // The member left in the test before, and it is this payment that opens the task to him.
  recordSale(
    communityBy(platform.service.world, demoId('community chalk')),
    service.productId,
    personId('arjun'),
  );
  const task = `${C}/tasks/${id}`;
  const send = () => member(`POST ${task}/submissions`, { linkUrl: 'https://example.com/private' });
  const wrong = `${C}/submissions/${(await send()).id}`;
  // The creator cannot take out a member's work. The answer is not looked at; the next line shows
  // that the work is still there.
  await creator(`DELETE ${wrong}`);
  expect(await creator(`GET ${wrong}`)).toMatchObject({ status: 'submitted' });
  await member(`DELETE ${wrong}`);
  expect(await creator(`GET ${wrong}`)).toMatchObject({ code: 'submission.not_found' });
  // The withdrawn work has not used up the payment, so another file can be sent for it.
  expect(await member(`GET ${task}`)).toMatchObject({ service: { paid: true } });

  const right = `${C}/submissions/${(await send()).id}`;
  await creator(`POST ${right}/notes`, { body: 'Look up' });
  // Once the teacher has written a note, waiting work can no longer be withdrawn.
  expect(await member(`DELETE ${right}`)).toMatchObject({ code: 'submissions.waiting' });
  await creator(`POST ${right}/score`, { status: 'returned' });
  // After it is given back the sender can remove it again, but this time the entry stays: the link
  // is emptied and the teacher's note remains.
  await member(`DELETE ${right}`);
  expect(await creator(`GET ${right}`)).toMatchObject({ linkUrl: null, notes: [{ body: 'Look up' }] });
});
