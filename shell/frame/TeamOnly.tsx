import type { ReactNode } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { communityIdOf } from '@/core/communities/useCurrent';
import { useMyCommunities } from '@/core/communities/useMyCommunities';

import { rightsAt } from '../paths/isStaffOnlyRoute';
import { mayOpen } from '../paths/mayOpen';
import { exactly, toolPathOf } from '../paths/pathForms';
import { SubPageSkeleton } from '../skeletons/SubPageSkeleton';
import { usePaneBack } from '../usePaneBack';
import { useOpenWhileWriting } from './useOpenWhileWriting';

interface TeamOnlyProps {
  /** The page's own address: another page may lie over it. */
  path: string;
  children: ReactNode;
}

const loadRefusal = () => import('./NotForYou');

/** These say in their own words whom they are for, or lead others on. */
const speakForThemselves = exactly(`/earnings /earnings/account /reports /settings
  /programs/new /programs/checkins /programs/checkins/ /programs/checkins/[x] /checkins-review`);

/** Shows each page to those who may use it. What a person may do in another community does not count. */
export function TeamOnly({ path, children }: TeamOnlyProps) {
  const id = communityIdOf(path);
  const asks = id && rightsAt(path).length > 0 && !speakForThemselves.test(toolPathOf(path));
  return asks ? (
    <Guarded communityId={id} path={path}>
      {children}
    </Guarded>
  ) : (
    children
  );
}

function Guarded({ communityId, path, children }: TeamOnlyProps & { communityId: string }) {
  const { all, query } = useMyCommunities();
  const back = usePaneBack();
  const mine = all.find(({ id }) => id === communityId);
  const isOpen = useOpenWhileWriting(mayOpen(mine, path));
  // A community that was just made, or a right that was just given, is on its way into the list.
  const waits = query.isFetching || (query.isPending && !query.isPaused);
  const refusal = useLoadedPart(!isOpen && !waits, loadRefusal);
  if (isOpen) return children;
  if (waits || !refusal) return <SubPageSkeleton onBack={back} />;
  return <refusal.NotForYou {...{ mine, query }} onBack={back} />;
}
