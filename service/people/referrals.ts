/*
 * Answers with the code of a member's own invite to a community. The invite is looked up by
 * community and referrer in the shared list, so asking again gives the same code.
 */
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { invitesOf } from '../communities/invites';
import { mySide } from '../world/access';

/** Each member's own invite, made when it is first asked for. */
on('GET /v1/communities/{communityId}/referrals/me', ({ world, me, path }) => {
  const { id: communityId } = mySide(world, me, path.communityId);
  const invites = invitesOf(world);
  const mine = invites.find((invite) => invite.communityId === communityId && invite.referrerId === me.id);
  const code = () => nextId().slice(0, 8).toUpperCase();
  return { link: { code: (mine ?? keep(invites, { code: code(), communityId, referrerId: me.id })).code } };
});
