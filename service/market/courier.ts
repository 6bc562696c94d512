/*
 * Answers the three requests that read, connect and disconnect a community's courier account. The
 * state lives in courierOf, which the handlers share: they replace its account object as a whole,
 * and the next read returns what was put there. Connecting and disconnecting both need
 * settings.manage and both leave an entry in the audit log.
 */
import type { ShiprocketConnection } from '@/contract/marketOrders';
import { audit } from '../communities/audit';
import { checkText } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { communityBy, may, mayManage } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';

/** The local platform talks to no courier: its numbers are made up. */
export const courierOf = keptFor(({ handle }: StoredCommunity): { account: ShiprocketConnection } => ({
  account:
    handle === 'riverside'
      ? {
          status: 'connected',
          accountLabel: 'meera@example.com',
          pickupLocation: 'Home',
          connectedAt: moment('96d 11:00'),
        }
      : { status: 'none' },
}));

on('GET /v1/communities/{communityId}/integrations/shiprocket', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  // Either permission is enough to read: orders.manage is asked for only when settings.manage is
  // missing. Whoever looks after the orders can see the account without being able to change it.
  if (!may(community, me.id, 'settings.manage')) mayManage(world, me, path.communityId, 'orders.manage');
  return courierOf(community).account;
});

/** The password goes on to the courier, and is kept nowhere. */
on('PUT /v1/communities/{communityId}/integrations/shiprocket', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  const accountLabel = checkText(body, 'email', { max: 200 });
  if (!/^\S+@\S+\.\S+$/.test(accountLabel))
    refuseFields({ path: ['email'], code: 'invalid_format', message: 'Expected an email address' });
  checkText(body, 'password', { max: 200 });
  const pickupLocation = checkText(body, 'pickupLocation', { max: 80 });
  const connectedAt = new Date().toISOString();
  // Set once every field has passed, so a refused request leaves the earlier account as it was.
  // Connecting again replaces the label, the pickup place and the date together.
  courierOf(community).account = { status: 'connected', accountLabel, pickupLocation, connectedAt };
  audit(community, { by: me, action: 'integration.added', subject: 'Shiprocket' });
  return courierOf(community).account;
});

on('DELETE /v1/communities/{communityId}/integrations/shiprocket', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  courierOf(community).account = { status: 'none' };
  audit(community, { by: me, action: 'integration.removed', subject: 'Shiprocket' });
  return { ok: true };
});
