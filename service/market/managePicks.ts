import type { AffiliatePick, NewComparison, PickBody, PickPreview } from '@/contract/picks';
import { leadPostsOn } from '../alertPosts/followPick';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { comparisonsOf, comparisonView, percentOff, picksOf } from '../creators/picks';
import { tellOfPrice } from '../creators/tellOfPrice';
import { endOfDay } from '../frame/indiaDays';
import { communityBy, may, mayManage } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { productsOf } from './storedProducts';

/** An address that somebody typed is never fetched from here: these are the pages that can be read. */
const KNOWN_PAGES = new Map<string, PickPreview>([
  [
    'https://example.com/foam-roller',
    { title: 'Foam roller, 45 cm', merchant: 'example.com', pricePaise: 79_900, mrpPaise: 119_900 },
  ],
  [
    'https://example.org/socks',
    { title: 'Running socks, 3 pairs', merchant: 'example.org', pricePaise: 39_900 },
  ],
]);

const idsOf = (things: { id: string }[]) => things.map(({ id }) => id);
const livePicks = (community: StoredCommunity) => picksOf(community).filter(({ archivedAt }) => !archivedAt);

function checkPick(community: StoredCommunity, body: PickBody) {
  const url = checkText(body, 'url', { max: 2000 });
  if (!/^https?:\/\//i.test(url) || !URL.canParse(url))
    refuse(422, 'pick.link_invalid', 'This is not a web link');
  const kind = checkOneOf(body, 'kind', ['pick', 'deal']);
  const ends = kind === 'deal' && body.dealEndsAt ? checkText(body, 'dealEndsAt') : null;
  if (ends && Number.isNaN(Date.parse(ends))) refuse(422, 'pick.end_invalid', 'This date cannot be used');
  const pricePaise = body.pricePaise == null ? null : checkWhole(body, 'pricePaise');
  const mrpPaise = body.mrpPaise == null ? null : checkWhole(body, 'mrpPaise');
  return {
    kind,
    url,
    title: checkText(body, 'title', { max: 200 }),
    merchant: checkText(body, 'merchant', { max: 80 }),
    collection: body.collection ? checkText(body, 'collection', { max: 60 }) : null,
    groupId: body.groupId ? checkOneOf(body, 'groupId', idsOf(community.groups)) : null,
    productId: body.productId ? checkOneOf(body, 'productId', idsOf(productsOf(community))) : null,
    imageKey: body.imageKey ? checkText(body, 'imageKey', { max: 2000 }) : null,
    pricePaise,
    mrpPaise,
    percentOff: pricePaise ? percentOff(pricePaise, mrpPaise) : 0,
    // Without an end of its own it ends tonight, and stays over. Deals that were saved before need an end, too.
    dealEndsAt: kind === 'deal' ? (ends ?? endOfDay()) : null,
    commissionBps: checkWhole(body, 'commissionBps', { max: 10_000 }),
  };
}

on('GET /v1/communities/{communityId}/market/manage/picks', ({ world, me, path }) => {
  const picks = livePicks(mayManage(world, me, path.communityId, 'products.manage'));
  const names = picks.flatMap(({ collection }) => collection ?? []);
  const countOf = (name: string) => names.filter((each) => each === name).length;
  return { picks, collections: [...new Set(names)].map((name) => ({ name, count: countOf(name) })) };
});

on('POST /v1/communities/{communityId}/market/manage/picks', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const told = checkPick(community, body);
  const pick: AffiliatePick = {
    id: nextId(),
    ...told,
    // No shortener runs here, and a made-up short link would lead nowhere.
    shortUrl: told.url,
    clicks: 0,
    clicks30d: 0,
    alerts: 0,
    estCommissionPaise: 0,
    archivedAt: null,
    createdAt: new Date().toISOString(),
    linkBrokenAt: null,
    linkCheckedAt: null,
  };
  picksOf(community).unshift(pick);
  return pick;
});

on('POST /v1/communities/{communityId}/market/manage/picks/preview', ({ world, me, path, body }) => {
  // A deal among the alerts is filled from its link, too.
  if (!may(communityBy(world, path.communityId), me.id, 'posts.manage'))
    mayManage(world, me, path.communityId, 'products.manage');
  return (
    KNOWN_PAGES.get(checkText(body, 'url', { max: 2000 })) ??
    refuse(422, 'pick.unreadable', 'This page could not be read')
  );
});

on('PATCH /v1/communities/{communityId}/market/manage/picks/{pickId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const pick =
    picksOf(community).find(({ id }) => id === path.pickId) ??
    refuse(404, 'pick.not_found', 'This is no longer offered');
  if ('archived' in body) {
    pick.archivedAt = body.archived ? (pick.archivedAt ?? new Date().toISOString()) : null;
    return pick;
  }
  const told = checkPick(community, body);
  if (told.url !== pick.url)
    Object.assign(pick, { shortUrl: told.url, linkBrokenAt: null, linkCheckedAt: null });
  const isCheaper = told.pricePaise && pick.pricePaise && told.pricePaise < pick.pricePaise;
  // Another store has prices of its own.
  const isMended = told.url !== pick.url && told.merchant === pick.merchant;
  Object.assign(pick, told);
  if (isMended) leadPostsOn(world, community, pick);
  if (isCheaper && !pick.archivedAt)
    tellOfPrice(world, community, pick, {
      name: pick.title,
      store: pick.merchant,
      pricePaise: told.pricePaise!,
      pageFor: () => 'market/picks',
    });
  return pick;
});

on('GET /v1/communities/{communityId}/market/manage/comparisons', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  return { comparisons: comparisonsOf(community).map((each) => comparisonView(community, each, me.id)) };
});

const checkOption = (community: StoredCommunity, option: NewComparison['options'][number]) => ({
  id: nextId(),
  label: checkText(option, 'label', { max: 200 }),
  pricePaise: option.pricePaise == null ? null : checkWhole(option, 'pricePaise'),
  pickId: option.pickId ? checkOneOf(option, 'pickId', idsOf(livePicks(community))) : null,
  votes: 0,
  percent: 0,
});

on('POST /v1/communities/{communityId}/market/manage/comparisons', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const question = checkText(body, 'question', { max: 200 });
  if (!Array.isArray(body.options) || body.options.length < 2 || body.options.length > 4)
    refuse(422, 'comparison.options', 'A poll takes two to four options');
  const options = body.options.map((option) => checkOption(community, option));
  const comparison = { id: nextId(), question, myVote: null, totalVotes: 0, options };
  comparisonsOf(community).unshift(comparison);
  return comparison;
});

on('DELETE /v1/communities/{communityId}/market/manage/comparisons/{comparisonId}', ({ world, me, path }) => {
  const comparisons = comparisonsOf(mayManage(world, me, path.communityId, 'products.manage'));
  const at = comparisons.findIndex(({ id }) => id === path.comparisonId);
  if (at >= 0) comparisons.splice(at, 1);
  return { ok: true };
});
