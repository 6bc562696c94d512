import { lazyPart } from '@/core/boot/lazyPart';

import type { ProgramBuilderProps } from './ProgramBuilder';

/** Members never load what only coaches use. */
export const LateProgramBuilder = lazyPart<ProgramBuilderProps>(() =>
  import('./ProgramBuilder').then((part) => part.ProgramBuilder),
);
