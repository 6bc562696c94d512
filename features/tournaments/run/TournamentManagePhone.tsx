/*
 * Lays out the running of a tournament in one column. It keeps no state: typed text and rounds
 * come in through `running` and go back through its setters, while the squads list saves by calls
 * of its own.
 */
import type { ReactNode } from 'react';

import type { Tournament } from '@/contract/tournaments';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';

import { RoomCard } from './RoomCard';
import { RunSquads } from './RunSquads';
import { StaffPanel } from './StaffPanel';
import { TournamentResultsPhone } from './TournamentResultsPhone';
import type { Running } from './useRunning';

/**
 * Exported because the wide page takes the same props, which lets the caller swap one layout for
 * the other.
 */
export interface TournamentManageProps {
  communityId: string;
  t: Tournament;
  top: ReactNode;
  bar: ReactNode;
  running: Running;
}

/** Runs a tournament: its state, its room, its squads and who won. */
export function TournamentManagePhone({ communityId, t, top, bar, running }: TournamentManageProps) {
  const words = useStrings().tournaments;
  // The room card appears only once the room is ready; until then the panel's room fields and
  // their hint stand alone.
  return (
    <ProgramActionScreen top={top} bar={bar}>
      <Note kitIcon="users" text={words.run.squadsLine(t.squadsRegistered, t.maxSquads)} />
      <StaffPanel communityId={communityId} t={t} text={running.text} set={running.set} />
      {t.roomReady ? <RoomCard staff communityId={communityId} tournament={t} /> : null}
      <SectionLabel text={words.results} />
      <TournamentResultsPhone rounds={running.rounds} setRounds={running.setRounds} />
      <RunSquads communityId={communityId} t={t} />
    </ProgramActionScreen>
  );
}
