import type { Course } from '@/contract/courses';
import { changedFields } from '@/core/writes/onTopOf';
import { sameValue } from '@/core/writes/sameValue';
import { draftBodyFor, dropHeldPrice, holdPrice } from '@/features/selling/heldPrices';

import { courseCalls } from '../editor/courseCalls';
import { type CourseSettingsForm, settingsBody, settingsFormOf } from './settingsForm';

/**
 * Sends what is other than on the course as it was just read. What was written before a failure stays written, and a
 * course with neither price nor plan is free. So plans are set before the price may go, and taken away only after it
 * has come.
 */
export async function saveSettings(
  communityId: string,
  now: Course,
  form: CourseSettingsForm,
  holdsPrice: boolean,
) {
  const { id } = now;
  const calls = courseCalls(communityId, id);
  const stands = settingsFormOf(now, null);
  const { body, heldPrice } = draftBodyFor(settingsBody(form), holdsPrice);
  const plans = form.free ? [] : form.plans;
  const hasSamePlans = sameValue(plans, stands.plans);
  if (!hasSamePlans && plans.length > 0) await calls.setPlans(plans);
  let course = await calls.change({
    ...changedFields({ opened: settingsBody(stands), typed: body }),
    priceWaits: !!heldPrice,
  });
  await (heldPrice ? holdPrice('course', id, heldPrice.pricePaise) : dropHeldPrice('course', id));
  if (!hasSamePlans && plans.length === 0) course = await calls.setPlans([]);
  const { communityIds } = form;
  if (communityIds.length > 0 && !sameValue(communityIds, stands.communityIds))
    course = await calls.setCommunities(communityIds);
  return { course, held: !!heldPrice };
}
