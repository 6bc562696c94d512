/*
 * Checks where activityContent takes an activity from: its payload when the title and the list of
 * steps are there, otherwise the lines of the body. Expected fallback words come from the English
 * strings themselves, not from copies.
 */
import { en } from '@/strings/en';

import { activityContent } from './activityContent';

const { nicheB } = en;

test('a post without the fields of an activity is read from its text', () => {
  const body =
    'Today: the paper boat\n\nWe need paper.\n1. Fold the paper. Press hard\n2) Float it!\n3. Dry it.';
  // The payload has a title but no list of steps, so it is refused as a whole and even its title
  // goes unused.
  expect(activityContent({ body, payload: { type: 'activity', title: 'No steps' } }, nicheB)).toMatchObject({
    title: 'Paper boat',
    intro: ['We need paper.'],
    steps: [{ title: 'Fold the paper', meta: 'Press hard' }, { title: 'Float it!' }, { title: 'Dry it' }],
  });
  expect(activityContent({ body: null, payload: null }, nicheB)).toMatchObject({
    title: nicheB.activity.title,
    safety: nicheB.activity.safety,
  });
});

test('fields come before the text, and no time is no tag', () => {
  const payload = {
    type: 'activity',
    title: 'Today:',
    minutes: 0,
    builds: 'Patience',
    steps: [{ text: 'Wait' }],
  };
  // Nothing of the body shows, not even as intro. Cutting "Today:" from the title would leave
  // nothing, so it stays as written.
  expect(activityContent({ body: 'One\nTwo', payload }, nicheB)).toMatchObject({
    title: 'Today:',
    intro: [],
    tags: ['Patience'],
    steps: [{ title: 'Wait' }],
  });
});
