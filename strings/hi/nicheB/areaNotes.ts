import type { areaNotes as en } from '../../en/nicheB/areaNotes';

export const areaNotes: typeof en = {
  areaNote: (area) => `${area} पर नोट`,
  areaNoteHint: 'एक लाइन',
};
