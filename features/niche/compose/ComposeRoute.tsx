/*
 * Hides the stack's header and keys the page by community, so that moving to another one mounts
 * the children anew and drops their local state.
 */
import { Stack } from 'expo-router';
import { Fragment, type ReactNode } from 'react';

/** A writing page. Another community's starts anew. */
export function ComposeRoute({ communityId, children }: { communityId: string; children: ReactNode }) {
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <Fragment key={communityId}>{children}</Fragment>
    </>
  );
}
