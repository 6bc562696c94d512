import { Redirect } from 'expo-router';
import type { ReactNode } from 'react';

import type { ProgramDetail } from '@/contract/programs';
import { useOpenWhileWriting } from '@/shell/frame/useOpenWhileWriting';
import { toHref } from '@/shell/toHref';

interface ManagersOnlyProps {
  communityId: string;
  program: ProgramDetail;
  children: ReactNode;
}

/** Whoever may not run a program goes on to its page. Who was writing when the right was taken away stays till then. */
export function ManagersOnly({ communityId, program, children }: ManagersOnlyProps) {
  const isOpen = useOpenWhileWriting(program.canManage);
  return isOpen ? children : <Redirect href={toHref(`/community/${communityId}/programs/${program.id}`)} />;
}
