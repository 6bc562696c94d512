import type { programs as en } from '../../en/nicheA/programs';
import type { HindiOf } from '../../HindiOf';
import { runWords } from '../programs/follow';
import { manageRun } from '../programs/manage';

export const programs: HindiOf<typeof en> = {
  ...manageRun,
  ...runWords,
  freeToWatch: (minutes) => (minutes ? `मुफ़्त देखें · ${minutes} मिनट` : 'मुफ़्त देखें'),
  watch: 'देखें',
};
