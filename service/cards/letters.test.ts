/** @jest-environment node */
import { widthOf } from './letters';

test('signs above a letter stay on it, whichever words were drawn before', () => {
  const look = { size: 40, weight: 'bold', fill: '#000' } as const;
  widthOf('रसोई', look);
  // A sign that no longer joins stands beside its letter, on a circle of dots.
  expect(widthOf('सीखें', look)).toBeCloseTo(widthOf('सीखे', look));
  expect(widthOf('कहाँ', look)).toBeCloseTo(widthOf('कहा', look));
});
