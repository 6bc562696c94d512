export type TournamentStatus = 'open' | 'closed' | 'live' | 'completed' | 'cancelled';
export type TournamentFormat = 'solo' | 'duo' | 'squad';

export interface SquadPlayer {
  membershipId: string;
  alias: string;
  /** The name inside the game. */
  ign: string;
}

export interface TournamentSquad {
  id: string;
  name: string;
  status: 'registered' | 'disqualified';
  captain: SquadPlayer;
  /** Only on the reader's own squad. */
  isCaptain?: boolean;
  /** The reader's own name inside the game; only on their own squad. */
  myIgn?: string;
  /** The captain among them. On the reader's own squad, only those who are still in the community. */
  players: SquadPlayer[];
  /** Lets others join; only on the reader's own squad. */
  code?: string;
}

export interface TournamentPrize {
  place: string;
  /** Free text; money reads "₹5,000". */
  prize: string;
}

export interface BracketMatch {
  a: string;
  b: string;
  /** 0 for `a`, 1 for `b`. */
  winner: 0 | 1 | null;
}

export interface BracketRound {
  name: string;
  matches: BracketMatch[];
}

export interface Tournament {
  id: string;
  title: string;
  game: string;
  format: TournamentFormat;
  squadSize: number;
  maxSquads: number;
  squadsRegistered: number;
  spotsLeft: number;
  entryFeePaise: number;
  startsAt: string;
  /** When the squads learn the room; without it `joinBy` counts. */
  revealAt: string | null;
  joinBy: string | null;
  registrationClosesAt: string | null;
  resultsAt: string | null;
  roomReady: boolean;
  mySquad: TournamentSquad | null;
  prizes: TournamentPrize[];
  sponsor: string | null;
  /** One rule on each line. */
  rules: string | null;
  details: string | null;
  maps: string[];
  matchCount: number;
  currentMatch: number | null;
  status: TournamentStatus;
  /** The last round is the final. */
  bracket: BracketRound[];
  /** Of an earlier tournament of the community. */
  lastFinal?: { title: string; bracket: BracketRound[] };
  streamUrl: string | null;
  perspective: string | null;
  groupId: string | null;
  createdAt: string;
}

/** The match room inside the game. */
export interface TournamentRoom {
  roomId: string;
  password: string;
}

type AsStored =
  | 'title'
  | 'game'
  | 'maxSquads'
  | 'startsAt'
  | 'prizes'
  | 'sponsor'
  | 'rules'
  | 'details'
  | 'perspective'
  | 'revealAt'
  | 'joinBy'
  | 'registrationClosesAt'
  | 'resultsAt'
  | 'maps'
  | 'matchCount'
  | 'groupId';

export type TournamentText = Pick<Tournament, AsStored>;

type Optional =
  | 'sponsor'
  | 'rules'
  | 'perspective'
  | 'revealAt'
  | 'joinBy'
  | 'registrationClosesAt'
  | 'resultsAt'
  | 'groupId';

export interface NewTournamentBody
  extends Omit<TournamentText, Optional>, Partial<Pick<TournamentText, Optional>> {
  format: TournamentFormat;
  squadSize: number;
  entryFeePaise: number;
  status: TournamentStatus;
}

/** What is left out stays as it is. */
export interface TournamentChange extends Partial<TournamentText> {
  status?: TournamentStatus;
  cancelReason?: string;
  streamUrl?: string | null;
  room?: TournamentRoom;
  bracket?: BracketRound[];
}

export interface TournamentEndpoints {
  '/v1/communities/{communityId}/tournaments/{tournamentId}/room': { get: { answer: TournamentRoom } };
  '/v1/communities/{communityId}/tournaments': {
    get: { answer: { tournaments: Tournament[] } };
    post: { body: NewTournamentBody; answer: Tournament };
  };
  '/v1/communities/{communityId}/tournaments/{tournamentId}': {
    get: { answer: Tournament };
    patch: { body: TournamentChange; answer: Tournament };
  };
  '/v1/communities/{communityId}/tournaments/{tournamentId}/squads/join': {
    post: { body: { code: string; ign: string }; answer: Tournament };
  };
  /** Takes the reader out of their squad; its place is a friend's then. */
  '/v1/communities/{communityId}/tournaments/{tournamentId}/squads/mine': {
    /** Corrects the reader's name inside the game. */
    patch: { body: { ign: string }; answer: Tournament };
    delete: { answer: Tournament };
  };
  '/v1/communities/{communityId}/tournaments/{tournamentId}/squads/{squadId}/disqualify': {
    post: { body: { reason: string }; answer: Tournament };
    delete: { answer: Tournament };
  };
  '/v1/communities/{communityId}/tournaments/{tournamentId}/squads': {
    get: { answer: { squads: TournamentSquad[] } };
    post: { body: { name: string; captainIgn: string; players: [] }; answer: Tournament };
  };
}
