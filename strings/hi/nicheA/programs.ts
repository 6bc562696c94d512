import type { programs as en } from '../../en/nicheA/programs';
import type { HindiOf } from '../../HindiOf';

export const programs: HindiOf<typeof en> = {
  freeToWatch: (minutes) => (minutes ? `मुफ़्त देखें · ${minutes} मिनट` : 'मुफ़्त देखें'),
  watch: 'देखें',
};
