import { mayIn } from '@/core/communities/mayIn';
import { communityIdOf } from '@/core/communities/useCurrent';
import { useMine } from '@/core/communities/useMine';

import { plainPath } from '../tools/toolSectionAtPath';
import { rightsAt } from './isStaffOnlyRoute';

const groupIn = (path: string) => /\/groups\/([^/]+)\/./.exec(path)?.[1];

/**
 * Whether a person may open a page of their community. An address that names a group asks for the right there. Pages
 * that belong to no community open to everybody.
 */
export function mayOpen(mine: Parameters<typeof mayIn>[0], href: string) {
  const path = plainPath(href);
  const rights = communityIdOf(path) ? rightsAt(path) : [];
  return rights.length === 0 || rights.some((right) => mayIn(mine, right, groupIn(path)));
}

/** The same for the signed-in person: rows, to-dos and buttons that lead to a page ask it before they show. */
export function useMayOpen(communityId: string | null | undefined) {
  const mine = useMine(communityId);
  return (href: string) => mayOpen(mine, href);
}
