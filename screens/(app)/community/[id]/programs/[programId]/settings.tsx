import { Redirect } from 'expo-router';

import { ProgramLoader } from '@/features/programs/frame/ProgramLoader';
import { ProgramSettings } from '@/features/programs/manage/ProgramSettings';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { toHref } from '@/shell/toHref';

export default function ProgramSettingsScreen() {
  const { id, programId = '' } = useCommunityParams();
  return (
    <ProgramLoader anew key={programId} communityId={id} programId={programId}>
      {(program, context) =>
        program.canManage ? (
          <ProgramSettings communityId={id} program={program} context={context} />
        ) : (
          <Redirect href={toHref(`/community/${id}/programs/${programId}`)} />
        )
      }
    </ProgramLoader>
  );
}
