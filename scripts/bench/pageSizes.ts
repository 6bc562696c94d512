import type { BenchRows } from '../lib/BenchRow';
import { scriptSizes } from '../lib/scriptSizes';

const HEAVIEST = 5;
const NAME_LENGTH = 38;

/** The pages that bring the most script, with their English texts, when they are opened from home. */
export const rows: BenchRows = async ({ folder }) =>
  scriptSizes(folder)
    .further.slice(0, HEAVIEST)
    .map(({ route, kB }) => ({
      name: `Script of …${route.replace(/\.tsx$/, '').slice(-NAME_LENGTH)}`,
      ours: kB,
      base: 0,
      unit: 'kB',
      limit: { ours: 100 },
    }));
