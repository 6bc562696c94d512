/*
 * Serves the questions that hang on something a community offers, and the answers people give. A
 * handler finds its community and form, checks the right where one is needed, and replies with
 * what formView or answerView makes of the stored objects, which are changed in place. Sending an
 * answer takes the longest path: standingOf picks the one that may stand already, checkAnswers
 * yields the values, and then either that answer is overwritten and those concerned are told, or a
 * new one is kept and offered to a live chat or a call. Last, a rule joins opensFiles, so that
 * files follow the right to read.
 */
import { isDeepStrictEqual } from 'node:util';
import type { IntakeAnswer, IntakeForm, IntakeOwnerType } from '@/contract/intake';
import type { AnswerOf } from '../frame/AnswerOf';
import { giveToCall, standingAnswer } from '../calls/callAnswers';
import { bookingsOf } from '../calls/storedCalls';
import { checkOneOf, checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { eventsOf, isGuest } from '../events/storedEvents';
import { on } from '../frame/on';
import { overOthers } from '../frame/overOthers';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { answerForGoods, mayAnswerFor } from '../market/answerForGoods';
import { tellSellers } from '../market/returns';
import { productsOf } from '../market/storedProducts';
import { formerlyIn, hasBought, soldProduct } from '../money/bought';
import { orderBy } from '../money/storedOrders';
import { notify } from '../people/notifications';
import { opensFiles } from '../uploads/storedAssets';
import { communityBy, isBanned, may, mustBeStaff, whoMay } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { reportBeingWritten, writeAnew } from '../consults/reports';
import { reportOrdersOf } from '../consults/storedConsults';
import { consultSessionsOf, isLive } from '../consults/storedConsults';
import { personIn } from '../world/personIn';
import { isBought } from '../programs/programView';
import { programsOf } from '../programs/storedPrograms';
import { deleteFiles, filesIn, mayDeleteFiles } from './answerFiles';
import { checkAnswers, checkForm } from './checkForm';
import { answersIn, isForTeam } from './isForTeam';
import { noteItems } from './noteItems';
import {
  formFor,
  formsOf,
  isGivenUp,
  latestAnswer,
  looksAfter,
  PERMISSIONS_FOR,
  type StoredAnswer,
  type StoredForm,
  unusedAnswer,
} from './storedForms';

/**
 * The keys of the rights table double as the types a request may name, so a type added there is
 * accepted here without another edit.
 */
const OWNER_TYPES = Object.keys(PERMISSIONS_FOR) as IntakeOwnerType[];

/**
 * It never returns, which is why `?? gone()` leaves a form that is surely there. An answer that
 * does not exist and one the caller may not read both end here, so the reply does not tell them
 * apart.
 */
const gone = () => refuse(404, 'intake.not_found', 'This is no longer there');

/** Questions are no secret: people answer some of them to buy their way in. */
function formBy(world: World, path: { communityId: string; formId: string }) {
  // No role is checked here. A handler that is for the team goes through managedForm instead, or
  // checks by itself.
  const community = communityBy(world, path.communityId);
  return { community, form: formsOf(community).find(({ id }) => id === path.formId) ?? gone() };
}

/**
 * Takes an owner rather than a form, because the right to write questions is checked before any
 * form exists.
 */
function mustLookAfter(community: StoredCommunity, owner: Parameters<typeof looksAfter>[1], me: Person) {
  if (!looksAfter(community, owner, me.id)) refuse(403, 'staff.not_allowed', 'Your role does not allow this');
}

function managedForm(world: World, me: Person, path: { communityId: string; formId: string }) {
  const found = formBy(world, path);
  mustLookAfter(found.community, found.form, me);
  return found;
}

/** Whoever packs orders reads what was answered for things of the shop, too. Courses ask in the name of a product. */
const mayReadOne = (
  world: World,
  community: StoredCommunity,
  form: StoredForm,
  personId: string,
  answer: StoredAnswer,
) =>
  isForTeam(world, community, form, answer) &&
  (looksAfter(community, form, personId) ||
    (productsOf(community).some(({ id }) => id === form.ownerId) &&
      may(community, personId, 'orders.manage')));

/** An answer, for the team and for the one who gave it. */
function answerBy(world: World, me: Person, path: { communityId: string; answerId: string }) {
  // The path names no form, so each form of the community is searched for the id.
  const community = communityBy(world, path.communityId);
  for (const form of formsOf(community)) {
    const answer = form.answers.find(({ id }) => id === path.answerId);
    // The sender comes first and needs no isForTeam: they read their own answer even while the
    // team may not. A match that may not be read does not stop the loop, which then runs out into
    // the 404.
    if (answer && (answer.personId === me.id || mayReadOne(world, community, form, me.id, answer)))
      return { community, form, answer };
  }
  return gone();
}

/** A question that matters, such as one about allergies, was added since. */
const lacksQuestion = ({ fields }: StoredForm, answer: StoredAnswer | undefined) =>
  answer && fields.some(({ key, required }) => required && !answer.fields.some((asked) => asked.key === key));

/** Told for an earlier round of a program, or an earlier time in a paid group: by now, a weight or a medicine is another. */
function isOutdated(
  community: StoredCommunity,
  { ownerId }: StoredForm,
  { personId, updatedAt }: StoredAnswer,
) {
  // The owner's type is not looked at, only its id. For an owner that is neither a program nor a
  // group both finds are empty, and the answer is not outdated. Times are compared as strings:
  // told at 10:00 and bought again at 11:00 is outdated, bought at 09:00 is not.
  const program = programsOf(community).find(({ id }) => id === ownerId);
  const group = community.groups.find(({ id }) => id === ownerId);
  const bought = program?.productId ? soldProduct(community, program.productId).buyers : [];
  return (
    bought.some((each) => each.personId === personId && each.boughtAt > updatedAt) ||
    (!!group && formerlyIn(group).some((time) => time.personId === personId && time.until > updatedAt))
  );
}

/** The answer that stands for an order of goods or a booked call, or else for what somebody buys next. */
function standingOf(community: StoredCommunity, form: StoredForm, me: Person, orderId?: string) {
  // The order of these cases matters: each type that has a rule of its own must leave before
  // standingAnswer is asked.
  if (form.ownerType === 'product') return answerForGoods(community, form, me.id, orderId);
  if (form.ownerType === 'report_type' && orderId) {
    // The report points to its answer by id. Without a report being written the id is undefined,
    // matches nothing, and no answer stands.
    const report = reportBeingWritten(community, me, orderId);
    return form.answers.find(({ id }) => id === report?.intakeAnswerId);
  }
  // A consult comes here even with an order id, a report only without one. An answer already tied
  // to a purchase, or older than the hold, does not count.
  if (form.ownerType === 'report_type' || form.ownerType === 'consult') return unusedAnswer(form, me.id);
  const answer = standingAnswer(community, form, me.id, orderId);
  // Returning nothing makes the guest's next answer a new record beside the old one, rather than a
  // correction of it.
  if (form.ownerType === 'event' && lacksQuestion(form, answer)) return undefined;
  if (answer && isOutdated(community, form, answer)) return undefined;
  if (!answer || orderId || form.ownerType !== 'booking_type') return answer;
  // That of a call that was cancelled is for the one that is booked instead.
  const wasBooked = bookingsOf(community).some(({ intakeAnswerId }) => intakeAnswerId === answer.id);
  // An answer that some booking points to stands however old it is. One that no booking points to
  // stands only until HOLD_MS after it was last written.
  return wasBooked || !isGivenUp(answer) ? answer : undefined;
}

function formView(
  world: World,
  community: StoredCommunity,
  stored: StoredForm,
  me: Person,
  orderId?: string,
): AnswerOf<StoredForm, IntakeForm> {
  // Takes the answers out of what is sent, since anybody who can reach the community may ask for a
  // form.
  const { answers: _answers, ...form } = stored;
  // Only those who look after the form get a real count, others get 0. myAnswerId is the answer
  // that stands now, so it can be null for somebody who did answer once.
  return {
    ...form,
    hasSensitive: form.fields.some(({ sensitive }) => sensitive),
    answerCount: looksAfter(community, stored, me.id) ? answersIn(world, community, stored).length : 0,
    myAnswerId: standingOf(community, stored, me, orderId)?.id ?? null,
  };
}

function answerView(
  world: World,
  community: StoredCommunity,
  form: StoredForm,
  stored: StoredAnswer,
  me?: Person,
): AnswerOf<StoredAnswer, IntakeAnswer> {
  // The order id and the raw fields and values stay behind: what goes out is the rest of the
  // answer and the items made below.
  const { personId, fields, values, deleted = [], orderId: _orderId, ...answer } = stored;
  const { name, alias, avatarKey } = personIn(world, community, personId);
  // Built from the questions kept with the answer, not from the form as it is now, so an old
  // answer still shows what was asked then. A question without a value of its own gives null, and
  // is marked deleted only while no new value has taken the place of the old.
  const items = fields.map(({ key, label, type, required, section = null }) => ({
    key,
    label,
    type,
    required,
    section,
    value: Object.hasOwn(values, key) ? values[key]! : null,
    ...(deleted.includes(key) && !Object.hasOwn(values, key) && { deleted: true }),
  }));
  // Only the sender can get true. Where no `me` is passed, this is false for each answer.
  const canDeleteFiles = personId === me?.id && mayDeleteFiles(world, community, form, stored);
  return { ...answer, memberName: name, alias, memberAvatarKey: avatarKey, items, canDeleteFiles };
}

on('GET /v1/communities/{communityId}/intake-owners/{ownerType}/{ownerId}', ({ world, me, path, query }) => {
  const community = communityBy(world, path.communityId);
  const form = formFor(community, {
    ownerType: checkOneOf(path, 'ownerType', OWNER_TYPES),
    ownerId: path.ownerId,
  });
  // Having no questions is an ordinary case and gives null, not a 404. The order id only affects
  // which answer myAnswerId names.
  return { form: form ? formView(world, community, form, me, query.orderId) : null };
});

on('GET /v1/communities/{communityId}/intake-forms/{formId}', ({ world, me, path }) => {
  const { community, form } = formBy(world, path);
  return formView(world, community, form, me);
});

on('GET /v1/communities/{communityId}/intake-forms', ({ world, me, path }) => {
  // Being staff opens the list, but each form still needs its own right, so two people on the team
  // may see different forms.
  const community = mustBeStaff(world, me, path.communityId);
  return {
    forms: formsOf(community)
      .filter((form) => looksAfter(community, form, me.id))
      .map((form) => ({
        ...formView(world, community, form, me),
        unopened: answersIn(world, community, form).filter(({ opened }) => !opened).length,
      })),
  };
});

on('POST /v1/communities/{communityId}/intake-forms', ({ world, me, path, body }) => {
  // The type must be checked before the right is: looksAfter uses it as a key into
  // PERMISSIONS_FOR.
  const owner = {
    ownerType: checkOneOf(body, 'ownerType', OWNER_TYPES),
    ownerId: checkText(body, 'ownerId'),
  };
  const community = communityBy(world, path.communityId);
  mustLookAfter(community, owner, me);
  // Keeps one form for each owner. formFor returns the first match, so a second form would not be
  // found by its owner.
  if (formFor(community, owner)) refuse(409, 'intake.form_exists', 'This has its questions already');
  return formView(
    world,
    community,
    keep(formsOf(community), { id: nextId(), ...owner, ...checkForm(body), answers: [] }),
    me,
  );
});

on('PATCH /v1/communities/{communityId}/intake-forms/{formId}', ({ world, me, path, body }) => {
  const { community, form } = managedForm(world, me, path);
  // What the editor had seen is no part of the form, so it is split off before the rest is merged
  // into it.
  const { fieldsSeen: seen, ...change } = body ?? {};
  if (Array.isArray(change.fields))
    change.fields = overOthers(form.fields, { sent: change.fields, seen }, { idOf: ({ key }) => key });
  // The merged form is checked as a whole before Object.assign runs, so a refused change leaves
  // the stored form as it was. Answers keep their own copy of the questions they were given to.
  return formView(world, community, Object.assign(form, checkForm({ ...form, ...change })), me);
});

/** By the old answer, the food for an event may be bought already, a chart drawn for a call, or a day of a plan written. */
function tellHosts(
  world: World,
  community: StoredCommunity,
  me: Person,
  { id, title, ownerId, ownerType }: StoredForm,
) {
  const event = eventsOf(community).find((each) => each.id === ownerId);
  const program = programsOf(community).find((each) => each.id === ownerId);
  // Nobody counts on whoever has not booked or begun yet.
  if ((event && !isGuest(event, me.id)) || (program && !program.runs.has(me.id))) return;
  const { name, alias } = personIn(world, community, me.id);
  // What is neither an event nor a program counts as a booking, and then only the creator of the
  // community is told.
  const area = event ? 'event' : program ? 'program' : 'booking';
  // Whoever cooks for an event, or coaches, need not be its creator, who may be out of reach by then.
  const hosts = event || program ? whoMay(community, PERMISSIONS_FOR[ownerType][0]!) : [community.creatorId];
  for (const who of hosts)
    if (who !== me.id)
      notify(world, who, {
        type: `${area}.answers_changed`,
        title: asWritten(title, name ?? alias),
        body: { en: 'Changed what they told you', hi: 'आपको दिए जवाब बदले' },
        by: name ?? alias,
        about: `answers ${id}`,
        communityId: community.id,
        link: `/community/${community.id}/intake/answers?formId=${id}`,
      });
}

on('POST /v1/communities/{communityId}/intake-forms/{formId}/answers', ({ world, me, path, body }) => {
  const { community, form } = formBy(world, path);
  // Only a report order that is paid counts, and it is matched by the type of report, not by the
  // order id in the body.
  const isPaidFor = reportOrdersOf(community).some(
    ({ personId, paidAt, reportType }) => paidAt && personId === me.id && reportType.id === form.ownerId,
  );
  const program = programsOf(community).find(({ id }) => id === form.ownerId);
  const orderId = body?.orderId;
  // The order is looked up only for goods. For other types the id goes on to standingOf as it
  // came.
  const goods = orderId && form.ownerType === 'product' ? orderBy(world, orderId, me) : null;
  if (goods && !mayAnswerFor(community, goods, form))
    refuse(409, 'order.moved_on', 'This order has moved on. Look at it again');
  // A ban stops only those who have nothing here yet: whoever paid for the thing can still answer
  // its questions.
  const keepsIt =
    isPaidFor ||
    goods ||
    hasBought(community, form.ownerId, me.id) ||
    (program && isBought(community, program, me.id));
  if (!keepsIt && isBanned(community, me.id))
    refuse(403, 'membership.banned', 'You cannot join this community');
  // Read before anything is written, because it decides whether this is a correction or a new
  // answer.
  const last = standingOf(community, form, me, orderId);
  const report = form.ownerType === 'report_type' && orderId && reportBeingWritten(community, me, orderId);
  // With an order id a report's answer can only be corrected: there must be a report being written
  // and an answer it points to. The first answer for a report comes without an order id.
  if (form.ownerType === 'report_type' && orderId && !(report && last))
    refuse(409, 'order.moved_on', 'This order has moved on. Look at it again');
  // Decides between overwriting and adding. A second answer for an event replaces the first, while
  // one for a group without an order id becomes another record.
  const isForSame = orderId || form.ownerType === 'event' || form.ownerType === 'program';
  // Whoever corrects a word sends no file again that they have deleted.
  const deleted = (isForSame && last?.deleted) || [];
  // Copies the field instead of changing it, so the question stays required for everybody else.
  const asked = form.fields.map((field) =>
    deleted.includes(field.key) ? { ...field, required: false } : field,
  );
  const values = checkAnswers(world, me, asked, body?.answers);
  // Whoever heard nothing back sends the same again.
  if (last && (isForSame || !last.forItem) && isDeepStrictEqual(last.values, values)) return { id: last.id };
  // Nothing was written up to here. A repeat with equal values has already left with the old id,
  // so its time and its opened mark stay, and nobody is told twice.
  const updatedAt = new Date().toISOString();
  // For the same order, call, event or round of a program it takes the place of what was wrong.
  if (last && isForSame) {
    // The object keeps its id, so a report or booking that points to it now finds the corrected
    // values. Clearing opened makes it count as unopened again, and the current questions replace
    // the older ones.
    Object.assign(last, { opened: false, updatedAt, fields: form.fields, values });
    // What a buyer wants printed may be printed already.
    if (goods)
      tellSellers(world, goods, 'order.answers_changed', {
        en: `${me.displayName} changed what they told you for it`,
        hi: `${me.displayName} ने इसके लिए दिए जवाब बदले`,
      });
    else if (report) writeAnew(world, community, report);
    else tellHosts(world, community, me, form);
    return { id: last.id };
  }
  // Starts without an item: noteItems fills that in later, when the team lists the answers.
  const answer = keep(form.answers, {
    id: nextId(),
    personId: me.id,
    opened: false,
    updatedAt,
    forItem: null,
    orderId,
    fields: form.fields,
    values,
  });
  const { id } = answer;
  // What is asked after a chat was paid for reaches whoever answers that chat.
  const chat = consultSessionsOf(community).find((each) => each.personId === me.id && isLive(each));
  // Fills the chat's answer only while it has none, so a later answer does not push out the first.
  if (chat && form.ownerType === 'consult') chat.intakeAnswerId ??= id;
  giveToCall(community, form, me.id, answer);
  return { id };
});

on('GET /v1/communities/{communityId}/intake-forms/{formId}/answers', ({ world, me, path }) => {
  const { community, form } = managedForm(world, me, path);
  // Must run before the views are made, as they copy forItem from the stored answer.
  noteItems(world, community, form);
  // The order is turned round in the reply only. form.answers stays oldest first, which
  // latestAnswer needs to find the newest from the end.
  const newestFirst = answersIn(world, community, form).toSorted((a, b) =>
    b.updatedAt.localeCompare(a.updatedAt),
  );
  return { answers: newestFirst.map((answer) => answerView(world, community, form, answer)) };
});

on('GET /v1/communities/{communityId}/intake-forms/{formId}/answers/mine', ({ world, me, path }) => {
  const { community, form } = formBy(world, path);
  // Takes the last answer given, even if it is outdated or no longer stands for a purchase.
  const answer = latestAnswer(form, me.id);
  return { answer: answer ? answerView(world, community, form, answer, me) : null };
});

on('GET /v1/communities/{communityId}/intake-answers/{answerId}', ({ world, me, path }) => {
  const { community, form, answer } = answerBy(world, me, path);
  return answerView(world, community, form, answer, me);
});

on('POST /v1/communities/{communityId}/intake-answers/{answerId}/opened', ({ world, me, path }) => {
  const { community, form, answer } = answerBy(world, me, path);
  // answerBy also lets in the sender and those who pack orders. Without this check they could mark
  // an answer as opened for the team.
  mustLookAfter(community, form, me);
  answer.opened = true;
  return { opened: true as const };
});

on('DELETE /v1/communities/{communityId}/intake-answers/{answerId}/files', ({ world, me, path }) => {
  const { community, form, answer } = answerBy(world, me, path);
  // Somebody on the team who may read the answer still gets the 404: only its sender deletes
  // files.
  if (answer.personId !== me.id) return gone();
  // Files that are still needed give a 409. An answer without files is not refused, and comes back
  // as it is.
  if (mayDeleteFiles(world, community, form, answer)) deleteFiles(community, form, answer);
  else if (filesIn(answer).length > 0) refuse(409, 'files.needed', 'You can delete them once this is done');
  return answerView(world, community, form, answer, me);
});

// Covers reading as one of the team, in whichever community holds an answer with this file. Being
// its sender is not looked at here.
opensFiles.push((world, personId, asset) =>
  world.communities.some((community) =>
    formsOf(community).some((form) =>
      form.answers.some(
        (answer) =>
          filesIn(answer).includes(asset.id) && mayReadOne(world, community, form, personId, answer),
      ),
    ),
  ),
);
