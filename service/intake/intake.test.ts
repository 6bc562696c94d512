/** @jest-environment node */
import type { IntakeAnswer, IntakeOwnerType } from '@/contract/intake';
import { callerAs } from '@/scripts/lib/callerAs';

import { batchesOf, type StoredBatch, type StoredPlace } from '../batches/storedBatches';
import { bookingsOf } from '../calls/storedCalls';
import { consultSessionsOf, reportOrdersOf } from '../consults/storedConsults';
import { eventsOf, isGuest } from '../events/storedEvents';
import { demoId } from '../frame/ids';
import { DAY_MS, later } from '../frame/indiaDays';
import { requestsOf } from '../groups/joinRequests';
import { openTicket, setTicketStatus } from '../help/storedTickets';
import { forgetSale, formerlyIn, recordSale } from '../money/bought';
import { setStatus } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { programsOf } from '../programs/storedPrograms';
import { startService } from '../startService';
import { mayOpen, uploadsOf } from '../uploads/storedAssets';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';
import { answersIn } from './isForTeam';
import { formsOf, type StoredForm } from './storedForms';

// Runs the service on a free port and speaks to it as host and guest over HTTP. One form is edited
// again and again, and after each edit the guest reads it: myAnswerId is null when their earlier
// answer no longer covers the questions. The second half follows the alerts that a changed answer
// sends.
test('guests are asked what was added to the questions of an event since they answered, and only what matters', async () => {
  const { url, stop } = await startService({ port: 0 });
  const [creator, guest] = [await callerAs(url, 'creator'), await callerAs(url, 'member')];
  const C = `/v1/communities/${demoId('community riverside')}`;
  const owner = { ownerType: 'event', ownerId: demoId('event riverside night-run') };
  const child = { key: 'child', type: 'text', label: 'Name of the child', required: true };
  const allergies = { ...child, key: 'allergies', label: 'Allergies' };
  const told = { title: 'Before the camp', when: 'before_pay' };
  const { id } = await creator(`POST ${C}/intake-forms`, { ...owner, ...told, fields: [child] });
  const answer = (answers: object) =>
    guest(`POST ${C}/intake-forms/${id}/answers`, { answers, uploadIds: [] });
  // Saves these questions first and then reads the form as the guest, so each call leaves the form
  // changed for the next.
  const isAsked = async (...fields: object[]) => {
    await creator(`PATCH ${C}/intake-forms/${id}`, { ...told, fields });
    return (await guest(`GET ${C}/intake-forms/${id}`)).myAnswerId === null;
  };
  // Other notifications of the demo world are filtered out, so the counts below rest on this test
  // alone.
  const alerts = async (host = creator) =>
    (await host('GET /v1/me/notifications')).notifications.filter(
      ({ type }: { type: string }) => type === 'event.answers_changed',
    );
  await answer({ child: 'Kabeer' });
  // A wrong name is corrected. The host hears of it only from a guest.
  await answer({ child: 'Kabir' });
  expect(await alerts()).toEqual([]);
  // Neither a new label on the same key nor an added optional question makes the old answer fall
  // short.
  expect(await isAsked({ ...child, label: 'Child' }, { ...allergies, required: false })).toBe(false);
  // The same question made required does, since the guest never answered it.
  expect(await isAsked(child, allergies)).toBe(true);
  await answer({ child: 'Kabir', allergies: 'Peanuts' });
  expect(await isAsked(child, allergies)).toBe(false);
  // The ticket makes them a guest, so the next change to the answer is the first that the host
  // hears of.
  await guest(`POST ${C}/events/${owner.ownerId}/tickets`);
  await answer({ child: 'Kabir', allergies: 'Peanuts, milk' });
  expect(await alerts()).toHaveLength(1);
  // So does whoever helps to run it, and may be the one who cooks.
  expect(await alerts(await callerAs(url, 'manager'))).toHaveLength(1);
  // The guest has sent answers four times, yet one is listed, with the latest values.
  const { answers } = await creator(`GET ${C}/intake-forms/${id}/answers`);
  expect(answers.map(({ items }: IntakeAnswer) => items.map(({ value }) => value))).toEqual([
    ['Kabir', 'Peanuts, milk'],
  ]);
  await stop();
});

