import type { kitRowsB as en } from '../en/kitRowsB';
import type { HindiOf } from '../HindiOf';

export const kitRowsB: HindiOf<typeof en> = {
  photosAdd: 'जोड़ें',
  photosTally: (label, count, most) => `${label} · ${most} में से ${count}`,
};
