/*
 * Reads one program and hands it, with the reader's context, to a render function. Two thin
 * wrappers differ only in how they read, and spread data, error and refetch into one shared
 * component. That one shows the page, an empty state, a failure with a retry, or a skeleton.
 */
import type { ReactNode } from 'react';

import type { ProgramDetail } from '@/contract/programs';
import { meantFor } from '@/core/api/meantFor';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { programQuery } from '@/core/queries/programReads';
import { useOpened } from '@/core/writes/useOpened';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { isMissing } from '@/shell/LoadFailed';
import { usePaneBack } from '@/shell/usePaneBack';

import { useProgram } from '../usePrograms';
import { type ProgramContext, useProgramContext } from './useProgramContext';

interface PageProps {
  communityId: string;
  programId: string;
  children: (program: ProgramDetail, context: ProgramContext) => ReactNode;
}

interface ProgramLoaderProps extends PageProps {
  /** For forms: what was read earlier may have been changed since. */
  anew?: boolean;
}

/** Reads a program for the page inside, which then stays, whatever later reads come to. */
export const ProgramLoader = ({ anew, ...page }: ProgramLoaderProps) =>
  anew ? <Opened {...page} /> : <Known {...page} />;

/**
 * Each way of reading is a component of its own, since hooks may not be called under a condition.
 */
const Known = (page: PageProps) => <Loaded {...page} {...useProgram(page.communityId, page.programId)} />;

const Opened = (page: PageProps) => (
  <Loaded {...page} {...useOpened(programQuery(page.communityId, page.programId))} />
);

interface LoadedProps extends Pick<PageProps, 'children'> {
  data: ProgramDetail | undefined;
  error: Error | null;
  refetch: () => unknown;
}

function Loaded({ data, error, refetch, children }: LoadedProps) {
  const back = usePaneBack();
  const {
    programs,
    nicheA: { programs: words },
  } = useStrings();
  const explain = useErrorText();
  const context = useProgramContext();
  // Data is asked for before the error, so a later read that fails leaves the page up. The
  // children run as a plain function after other hooks and before an early return, so they must
  // not call hooks directly, only render components that do.
  if (data) return children(data, context);
  return (
    <Screen
      bar={<SubTop title={programs.title} subtitle={words.programsIn(context.communityName)} onBack={back} />}
    >
      {error && isMissing(error) && !meantFor(error) ? (
        <EmptyState icon="alert-circle" title={programs.empty} body={explain(error)} />
      ) : error ? (
        <ReadFailed error={error} onRetry={refetch} />
      ) : (
        <SkeletonList variant="row" count={4} />
      )}
    </Screen>
  );
}
