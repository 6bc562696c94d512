/** How far a person is in a program. */
export interface ProgramProgress {
  /** Counts on when the person is late, so it can pass the program's last day. */
  currentDay: number;
  completedAt: string | null;
}

/** A plan that members follow day by day. */
export interface Program {
  id: string;
  title: string;
  days: number;
  /** Missing until the person has begun. */
  myProgress?: ProgramProgress | null;
}

export interface ProgramEndpoints {
  '/v1/communities/{communityId}/programs': { get: { answer: { programs: Program[] } } };
  '/v1/communities/{communityId}/programs/{programId}/progress': { get: { answer: ProgramProgress } };
}
