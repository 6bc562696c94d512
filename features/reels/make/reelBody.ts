import type { NewReel, ReelChange } from '@/contract/reelMaking';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

export interface ReelText {
  caption: string;
  audience: 'everyone' | 'members' | 'group';
  groupId: string;
  productId: string;
  courseId: string;
  tell: boolean;
  paid: boolean;
}

export interface ReelChoices {
  products: readonly { id: string; name: string; pricePaise?: number | null }[];
  courses: readonly { id: string; title: string }[];
}

const MOST_LETTERS = 80;

/** A product comes before a course. */
export function reelCta(
  { productId, courseId }: Pick<ReelText, 'productId' | 'courseId'>,
  { products, courses }: ReelChoices,
  { reelPost, reels }: Pick<Strings, 'reelPost' | 'reels'>,
): NewReel['cta'] {
  const product = products.find(({ id }) => id === productId);
  if (product) {
    const label = reelPost.pinLabel(product.name, rupees(product.pricePaise ?? 0));
    return { kind: 'product', id: product.id, label: label.slice(0, MOST_LETTERS) };
  }
  const course = courses.find(({ id }) => id === courseId);
  return course
    ? { kind: 'course', id: course.id, label: `${course.title} · ${reels.feed.viewCourse}` }
    : null;
}

interface Rest {
  assetId: string;
  coverAssetId: string | null;
  cta: NewReel['cta'];
  /** A draft has no time to go out. */
  isDraft: boolean;
  start: Date | null;
}

export const reelBody = (text: ReelText, { isDraft, start, ...rest }: Rest): NewReel => ({
  ...rest,
  caption: text.caption.trim() || null,
  groupIds: text.audience === 'group' ? [text.groupId] : [],
  audience: text.audience === 'group' ? 'groups' : text.audience,
  notifyMembers: text.tell,
  paidPartnership: text.paid,
  ...(isDraft ? { draft: true } : start && { scheduledAt: start.toISOString() }),
});

/** Brings a reel that an earlier try has made up to this one: a draft may have to go out now, and to fewer people. */
export const changeTo = ({ assetId: _film, ...rest }: NewReel): ReelChange => ({
  ...rest,
  ...(!rest.draft && !rest.scheduledAt && { status: 'published' }),
});