// Both saves send the questions as they were when the form was opened, in fieldsSeen. From that
// the service can tell what each person changed and what they merely sent along, and so joins the
// two edits instead of letting the later one win.
test('of two who save the questions of a form at the same moment, each keeps theirs', async () => {
  const { url, stop } = await startService({ port: 0 });
  const creator = await callerAs(url, 'creator');
  const C = `/v1/communities/${demoId('community riverside')}`;
  const owner = { ownerType: 'event', ownerId: demoId('event riverside night-run') };
  // The key doubles as the label unless more gives another.
  const ask = (key: string, more?: object) => ({ key, type: 'text', label: key, required: true, ...more });
  const fieldsSeen = [ask('size', { hint: 'M or L' }), ask('age'), ask('club')];
  const form = { ...owner, title: 'Before the run', when: 'before_pay', fields: fieldsSeen };
  const { id } = await creator(`POST ${C}/intake-forms`, form);
  // fieldsSeen stays the same for both calls, as if both had opened the form before either saved.
  const save = (...fields: object[]) => creator(`PATCH ${C}/intake-forms/${id}`, { fields, fieldsSeen });
  // The first person renames size, drops club and adds allergies.
  await save(ask('size', { hint: 'M or L', label: 'Shirt' }), ask('age'), ask('allergies'));
  // The second takes the hint off size, makes age optional and adds medicine. They still send club
  // and the old label of size, but only because they had seen them so.
  const { fields } = await save(ask('size'), ask('age', { required: false }), ask('club'), ask('medicine'));
  // Size has the label of one and lacks the hint as the other wished. Club stays away, because the
  // second person did not change it, and the question added in the later save stands before the
  // one added earlier.
  expect(fields).toEqual([
    ask('size', { label: 'Shirt' }),
    ask('age', { required: false }),
    ask('medicine'),
    ask('allergies'),
  ]);
  await stop();
});

// Goes through the same steps for a program and for a paid group: answer, find the answer
// accepted, come again, be asked anew. The last part stays with the program and changes an answer
// twice after the plan has begun.
test('whoever pays for another round of a program, or comes back to a paid group, is asked anew', async () => {
  const { service, url, stop } = await startService({ port: 0 });
  const [creator, member] = [await callerAs(url, 'creator'), await callerAs(url, 'member')];
  const riverside = communityBy(service.world, demoId('community riverside'));
  const C = `/v1/communities/${riverside.id}`;
  // Needs a program that is sold, as a new round is recognised by a new sale of its product.
  const program = programsOf(riverside).find(({ productId }) => productId)!;
  const squad = riverside.groups.find(({ id }) => id === demoId('group riverside squad'))!;
  const arjun = personId('arjun');
  const buy = () => recordSale(riverside, program.productId!, arjun, new Date().toISOString());
  // A past membership that ends now is enough to stand for having left; the time it ended is
  // compared with that of the answer.
  const leave = () => {
    const now = new Date().toISOString();
    formerlyIn(squad).push({ personId: arjun, from: now, until: now });
  };
  const fields = [{ key: 'medicine', type: 'text', label: 'Medicines', required: true }];
  for (const [ownerType, ownerId, comeAgain] of [
    ['program', program.id, buy],
    ['group', squad.id, leave],
  ] as const) {
    const form = { ownerType, ownerId, title: 'Your health', when: 'before_pay', fields };
    const { id } = await creator(`POST ${C}/intake-forms`, form);
    const answer = (medicine: string) =>
      member(`POST ${C}/intake-forms/${id}/answers`, { answers: { medicine }, uploadIds: [] });
    const isAsked = async () => (await member(`GET ${C}/intake-forms/${id}`)).myAnswerId === null;
    // This sale comes before the answer, so it must not make the answer out of date; the one in
    // comeAgain must.
    buy();
    await answer('None');
    expect(await isAsked()).toBe(false);
    // Not in the same millisecond as the answer.
    await new Promise((resolve) => setTimeout(resolve, 5));
    comeAgain();
    expect(await isAsked()).toBe(true);
    await answer('None');
    expect(await isAsked()).toBe(false);
  }

  // Until then a slip is put right, and the coach hears of it once the plan has begun.
  const [form] = formsOf(riverside).filter(({ ownerId }) => ownerId === program.id);
  // With a run under way, a change to the answer is news for the coach, where before it was only a
  // correction.
  program.runs.set(arjun, { startedOn: '2026-01-05', completedAt: null, stoppedAt: null, ticks: new Set() });
  const tell = (medicine: string) =>
    member(`POST ${C}/intake-forms/${form!.id}/answers`, { answers: { medicine }, uploadIds: [] });
  // Equal replies mean the same answer id: the second call corrected the answer in place and did
  // not add another.
  expect(await tell('Metformin')).toEqual(await tell('None'));
  expect(form!.answers.at(-1)!.values).toEqual({ medicine: 'None' });
  const { notifications } = await creator('GET /v1/me/notifications');
  expect(notifications[0]).toMatchObject({ type: 'program.answers_changed' });
  await stop();
});

