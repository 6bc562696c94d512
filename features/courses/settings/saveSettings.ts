import { draftBodyFor, dropHeldPrice, holdPrice } from '@/features/selling/heldPrices';

import { courseCalls } from '../editor/courseCalls';
import { type CourseSettingsForm, settingsBody } from './settingsForm';

/** The course, then its plans, then its communities. What was written before a failure stays written. */
export async function saveSettings(
  communityId: string,
  courseId: string,
  form: CourseSettingsForm,
  holdsPrice: boolean,
) {
  const calls = courseCalls(communityId, courseId);
  const { body, heldPrice } = draftBodyFor(settingsBody(form), holdsPrice);
  await calls.change(body);
  await (heldPrice ? holdPrice('course', courseId, heldPrice.pricePaise) : dropHeldPrice('course', courseId));
  const planned = await calls.setPlans(form.free ? [] : form.plans);
  const course = form.communityIds.length > 0 ? await calls.setCommunities(form.communityIds) : planned;
  return { course, held: !!heldPrice };
}
