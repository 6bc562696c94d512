import type { PendingPhoneChange } from '@/contract/phone';
import { changeOwnNumber } from '../account/ownAddresses';
import { movePaidTime, openWhatWasPaid } from '../communities/imports';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { moveGifts } from '../market/gifts';
import { ordersOf } from '../money/storedOrders';
import { deletionOf, isLeaving } from './enter';
import { checkCode, checkPhone, resendCode, sendCode } from './otp';
import { mustProve } from './proof';
import { accountOf, type Person } from '../world/Person';
import type { World } from '../world/World';

/** A new number that waits for its code. */
const changeOf = keptFor(
  (_person: Person): { pending: (PendingPhoneChange & { challengeId: string }) | null } => ({
    pending: null,
  }),
);

const pendingOf = (me: Person) => {
  const { pending } = changeOf(me);
  return { pending: pending && { phone: pending.phone, startedAt: pending.startedAt } };
};

const challengeOf = (me: Person): string =>
  changeOf(me).pending?.challengeId ?? refuse(404, 'phone_change.none', 'No new number is waiting');

/**
 * A code to somebody's old number has opened this account, or they signed up anew with their next one by mistake. Nothing
 * was joined or bought in it: the number is free.
 */
const isUnused = (world: World, { id }: Person) =>
  !world.communities.some(({ members, team }) =>
    [...members, ...team].some(({ personId }) => personId === id),
  ) && !ordersOf(world).some(({ buyerId }) => buyerId === id);

/** Whoever has two accounts deletes one, and takes its number along: for thirty days they could buy nothing with the other. */
const isGivenUp = (person: Person) => isLeaving(person) && !deletionOf(person).bySupport;

function mustBeFree(world: World, me: Person, phone: string) {
  if (phone === me.phone) refuse(409, 'phone.same', 'This is your number already');
  const holder = world.people.find((person) => person.phone === phone);
  if (holder && !isGivenUp(holder) && !isUnused(world, holder))
    refuse(409, 'phone.taken', 'This number belongs to another account');
}

/** Whoever has paid somewhere under this number may have come in before without it, such as with Google. */
function takeNumber(world: World, me: Person, phone: string) {
  for (const person of world.people) if (person.phone === phone) person.phone = null;
  moveGifts(world, me, phone);
  movePaidTime(world, me, phone);
  changeOwnNumber(world, me, phone);
  me.phone = phone;
  for (const community of world.communities) openWhatWasPaid(world, community, me);
}

on('GET /v1/me/phone-change', ({ me }) => pendingOf(me));

on('POST /v1/me/phone-change/start', ({ world, me, body }) => {
  const phone = checkPhone(body.phone);
  mustProve(me, body);
  mustBeFree(world, me, phone);
  const { challengeId } = sendCode(world, phone);
  changeOf(me).pending = { phone, startedAt: new Date().toISOString(), challengeId };
  return pendingOf(me);
});

on('POST /v1/me/phone-change/resend', ({ world, me }) => {
  const { challengeId } = resendCode(world, challengeOf(me));
  Object.assign(changeOf(me).pending!, { challengeId });
  return pendingOf(me);
});

on('POST /v1/me/phone-change/confirm', ({ world, me, body }) => {
  const phone = checkCode(world, challengeOf(me), body.code);
  mustBeFree(world, me, phone);
  takeNumber(world, me, phone);
  changeOf(me).pending = null;
  return accountOf(me);
});

on('POST /v1/me/phone-change/decline', ({ me }) => {
  changeOf(me).pending = null;
  return pendingOf(me);
});

on('POST /v1/me/phone', ({ world, me, body }) => {
  const phone = checkPhone(body.phone);
  if (me.phone) refuse(409, 'phone.same', 'This account has a number already');
  mustBeFree(world, me, phone);
  return sendCode(world, phone);
});

on('POST /v1/me/phone/confirm', ({ world, me, body }) => {
  const phone = checkCode(world, body.challengeId, body.code);
  if (me.phone) refuse(409, 'phone.same', 'This account has a number already');
  mustBeFree(world, me, phone);
  takeNumber(world, me, phone);
  return accountOf(me);
});