// Each case ties the same person to an owner in one way and then undoes it. An answer is read
// before, during and after, and the team should see it only in the middle. The records are put
// straight into the world, without requests, so that nothing but the tie under test can open the
// answer.
test('the team reads what was told for what its member has, waits for or has had, and nothing of who was out before it began', async () => {
  const { service, stop } = await startService({ port: 0 });
  const riverside = communityBy(service.world, demoId('community riverside'));
  const arjun = personId('arjun');
  const at = new Date().toISOString();
  // Spread into the records below, so that they belong to the same person and carry the same time
  // as the answer.
  const one = { id: 'one', personId: arjun, createdAt: at };
  // Arjun must not be a guest yet, or the first reading would already find the answer. The event
  // needs a ticket, because that is copied for his.
  const event = eventsOf(riverside).find((each) => each.tickets.length > 0 && !isGuest(each, arjun))!;
  const ticket = { ...event.tickets[0]!, ...one, status: 'confirmed' as const };
  // Calls, chats and reports point to their answer by id, so 'answer' has to match the id given to
  // the answer in the loop.
  const call = { ...bookingsOf(riverside)[0]!, ...one, typeId: 'a call', intakeAnswerId: 'answer' };
  const chat = { ...consultSessionsOf(riverside)[0]!, ...one, intakeAnswerId: 'answer' };
  const report = { ...reportOrdersOf(riverside)[0]!, ...one, intakeAnswerId: 'answer', paidAt: at };
  const batch = { ...batchesOf(riverside)[0], id: 'a class', places: [] as StoredPlace[] } as StoredBatch;
  const place = { ...one, placeId: 'one', status: 'pending', fees: [] } as unknown as StoredPlace;
  const squad = riverside.groups.find(({ id }) => id === demoId('group riverside squad'))!;
  // As a member of the squad he would have a tie from the start; without it the two group cases
  // rest on his request alone.
  squad.members = squad.members.filter((member) => member.personId !== arjun);
  const request = { ...one, answer: null, status: 'pending' as const, callRequestedAt: null };
  batchesOf(riverside).push(batch);
  // Each begin puts in the very object that its end changes later, so assigning 'cancelled' or
  // 'left' reaches the stored record. The ends also make sure that nothing was received: the
  // report, for one, loses its deliveredAt.
  const cases: [IntakeOwnerType, string, begin: () => unknown, end: () => unknown][] = [
    [
      'event',
      event.id,
      () => event.tickets.push(ticket),
      () => Object.assign(ticket, { status: 'cancelled' }),
    ],
    [
      'product',
      'a mug',
      () => recordSale(riverside, 'a mug', arjun),
      () => forgetSale(service.world, riverside, 'a mug', arjun),
    ],
    [
      'booking_type',
      'a call',
      () => bookingsOf(riverside).push(Object.assign(call, { status: 'confirmed' })),
      () => Object.assign(call, { status: 'cancelled' }),
    ],
    [
      'consult',
      riverside.id,
      () => consultSessionsOf(riverside).push(Object.assign(chat, { status: 'requested' })),
      () => Object.assign(chat, { status: 'cancelled', endReason: 'member' }),
    ],
    [
      'report_type',
      report.reportType.id,
      () => reportOrdersOf(riverside).push(Object.assign(report, { status: 'in_progress' })),
      () => Object.assign(report, { status: 'cancelled', deliveredAt: undefined }),
    ],
    ['batch', batch.id, () => batch.places.push(place), () => Object.assign(place, { status: 'left' })],
    ['group', squad.id, () => requestsOf(squad).push(request), () => requestsOf(squad).pop()],
    [
      'group',
      squad.id,
      () => requestsOf(squad).push({ ...request, status: 'approved' }),
      () => requestsOf(squad).pop(),
    ],
  ];
  for (const [ownerType, ownerId, begin, end] of cases) {
    const answer = {
      ...one,
      id: 'answer',
      opened: false,
      updatedAt: at,
      forItem: null,
      fields: [],
      values: {},
    };
    const form = {
      id: 'form',
      ownerType,
      ownerId,
      title: '',
      when: 'before_pay',
      fields: [],
      answers: [answer],
    };
    // Empties the list and puts this form in, keeping the same array that the world holds, so no
    // form of an earlier case can play a part.
    formsOf(riverside).splice(0, Infinity, form as StoredForm);
    // The order matters: undefined reads the state before, then begin and end each make their
    // change before the reading that follows.
    const read = [undefined, begin, end].map((change) => {
      change?.();
      return answersIn(service.world, riverside, form as StoredForm).length;
    });
    // The owner type is compared along with the counts so that a failure names its case.
    expect([ownerType, ...read]).toEqual([ownerType, 0, 1, 0]);
  }
  await stop();
});

