import type { CastName } from '../world/people';
import type { StoredDay, StoredProgram } from './storedPrograms';

type Item = Pick<StoredDay['items'][number], 'title'> & Partial<StoredDay['items'][number]>;

/** How the demo's programs are written down. */
export interface ToldProgram extends Partial<Omit<StoredProgram, 'dayList' | 'runs' | 'checkins'>> {
  key: string;
  title: string;
  days: number;
  cover?: string;
  /** The days take these in turn. */
  rounds: [title: string, items: Item[]][];
  /** All days before the one that they are on are done. 0 begins tomorrow. */
  runs?: [who: CastName, onDay: number, end?: 'stopped' | 'completed'][];
  checkins?: [who: CastName, week: number, at: string, weightKg: number, note: string, reply?: string][];
}
