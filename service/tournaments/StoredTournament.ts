/*
 * A tournament as stored: the contract's shape without five fields, plus room and squads.
 */
import type { Tournament, TournamentRoom, TournamentSquad } from '@/contract/tournaments';

export interface StoredTournament extends Omit<
  Tournament,
  'squadsRegistered' | 'spotsLeft' | 'mySquad' | 'roomReady' | 'lastFinal'
> {
  room: TournamentRoom | null;
  squads: TournamentSquad[];
}
