import { Redirect } from 'expo-router';

import { ProgramLoader } from '@/features/programs/frame/ProgramLoader';
import { DayEditor } from '@/features/programs/manage/DayEditor';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { toHref } from '@/shell/toHref';

export default function DayEditorScreen() {
  const { id, programId = '', day = '' } = useCommunityParams();
  return (
    <ProgramLoader anew key={`${programId} ${day}`} communityId={id} programId={programId}>
      {(program) =>
        program.canManage ? (
          <DayEditor
            communityId={id}
            program={program}
            day={Math.min(Math.max(Math.trunc(Number(day)) || 1, 1), program.days)}
          />
        ) : (
          <Redirect href={toHref(`/community/${id}/programs/${programId}`)} />
        )
      }
    </ProgramLoader>
  );
}
