/*
 * Edits one day of a program: the loader supplies the program, which ManagersOnly and the day
 * limit both need.
 */
import { ProgramLoader } from '@/features/programs/frame/ProgramLoader';
import { DayEditor } from '@/features/programs/manage/DayEditor';
import { ManagersOnly } from '@/features/programs/manage/ManagersOnly';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function DayEditorScreen() {
  const { id, programId = '', day = '' } = useCommunityParams();
  // The day is cut to a whole number between 1 and program.days: with 30 days, '3.7' gives 3, '99'
  // gives 30, and 'abc' or '0' gives 1.
  return (
    <ProgramLoader anew key={`${programId} ${day}`} communityId={id} programId={programId}>
      {(program) => (
        <ManagersOnly communityId={id} program={program}>
          <DayEditor
            communityId={id}
            program={program}
            day={Math.min(Math.max(Math.trunc(Number(day)) || 1, 1), program.days)}
          />
        </ManagersOnly>
      )}
    </ProgramLoader>
  );
}
