import type { ProgramDetail, ProgramProgress } from '@/contract/programs';

import type { ProgramContext } from '../frame/useProgramContext';

export interface ViewProps {
  communityId: string;
  program: ProgramDetail;
  context: ProgramContext;
  /** Its coach looks at it as members do. */
  preview: boolean;
}

export interface RunProps extends ViewProps {
  progress: ProgramProgress;
}
