import { readdirSync } from 'node:fs';

import type { Pictures } from '../lib/picture';

const families = readdirSync('features/gallery/hubSamples').map((file) => file.replace(/\.tsx?$/, ''));

/** Each family of cards, in a chat and in a channel; `--only wide --height 3000` shows one whole. */
export const pictures: Pictures = Object.fromEntries(
  families.map((family) => [`hub ${family}`, { route: `/gallery?section=HubCards&family=${family}` }]),
);
