import { dropHeldPrice, heldPricePaise, publishBody } from '@/features/selling/heldPrices';

import { courseCalls } from './courseCalls';

export async function publishHeldCourse(communityId: string, id: string) {
  if (!(await heldPricePaise('course', id))) return null;
  const { title } = await courseCalls(communityId, id).change(await publishBody('course', id, false));
  await dropHeldPrice('course', id);
  return title;
}
