import { lazy, Suspense } from 'react';

import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';

import type { ProgramBuilderProps } from './ProgramBuilder';

const Builder = lazy(() => import('./ProgramBuilder'));

/** Members never load what only coaches use. */
export const LateProgramBuilder = (props: ProgramBuilderProps) => (
  <Suspense fallback={<SubPageSkeleton />}>
    <Builder {...props} />
  </Suspense>
);
