import { endOtherSessions } from '../account/devices';
import { removeKeysOf } from '../signIn/storedKeys';
import { mustHoldPhone, mustKnowPassword } from '../signIn/proof';
import { forgetWrong } from '../signIn/wrongTries';
import { checkOneOf, checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { isFresh } from '../frame/signedIn';
import { firstNameOf } from '../world/names';
import { accountOf, type Person } from '../world/Person';
import { mustBePersonName } from './mustBeOwnName';
import { checkHours, quietHoursOf } from './quietHours';
import type { World } from '../world/World';

/*
 * Accounts:
 *
 *  1. You stay signed in, also on a bad network, until somebody signs you out or the device has lain unused for 90 days.
 *  2. Another password signs out all your other devices. A device that is signed out gets no more alerts, and one that
 *     you sign out from elsewhere no longer lets anybody in by a fingerprint.
 *  3. You hear of a new device that signs in to your account, and of another account for your payouts.
 *  4. A number is yours once you prove it, unless something was joined or bought in the account that has it, and that
 *     one stays. Gifts, parcels and paid time that know you by the old one still reach you.
 *  5. Nobody goes by a name that passes for the platform, or that holds a number or a link.
 *  6. In each community you get an alias, and keep it, and others read your city only if you want that.
 *  7. You can delete your account once your plans are cancelled and nobody waits for what they have paid you for.
 *  8. It is deleted thirty days after you asked for that, unless you sign in again.
 *  9. Where you lived goes with it, as soon as what you have paid for is posted.
 * 10. No plan is renewed for an account that support has closed, and nothing is deleted while it looks again.
 */

on('GET /v1/me', ({ me }) => accountOf(me));

const checkEmail = (email: string) =>
  /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email) && email.length <= 200
    ? email
    : refuse(422, 'account.email_invalid', 'This is not an email address');

/** Their own communities call creators by their first name. As a member, everybody keeps the alias. */
function rename(world: World, me: Person, displayName: string) {
  if (displayName !== me.displayName) mustBePersonName(displayName);
  me.displayName = displayName;
  for (const { creatorId, members } of world.communities)
    for (const member of members)
      if (creatorId === me.id && member.personId === me.id) member.alias = firstNameOf(me);
}

on('PATCH /v1/me', ({ world, me, body }) => {
  if (body.displayName !== undefined) rename(world, me, checkText(body, 'displayName', { max: 80 }));
  if (body.locale !== undefined) me.locale = checkOneOf(body, 'locale', ['en', 'hi']);
  if (body.bio !== undefined) me.bio = body.bio && checkText(body, 'bio', { min: 0, max: 500 });
  if (body.profileCity !== undefined)
    me.profileCity = body.profileCity && checkText(body, 'profileCity', { min: 0, max: 80 });
  if (body.email !== undefined) me.email = body.email && checkEmail(body.email);
  if (body.avatarKey !== undefined) me.avatarKey = body.avatarKey && checkText(body, 'avatarKey');
  if (body.coverKey !== undefined) me.coverKey = body.coverKey && checkText(body, 'coverKey');
  if (body.cityPublic !== undefined) me.cityPublic = Boolean(body.cityPublic);
  return accountOf(me);
});

on('PUT /v1/me/password', ({ world, me, session, body }) => {
  const password = checkText(body, 'password', { min: 8, max: 200 });
  if (me.password !== null) {
    if (body.byCode) mustHoldPhone(world, me, body.byCode);
    else if (!isFresh(session)) mustKnowPassword(me, body.current, 'password.current_wrong');
    endOtherSessions(world, me, session);
  }
  me.password = password;
  forgetWrong(me);
  removeKeysOf(world, me.id);
  return accountOf(me);
});

on('GET /v1/me/quiet-hours', ({ me }) => quietHoursOf(me));

on('PUT /v1/me/quiet-hours', ({ me, body }) =>
  Object.assign(quietHoursOf(me), { quietHours: body.quietHours ? checkHours(body.quietHours) : null }),
);
