import type { IntakeField } from '@/contract/intake';
import type { NicheKey } from '@/contract/niche';
import { addPreset, type IntakePresetKind, type PresetTexts } from '@/features/intake/presets';

/** A report to begin with. */
export interface ReportTemplate {
  id: 'kundli' | 'career' | 'match' | 'skin_plan' | 'style_guide' | 'trip_plan' | 'expert_answer';
  pricePaise: number;
  dueHours: number;
  presets: IntakePresetKind[];
}

const TEMPLATES: Partial<Record<NicheKey, ReportTemplate[]>> = {
  spiritual_astrology: [
    { id: 'kundli', pricePaise: 99_900, dueHours: 48, presets: ['birth', 'goals'] },
    { id: 'career', pricePaise: 69_900, dueHours: 72, presets: ['birth', 'goals'] },
    { id: 'match', pricePaise: 119_900, dueHours: 72, presets: ['birth', 'partner', 'goals'] },
  ],
  beauty: [{ id: 'skin_plan', pricePaise: 99_900, dueHours: 72, presets: ['skin', 'goals'] }],
  lifestyle_fashion: [{ id: 'style_guide', pricePaise: 149_900, dueHours: 72, presets: ['style', 'goals'] }],
  travel: [{ id: 'trip_plan', pricePaise: 199_900, dueHours: 72, presets: ['goals'] }],
  parenting_kids: [{ id: 'expert_answer', pricePaise: 49_900, dueHours: 48, presets: ['goals'] }],
};

export const ALL_TEMPLATES = Object.values(TEMPLATES).flat();

export const reportTemplatesFor = (niche?: NicheKey | null): ReportTemplate[] =>
  (niche && TEMPLATES[niche]) || [];

/** The questions that a template brings. An answer for parents depends on the age of their child. */
export const templateFields = (
  { id, presets }: Pick<ReportTemplate, 'presets'> & Partial<Pick<ReportTemplate, 'id'>>,
  texts: PresetTexts,
) =>
  [...presets, ...(id === 'expert_answer' ? (['child'] as const) : [])].reduce<IntakeField[]>(
    (fields, kind) => addPreset(fields, kind, texts),
    [],
  );
