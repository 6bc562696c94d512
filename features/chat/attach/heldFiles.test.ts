import type { MessageAttachment } from '@/contract/groupMessage';

import { inPlace, NO_FILES } from './heldFiles';

const photo = (assetId: string): MessageAttachment => ({ kind: 'image', assetId });

test('files stand as they were picked, whichever arrives first, behind those of a draft', () => {
  let held = { ...NO_FILES, done: [photo('draft')] };
  for (const place of [2, 4, 1, 3]) {
    const assetId = String(place);
    const done = inPlace(held, photo(assetId), place);
    held = { ...held, done, locals: { ...held.locals, [assetId]: { uri: '', size: null, place } } };
  }
  expect(held.done.map(({ assetId }) => assetId)).toEqual(['draft', '1', '2', '3', '4']);
});
