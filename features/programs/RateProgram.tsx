import { useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { programKeys } from '@/core/queries/programReads';
import { RatePage } from '@/features/courses/rate/RatePage';
import { RateThumb } from '@/features/courses/rate/RateThumb';
import { Row } from '@/kit/rows/Row';
import { usePaneBack } from '@/shell/usePaneBack';

import { ProgramLoader } from './frame/ProgramLoader';

/** Stars for a program that the member has. */
export function RateProgram({ communityId, programId }: { communityId: string; programId: string }) {
  const client = useQueryClient();
  const back = usePaneBack();
  const {
    nicheA: { programs },
    nicheB,
  } = useStrings();
  const words = nicheB.programRate;
  const save = async (stars: number, note: string, showName: boolean) => {
    const saved = await answerOf(
      api.POST('/v1/communities/{communityId}/programs/{programId}/rate', {
        params: { path: { communityId, programId } },
        body: { stars, note, showName },
      }),
    );
    client.setQueryData(programKeys.detail(communityId, programId), saved);
  };
  return (
    <ProgramLoader communityId={communityId} programId={programId}>
      {(program, { communityName, coachName }) => (
        <RatePage
          id={programId}
          title={words.title}
          subtitle={programs.programsIn(communityName)}
          purpose={words.purpose}
          teacher={coachName}
          myRating={program.myRating}
          canRate={program.canRate}
          cannot={words.buyersOnly}
          item={
            <Row
              leading={<RateThumb icon="flag" />}
              title={program.title}
              meta={programs.lengthShort(program.days)}
            />
          }
          onBack={back}
          onSave={save}
        />
      )}
    </ProgramLoader>
  );
}
