/** @jest-environment node */
import 'fake-indexeddb/auto';

import { dropSteps } from '@/core/cache/dropAccount';
import { PERSONAL_MARKS } from '@/core/session/personalMarks';
import { storage } from '@/device/storage/storage';

import { draftBodyFor, dropHeldPrice, holdPrice, publishBody } from './heldPrices';

test('a paid draft is never published for free, not even after a sign-out', async () => {
  const course = { title: 'Hills', status: 'published', price: { pricePaise: 49_900, billingRoute: 'psp' } };
  expect(draftBodyFor(course, false)).toEqual({ body: course, heldPrice: null });
  const { body, heldPrice } = draftBodyFor(course, true);
  expect(JSON.stringify(body)).toBe('{"title":"Hills","status":"draft"}');
  await holdPrice('course', 'c1', heldPrice!.pricePaise);

  const mark = `${PERSONAL_MARKS.putOffQuestion}riverside`;
  await storage.set(mark, 'later');
  await dropSteps.marks();
  expect(await storage.get(mark)).toBeNull();

  expect(await publishBody('course', 'c1', false)).toEqual({ status: 'published', price: course.price });
  expect(await publishBody('course', 'c1', true)).toEqual({ status: 'published' });
  await dropHeldPrice('course', 'c1');
  expect(await publishBody('course', 'c1', false)).toEqual({ status: 'published' });
});