// Tells the same letter to an event and a group, then follows when its sender may delete it: not
// before the event has ended, and then in both places at once. The second part does so for a
// physical order, where the order's state, the days for a return and open tickets each hold the
// file back in turn. Time is moved by editing the stored records.
test('a doctor’s letter is deleted by whoever sent it, wherever they told it; proof in a dispute stays', async () => {
  const { service, url, stop } = await startService({ port: 0 });
  const { world } = service;
  const [creator, guest] = [await callerAs(url, 'creator'), await callerAs(url, 'member')];
  const riverside = communityBy(world, demoId('community riverside'));
  const C = `/v1/communities/${riverside.id}`;
  // Copies of a demo upload, now owned by Arjun, because an answer may name only files of its
  // sender.
  for (const id of ['letter', 'older letter'])
    uploadsOf(world).set(id, {
      ...uploadsOf(world).get('squats-clip')!,
      id,
      ownerId: personId('arjun'),
      purpose: 'dm',
    });
  // Asks for someone other than the sender, so it shows whether the answers still open the file to
  // them.
  const opens = (id: string) => mayOpen(world, personId('meera'), uploadsOf(world).get(id)!);
  const letter = { key: 'letter', type: 'upload', label: 'Doctor’s letter', required: true };
  const ask = async (ownerType: IntakeOwnerType, ownerId: string) => {
    const asks = { title: 'Before', when: 'before_pay', fields: [letter] };
    return (await creator(`POST ${C}/intake-forms`, { ownerType, ownerId, ...asks })).id as string;
  };
  const tell = async (form: string, file: string, more?: object) => {
    const body = { answers: { letter: file }, uploadIds: [], ...more };
    return (await guest(`POST ${C}/intake-forms/${form}/answers`, body)).id as string;
  };
  const run = demoId('event riverside night-run');
  // Being a guest of an event that has not ended is what makes the letter needed further down.
  await guest(`POST ${C}/events/${run}/tickets`);
  const [ofRun, ofChats] = [await ask('event', run), await ask('group', riverside.groups[0]!.id)];
  await tell(ofRun, 'older letter');
  // More was asked since: the answer before it stands no longer.
  const more = { ...letter, key: 'club', type: 'text', label: 'Club', required: true };
  // The new required question begins another round, so 'older letter' stays behind in an earlier
  // answer, and the deletion has to reach it there too.
  await creator(`PATCH ${C}/intake-forms/${ofRun}`, { fields: [letter, more] });
  const { id } = await guest(`POST ${C}/intake-forms/${ofRun}/answers`, {
    answers: { letter: 'letter', club: 'None' },
    uploadIds: [],
  });
  const elsewhere = await tell(ofChats, 'letter');
  expect([opens('letter'), opens('older letter')]).toEqual([true, true]);

  const files = `DELETE ${C}/intake-answers/${id}/files`;
  // To anyone but the sender the answer is reported as not found, even to the host who may read
  // it.
  expect(await creator(files)).toMatchObject({ code: 'intake.not_found' });
  // Its host needs it on the day, also where it was told for something else.
  expect(await guest(files)).toMatchObject({ code: 'files.needed' });
  // The group itself does not need the letter any longer, but the event does, and one place that
  // needs it is enough to keep it everywhere.
  expect(await guest(`GET ${C}/intake-answers/${elsewhere}`)).toMatchObject({ canDeleteFiles: false });
  // An event that ends at this moment counts as over, so its host has no more need of the letter.
  const hour = new Date().toISOString();
  Object.assign(
    eventsOf(riverside).find((event) => event.id === run)!,
    { startsAt: hour, endsAt: hour },
  );
  await guest(files);
  // Deleting again is no error; with no files left, canDeleteFiles is simply false.
  expect(await guest(files)).toMatchObject({ id, canDeleteFiles: false });
  // The letter is a required question, yet once deleted it may be left out of a correction, and
  // the answer keeps its id.
  const corrected = { answers: { club: 'Striders' }, uploadIds: [] };
  expect(await guest(`POST ${C}/intake-forms/${ofRun}/answers`, corrected)).toEqual({ id });
  // Both files are closed: for an event, the files of all the sender's rounds go together.
  expect([opens('letter'), opens('older letter')]).toEqual([false, false]);
  // The question stays in the list, marked as deleted, so the team can tell a removed file from
  // one that was never sent.
  for (const answer of [id, elsewhere]) {
    const { items } = await creator(`GET ${C}/intake-answers/${answer}`);
    expect(items[0]).toMatchObject({ value: null, deleted: true });
  }

  const order = ordersOf(world).find(
    ({ buyerId, status, items }) =>
      buyerId === personId('arjun') && status === 'delivered' && items[0]!.kind === 'physical',
  )!;
  const ofShirt = await ask('product', order.items[0]!.productId);
  // Set back to paid by hand, the item still has to be made, so its picture is needed.
  order.status = 'paid';
  // The orderId ties the answer to this one order, whose state decides from here on.
  const print = await tell(ofShirt, 'letter', { orderId: order.id });
  const mayDelete = async () => (await guest(`GET ${C}/intake-answers/${print}`)).canDeleteFiles;
  expect(await mayDelete()).toBe(false);
  // The wrong photo may be on it.
  setStatus(order, 'delivered');
  expect(await mayDelete()).toBe(false);
  // The days for a return run from the last event of the order; eight days back puts it outside
  // them, and nothing else holds the file.
  order.events.at(-1)!.at = later(order.events.at(-1)!.at, -8 * DAY_MS);
  expect(await mayDelete()).toBe(true);
  const by = personBy(world, personId('arjun'));
  const words = { subject: 'Wrong print', body: '', attachments: [] };
  // A ticket on this order makes the file possible proof, although the days for a return are over.
  const ticket = openTicket(world, {
    by,
    communityId: riverside.id,
    orderId: order.id,
    category: 'order',
    ...words,
  });
  expect(await guest(`DELETE ${C}/intake-answers/${print}/files`)).toMatchObject({
    code: 'files.needed',
  });
  setTicketStatus(ticket, 'resolved');
  // A resolved ticket can still be reopened, so the file stays until reopenUntil has passed, which
  // the next line brings about.
  expect(await mayDelete()).toBe(false);
  ticket.reopenUntil = new Date().toISOString();
  expect(await mayDelete()).toBe(true);
  // “Get help” on an order asks zelmora about a payment.
  const subject = `Order ${order.number}`;
  // This ticket has neither a community nor an orderId; the order's number stands only in its
  // subject, and it must hold the file back all the same.
  openTicket(world, { by, communityId: null, category: 'payment', ...words, subject });
  expect(await mayDelete()).toBe(false);
  await stop();
});
