/*
 * Loads a program, then picks between the builder and the member's view of it.
 */
import { MemberProgram } from '@/features/programs/follow/MemberProgram';
import { ProgramLoader } from '@/features/programs/frame/ProgramLoader';
import { LateProgramBuilder } from '@/features/programs/manage/LateProgramBuilder';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ProgramRoute() {
  const { id, programId = '', preview, new: isNew } = useCommunityParams();
  // Managers get the builder unless preview is set to any non-empty value. With preview set, a
  // manager who cannot rate sees MemberProgram in preview mode, while one with canRate sees it as
  // a member does. Changing programId remounts the loader.
  return (
    <ProgramLoader key={programId} communityId={id} programId={programId}>
      {(program, context) =>
        program.canManage && !preview ? (
          <LateProgramBuilder communityId={id} program={program} context={context} isNew={Boolean(isNew)} />
        ) : (
          // A helper who has it themselves follows it like anybody else.
          <MemberProgram
            communityId={id}
            program={program}
            context={context}
            preview={program.canManage && !program.canRate}
          />
        )
      }
    </ProgramLoader>
  );
}
