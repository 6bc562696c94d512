import { dropHeldPrice, heldPricePaise, publishBody } from '@/features/selling/heldPrices';

import { courseCalls } from './courseCalls';

export async function publishHeldCourse(communityId: string, id: string) {
  const calls = courseCalls(communityId, id);
  const [course, held] = [await calls.read(), await heldPricePaise('course', id)];
  // It may have gone out from another phone, at another price.
  if (course.status !== 'draft' || course.price?.pricePaise || !held) return null;
  const { title } = await calls.change(await publishBody('course', id, false));
  await dropHeldPrice('course', id);
  return title;
}
