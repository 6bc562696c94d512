/*
 * Renders its children only for a reader who may manage programs, and sends others to the program
 * list.
 */
import { Redirect } from 'expo-router';
import type { ReactNode } from 'react';

import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { toHref } from '@/shell/toHref';

import { type ProgramContext, useProgramContext } from '../frame/useProgramContext';

interface CoachOnlyProps {
  communityId: string;
  children: (context: ProgramContext) => ReactNode;
}

/** Whoever may not run programs goes on to their list. */
export function CoachOnly({ communityId, children }: CoachOnlyProps) {
  const context = useProgramContext();
  // Has to come before the redirect: until the role is known, creator is false for a coach as
  // well.
  if (!context.ready) return <SubPageSkeleton />;
  if (!context.creator) return <Redirect href={toHref(`/community/${communityId}/programs`)} />;
  return children(context);
}
