/*
 * Loads a program, then the member's progress in it, and hands both to the page given as
 * `children`. ProgramLoader comes first because Gate needs the loaded program's id for its own
 * query. Until that query has data, Gate draws a screen with the title and purpose of the page
 * that was asked for; inside it ListState gets the query, a skeleton, and an empty state whose
 * button leads to the program's page.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';

import type { ProgramDetail, ProgramProgress } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { ProgramLoader } from '../frame/ProgramLoader';
import type { ProgramContext } from '../frame/useProgramContext';
import { useCoachWord } from '../frame/wording';
import { useProgramProgress } from '../usePrograms';

/**
 * A function and not an element, so that a page is built only once its values are there and needs
 * no case for missing progress.
 */
type Page = (program: ProgramDetail, progress: ProgramProgress, context: ProgramContext) => ReactNode;

interface MyProgressLoaderProps {
  communityId: string;
  programId: string;
  page: 'checkin' | 'progress';
  children: Page;
}

/** For pages about a member's own run: who has none is shown where to begin. */
export const MyProgressLoader = ({ programId, ...rest }: MyProgressLoaderProps) => (
  <ProgramLoader communityId={rest.communityId} programId={programId}>
    {(program, context) => <Gate {...rest} program={program} context={context} />}
  </ProgramLoader>
);

interface GateProps extends Omit<MyProgressLoaderProps, 'programId'> {
  program: ProgramDetail;
  context: ProgramContext;
}

/**
 * The `page` prop only chooses words and an icon for the screen without progress; what is shown
 * with progress is up to `children`.
 */
function Gate({ communityId, page, children, program, context }: GateProps) {
  const router = useRouter();
  const back = usePaneBack();
  const words = useStrings().programs;
  const texts = words.notStarted;
  const coach = useCoachWord();
  const query = useProgramProgress(communityId, program.id);
  // Only the data is asked about, not the state of the query, so progress that is at hand goes
  // straight to the page. The hooks stand above this return because React needs the same ones on
  // each render.
  if (query.data) return children(program, query.data, context);
  const isCheckin = page === 'checkin';
  return (
    <Screen
      bar={
        <SubTop
          title={isCheckin ? texts.checkinTitle : texts.progressTitle}
          subtitle={texts.crumb(program.title, context.communityName)}
          onBack={back}
        />
      }
    >
      <PurposeLine text={isCheckin ? texts.checkinPurpose(coach) : texts.progressPurpose} />
      <ListState
        query={query}
        skeleton={<SkeletonList variant="row" count={4} />}
        empty={
          <EmptyState
            actionSolid
            kitIcon={isCheckin ? 'check' : 'chart'}
            title={isCheckin ? texts.checkinEmptyTitle : texts.progressEmptyTitle}
            body={isCheckin ? texts.checkinEmptyBody : texts.progressEmptyBody}
            action={words.startTitle}
            onAction={() => router.push(toHref(`/community/${communityId}/programs/${program.id}`))}
          />
        }
      />
    </Screen>
  );
}
