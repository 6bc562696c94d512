/*
 * Sets the niche of a community and creates the starter groups that belong to it. The request is
 * checked first; then each starter that is neither skipped nor already there is turned into a
 * group by groupOf and kept, and the change is written to the audit. Premium starters are made
 * without a live price.
 */
import { audit } from '../communities/audit';
import { checkNiche } from '../communities/changeCommunity';
import { checkOneOf } from '../frame/checkField';
import { on } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { mustNotBeTooDear } from '../money/checkPrice';
import { keepGroup, mayManage } from '../world/access';
import { blankGroup } from '../world/blankGroup';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import { allStartersOf } from './starters';

type Starter = ReturnType<typeof allStartersOf>[number];

/** What is there stays: asking twice makes no second group. */
const stands = ({ groups }: StoredCommunity, { key, name }: Starter) =>
  groups.some((group) => !group.archivedAt && (group.starterKey === key || group.name === name));

/** A paid group waits for its creator to switch payments on; without a price it only comes with a purchase. */
function groupOf({ key, ...told }: Starter, position: number, pricePaise: number | null): StoredGroup {
  // The key stays on the group so that stands recognises it even after it was renamed.
  const group = {
    ...blankGroup({ ...told, position, createdAt: new Date().toISOString() }),
    starterKey: key,
  };
  if (told.type !== 'premium') return group;
  // With 49900 paise the group gets joinMode 'payment' and the amount waits in waitingPricePaise;
  // with null it is open by invitation only.
  return pricePaise
    ? { ...group, joinMode: 'payment', waitingPricePaise: pricePaise }
    : { ...group, joinMode: 'invite' };
}

on('POST /v1/communities/{communityId}/niche/apply', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  const niche = checkNiche(body);
  const language = checkOneOf(body, 'language', ['en', 'hi']);
  const { skipGroups, groupPrices } = body;
  if (!Array.isArray(skipGroups)) refuseFields({ path: ['skipGroups'], code: 'invalid_type' });
  const prices = new Map(groupPrices.map(({ key, pricePaise }) => [key, pricePaise]));
  // A null price means that none was chosen, so it is left out of the checks on amounts.
  const amounts = [...prices.values()].filter((price) => price !== null);
  // Amounts are whole paise: 100 passes, 99 and 150.5 are refused.
  if (amounts.some((price) => !Number.isInteger(price) || price < 100))
    refuseFields({ path: ['groupPrices'], code: 'invalid_value' });
  mustNotBeTooDear(amounts);

  // The first change comes after the checks of the body, so a request refused by them leaves the
  // community as it was.
  community.niche = niche;
  for (const starter of allStartersOf(niche, language)) {
    if (skipGroups.includes(starter.key) || stands(community, starter)) continue;
    // A starter that the request gives no price for is treated like one with a null price.
    const group = groupOf(starter, community.groups.length, prices.get(starter.key) ?? null);
    keepGroup(community, me.id, group);
  }
  audit(community, {
    by: me,
    action: 'community.changed',
    target: { kind: 'community', id: community.id },
    subject: community.name,
    metadata: { fields: ['niche'] },
  });
  return { ok: true };
});

on('GET /v1/me/niche/sell-status', ({ me }) => ({ canSell: me.verified }));
