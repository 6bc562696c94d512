import { draftBodyFor, dropHeldPrice, holdPrice } from '@/features/selling/heldPrices';

import { courseCalls } from '../editor/courseCalls';
import { type CourseSettingsForm, settingsBody } from './settingsForm';

/**
 * What was written before a failure stays written, and a course with neither price nor plan is free. So plans are
 * set before the price may go, and taken away only after it has come.
 */
export async function saveSettings(
  communityId: string,
  courseId: string,
  form: CourseSettingsForm,
  holdsPrice: boolean,
) {
  const calls = courseCalls(communityId, courseId);
  const { body, heldPrice } = draftBodyFor(settingsBody(form), holdsPrice);
  const plans = form.free ? [] : form.plans;
  if (plans.length > 0) await calls.setPlans(plans);
  let course = await calls.change({ ...body, priceWaits: !!heldPrice });
  await (heldPrice ? holdPrice('course', courseId, heldPrice.pricePaise) : dropHeldPrice('course', courseId));
  if (plans.length === 0) course = await calls.setPlans([]);
  if (form.communityIds.length > 0) course = await calls.setCommunities(form.communityIds);
  return { course, held: !!heldPrice };
}
