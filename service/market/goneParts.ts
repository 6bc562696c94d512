import type { BundleItem, ManagedProduct } from '@/contract/market';
import { everySecond } from '../frame/everySecond';
import { asWritten } from '../frame/words';
import { hasCome } from '../frame/indiaDays';
import { coursesOf } from '../courses/storedCourses';
import { monthsLater } from '../money/storedSubscriptions';
import { notify } from '../people/notifications';
import { whoMay } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { productsOf } from './storedProducts';

const soldGroup = (community: StoredCommunity, item: BundleItem) =>
  community.groups.find((group) => group.productId === item.productId && group.price && !group.archivedAt);

/** Only a single month may outlast its group: the others would be paid for nothing. */
export function endsTooSoon(community: StoredCommunity, item: BundleItem) {
  const endsAt = item.kind === 'membership' && soldGroup(community, item)?.endsAt;
  const months = item.months ?? 1;
  return Boolean(
    endsAt && months > 1 && monthsLater(new Date().toISOString(), months) > new Date(endsAt).toISOString(),
  );
}

/**
 * What nobody can have any more, also in a bundle: a course that was taken down or has ended, and a group that is
 * archived, costs nothing or ends too soon. Files, goods and drafts that are not sold alone may still come in one.
 */
export const goneParts = (community: StoredCommunity, { bundle }: ManagedProduct) =>
  (bundle?.items ?? []).filter((item) => {
    const { kind, productId } = item;
    if (kind === 'membership') return !soldGroup(community, item) || endsTooSoon(community, item);
    const course = kind === 'course' && coursesOf(community).find((each) => each.productId === productId);
    return course && (course.status === 'archived' || hasCome(course.accessEndsAt));
  });

const leftByItself = new WeakSet<ManagedProduct>();

/** Its seller has decided about it since: it no longer comes back by itself. */
export const stayAsDecided = (product: ManagedProduct) => leftByItself.delete(product);

everySecond((world) => {
  for (const community of world.communities)
    for (const product of productsOf(community)) {
      const hasLeft = leftByItself.has(product);
      if (!hasLeft && product.status !== 'active') continue;
      const [part] = goneParts(community, product);
      if (hasLeft === !!part) continue;
      if (!part) {
        leftByItself.delete(product);
        product.status = 'active';
        continue;
      }
      const why = endsTooSoon(community, part)
        ? { en: 'ends too soon', hi: 'जल्दी ख़त्म हो रहा है' }
        : { en: 'is no longer sold', hi: 'अब नहीं बिकता' };
      leftByItself.add(product);
      product.status = 'archived';
      for (const personId of whoMay(community, 'products.manage'))
        notify(world, personId, {
          type: 'market.bundle_closed',
          title: asWritten(community.name),
          body: {
            en: `“${product.name}” has left the shop: “${part.name}” ${why.en}`,
            hi: `“${product.name}” अब दुकान में नहीं है: “${part.name}” ${why.hi}`,
          },
          link: `/community/${community.id}/market/manage/new-bundle?productId=${product.id}`,
          communityId: community.id,
        });
    }
});
