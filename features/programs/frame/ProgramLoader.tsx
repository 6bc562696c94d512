import type { ReactNode } from 'react';

import type { ProgramDetail } from '@/contract/programs';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { usePaneBack } from '@/shell/usePaneBack';

import { useProgram } from '../usePrograms';
import { type ProgramContext, useProgramContext } from './useProgramContext';

interface ProgramLoaderProps {
  communityId: string;
  programId: string;
  /** For forms: what was read earlier may have been changed since. */
  anew?: boolean;
  children: (program: ProgramDetail, context: ProgramContext) => ReactNode;
}

/** Reads a program for the page inside, which then stays, whatever later reads come to. */
export function ProgramLoader({ communityId, programId, anew = false, children }: ProgramLoaderProps) {
  const back = usePaneBack();
  const { programs, nicheA } = useStrings();
  const explain = useErrorText();
  const context = useProgramContext();
  const { data, error, isFetchedAfterMount } = useProgram(communityId, programId, anew);
  if (data && (isFetchedAfterMount || !anew)) return children(data, context);
  return (
    <Screen
      bar={
        <SubTop
          title={programs.title}
          subtitle={nicheA.programs.programsIn(context.communityName)}
          onBack={back}
        />
      }
    >
      {error ? (
        <EmptyState icon="alert-circle" title={programs.empty} body={explain(error)} />
      ) : (
        <SkeletonList variant="row" count={4} />
      )}
    </Screen>
  );
}
