import { readFileSync } from 'node:fs';
import { onOpen } from './frame/on';
import { refuse } from './frame/Refusal';
import { replyFile } from './frame/Reply';
import { pictureFile } from './world/pictures';

/** Pictures are small already, so any asked size gets the same bytes. */
onOpen('GET /v1/public/assets/{key}', ({ path }) => {
  const file = pictureFile(path.key);
  if (!file) return refuse(404, 'asset.not_found', 'This picture does not exist');
  return replyFile(readFileSync(file), 'image/webp', {
    'cache-control': 'public, max-age=31536000, immutable',
  });
});
