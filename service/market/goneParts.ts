import type { ManagedProduct } from '@/contract/market';
import { everySecond } from '../frame/everySecond';
import { asWritten } from '../frame/words';
import { hasCome } from '../frame/indiaDays';
import { coursesOf } from '../courses/storedCourses';
import { notify } from '../people/notifications';
import { whoMay } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { productsOf } from './storedProducts';

/**
 * What nobody can have any more, also in a bundle: a course that was taken down or has ended, and a group that is
 * archived or costs nothing. Files, goods and drafts that are not sold alone may still come in one.
 */
export const goneParts = (community: StoredCommunity, { bundle }: ManagedProduct) =>
  (bundle?.items ?? []).filter(({ kind, productId }) => {
    if (kind === 'membership')
      return !community.groups.some(
        (group) => group.productId === productId && group.price && !group.archivedAt,
      );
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
      leftByItself.add(product);
      product.status = 'archived';
      for (const personId of whoMay(community, 'products.manage'))
        notify(world, personId, {
          type: 'market.bundle_closed',
          title: asWritten(community.name),
          body: {
            en: `“${product.name}” has left the shop: “${part.name}” is no longer sold`,
            hi: `“${product.name}” अब दुकान में नहीं है: “${part.name}” अब नहीं बिकता`,
          },
          link: `/community/${community.id}/market/manage/new-bundle?productId=${product.id}`,
          communityId: community.id,
        });
    }
});
