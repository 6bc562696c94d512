import type { NicheKey } from '@/contract/niche';
import type { WorkMedium } from '@/contract/tasks';

type Niche = NicheKey | null | undefined;
type Table<Kind> = Partial<Record<NicheKey, readonly Kind[]>>;

export type EventKind = 'trip' | 'workshop' | 'camp' | 'show' | 'meetup' | 'online';
export type ProgramKind = 'workout' | 'meal' | 'practice';
export type TaskKind = 'answer' | 'practice' | 'assignment' | 'project';
export type CheckinMetric =
  | 'weight_kg'
  | 'waist_cm'
  | 'hips_cm'
  | 'chest_cm'
  | 'body_fat_pct'
  | 'steps'
  | 'water_l'
  | 'sleep_h'
  | 'bloating_score'
  | 'energy_score';

const usualEvent: Partial<Record<NicheKey, EventKind>> = {
  travel: 'trip',
  wellness: 'trip',
  cooking: 'workshop',
  arts_crafts: 'workshop',
  beauty: 'workshop',
  ai_tools: 'workshop',
  sports: 'camp',
  music_dance: 'show',
};

const ownEvent: Partial<Record<NicheKey, EventKind>> = {
  sports: 'camp',
  music_dance: 'show',
  other: 'trip',
  travel: 'trip',
  wellness: 'trip',
};

const programs: Table<ProgramKind> = {
  fitness: ['workout', 'meal'],
  sports: ['workout', 'practice', 'meal'],
  health_nutrition: ['meal', 'practice'],
  cooking: ['meal', 'practice'],
  wellness: ['practice', 'meal'],
  other: ['workout', 'meal', 'practice'],
};

const body: readonly CheckinMetric[] = [
  'weight_kg',
  'waist_cm',
  'hips_cm',
  'chest_cm',
  'body_fat_pct',
  'steps',
  'water_l',
  'sleep_h',
];

const metrics: Table<CheckinMetric> = {
  fitness: body,
  other: body,
  health_nutrition: [
    'weight_kg',
    'waist_cm',
    'hips_cm',
    'water_l',
    'steps',
    'sleep_h',
    'bloating_score',
    'energy_score',
  ],
  sports: ['weight_kg', 'steps', 'sleep_h', 'water_l'],
  wellness: ['sleep_h', 'water_l', 'steps'],
};

const tasks: Table<TaskKind> = {
  exam_prep: ['answer', 'practice', 'assignment'],
  coding_skills: ['project', 'assignment', 'practice'],
  business: ['assignment', 'project'],
  careers: ['assignment', 'project', 'practice'],
  arts_crafts: ['practice', 'project', 'assignment'],
  ai_tools: ['project', 'practice', 'assignment'],
  other: ['practice', 'assignment', 'project', 'answer'],
};

/** Beside photos and files. */
const workMedia: Table<WorkMedium> = {
  music_dance: ['video', 'audio'],
  sports: ['video'],
  languages: ['audio'],
  coding_skills: ['link'],
  ai_tools: ['link'],
};

const forKids: readonly NicheKey[] = [
  'parenting_kids',
  'sports',
  'music_dance',
  'arts_crafts',
  'languages',
  'exam_prep',
  'other',
];
const inCohorts: readonly Niche[] = ['coding_skills', 'business', 'ai_tools'];

/** A community without a niche gets every choice, as "other" does. */
const rowOf = <Kind>(table: Table<Kind>, niche: Niche, usual: readonly Kind[]) =>
  table[niche ?? 'other'] ?? usual;

const withChosen = <Kind>(kinds: readonly Kind[], chosen: Kind | null | undefined) =>
  chosen && !kinds.includes(chosen) ? [...kinds, chosen] : [...kinds];

export const defaultEventKind = (niche: Niche): EventKind => (niche && usualEvent[niche]) ?? 'meetup';

/** The kinds to choose from; one chosen earlier stays on offer, in front. */
export function eventKindsFor(niche: Niche, chosen?: EventKind | null): EventKind[] {
  const own = ownEvent[niche ?? 'other'];
  const kinds: EventKind[] = [...(own ? [own] : []), 'workshop', 'meetup', 'online'];
  return chosen && !kinds.includes(chosen) ? [chosen, ...kinds] : kinds;
}

export const isRetreat = (niche: Niche, kind: string) => niche === 'wellness' && kind === 'trip';

export const programKindsFor = (niche: Niche, chosen?: ProgramKind | null): ProgramKind[] =>
  withChosen(rowOf(programs, niche, ['practice']), chosen);

export const taskKindsFor = (niche: Niche, chosen?: TaskKind | null): TaskKind[] =>
  withChosen(rowOf(tasks, niche, ['practice', 'assignment']), chosen);

/** What members can send until their creator says otherwise. */
export const taskMediaFor = (niche: Niche): WorkMedium[] => ['image', 'file', ...rowOf(workMedia, niche, [])];

/** What members of a program can measure. */
export const checkinMetricsFor = (niche: Niche) => rowOf(metrics, niche, []);

const firstMetrics: Partial<Record<ProgramKind, readonly CheckinMetric[]>> = {
  workout: ['weight_kg', 'waist_cm'],
  meal: ['weight_kg'],
};

/** What a new program measures until its creator says otherwise. */
export const defaultCheckinMetrics = (niche: Niche, kind: ProgramKind) =>
  (firstMetrics[kind] ?? []).filter((metric) => checkinMetricsFor(niche).includes(metric));

export function batchWordFor(niche: Niche, batchKind?: string | null) {
  if (batchKind === 'kids_class') return 'class';
  return batchKind === 'cohort' || inCohorts.includes(niche) ? 'cohort' : 'batch';
}

export const kidsFit = (niche: Niche) => forKids.includes(niche ?? 'other');
