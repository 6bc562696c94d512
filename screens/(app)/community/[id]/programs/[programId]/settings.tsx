/*
 * Edits a program's settings. ManagersOnly sits inside the loader because it takes the loaded
 * program, and the settings form sits inside both. The key restarts loading and form state when
 * programId changes.
 */
import { ProgramLoader } from '@/features/programs/frame/ProgramLoader';
import { ManagersOnly } from '@/features/programs/manage/ManagersOnly';
import { ProgramSettings } from '@/features/programs/manage/ProgramSettings';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ProgramSettingsScreen() {
  const { id, programId = '' } = useCommunityParams();
  return (
    <ProgramLoader anew key={programId} communityId={id} programId={programId}>
      {(program, context) => (
        <ManagersOnly communityId={id} program={program}>
          <ProgramSettings communityId={id} program={program} context={context} />
        </ManagersOnly>
      )}
    </ProgramLoader>
  );
}
