/*
 * Serves a community's programs and one person's progress in them, from a demo list that has an
 * entry for a single community handle. Both handlers pass through mySide to get the community,
 * then read the list that programsOf gives for it.
 */
import type { Program, ProgramProgress } from '@/contract/programs';
import { demoId } from './frame/ids';
import { keptFor } from './frame/keptFor';
import { on } from './frame/on';
import { refuse } from './frame/Refusal';
import { mySide } from './world/access';
import { personId } from './world/people';
import type { StoredCommunity } from './world/StoredCommunity';

interface StoredProgram extends Omit<Program, 'myProgress'> {
  /** By person. */
  progress: Map<string, ProgramProgress>;
}

const programsOf = keptFor(({ handle }: StoredCommunity): StoredProgram[] =>
  handle === 'riverside'
    ? [
        {
          id: demoId('program riverside first 5k'),
          title: 'Your first 5K',
          days: 30,
          progress: new Map([[personId('arjun'), { currentDay: 12, completedAt: null }]]),
        },
      ]
    : [],
);

// Everybody's progress is taken out before the rest is spread, so the answer holds the asker's own
// entry, or null.
on('GET /v1/communities/{communityId}/programs', ({ world, me, path }) => ({
  programs: programsOf(mySide(world, me, path.communityId)).map(({ progress, ...program }) => ({
    ...program,
    myProgress: progress.get(me.id) ?? null,
  })),
}));

on('GET /v1/communities/{communityId}/programs/{programId}/progress', ({ world, me, path }) => {
  const program = programsOf(mySide(world, me, path.communityId)).find(({ id }) => id === path.programId);
  // An unknown program and one that this person has not begun end in the same 404.
  return program?.progress.get(me.id) ?? refuse(404, 'program.not_started', 'This is no longer there');
});
