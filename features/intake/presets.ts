/*
 * Holds ready-made sets of questions and appends them to a form's fields. The table fixes what
 * other code relies on, such as the key, the type and whether an answer is required, while label,
 * hint, section and options come from the caller's texts. The two are joined by question key into
 * a new list, and the given one stays untouched.
 */
import type { IntakeField } from '@/contract/intake';

export type IntakePresetKind = 'birth' | 'goals' | 'partner' | 'skin' | 'style' | 'child' | 'file';

type PresetWords = Pick<IntakeField, 'label' | 'hint' | 'section'> & { options?: readonly string[] };

/** By kind, then by the key of the question: `strings.intake.presets` is such a table. */
export type PresetTexts = Partial<Record<IntakePresetKind, Partial<Record<string, PresetWords>>>>;

/** Consult cards and written answers find birth details, "question" and "child_age" by these keys. */
const PRESETS: Record<IntakePresetKind, Omit<IntakeField, keyof PresetWords>[]> = {
  birth: [
    { key: 'full_name', type: 'text', required: true, profileKey: 'full_name' },
    { key: 'birth_date', type: 'date', required: true, profileKey: 'birth_date' },
    { key: 'birth_time', type: 'time', required: false, profileKey: 'birth_time' },
    { key: 'birth_place', type: 'place', required: true, profileKey: 'birth_place' },
  ],
  goals: [{ key: 'question', type: 'long_text', required: true }],
  partner: [
    { key: 'partner_name', type: 'text', required: true },
    { key: 'partner_day', type: 'date', required: true },
    { key: 'partner_time', type: 'time', required: false, profileKey: 'partner_birth_time' },
    { key: 'partner_town', type: 'place', required: true },
  ],
  skin: [
    { key: 'skin_type', type: 'choice', required: true, profileKey: 'skin_type' },
    { key: 'skin_concerns', type: 'multi_choice', required: true },
    { key: 'skin_products', type: 'long_text', required: false },
    { key: 'skin_photos', type: 'photos', required: false, sensitive: true },
  ],
  style: [
    { key: 'height_cm', type: 'number', required: false, profileKey: 'height_cm' },
    { key: 'style_budget', type: 'number', required: false },
    { key: 'style_occasions', type: 'multi_choice', required: true },
    { key: 'style_photos', type: 'photos', required: false, sensitive: true },
  ],
  child: [{ key: 'child_age', type: 'text', required: false }],
  file: [{ key: 'file', type: 'upload', required: true }],
};

/** Adds those of a preset's questions that the form does not have yet. */
export function addPreset(
  fields: readonly IntakeField[],
  kind: IntakePresetKind,
  texts: PresetTexts,
): IntakeField[] {
  // Only keys are compared, so adding the same kind twice adds nothing the second time. A form
  // that already has `birth_date` gets just the other three birth questions.
  const missing = PRESETS[kind].filter(({ key }) => !fields.some((field) => field.key === key));
  const added = missing.map((field) => {
    // A question without words is still added, with its key as the label, e.g. "skin_type".
    const { options, ...words } = texts[kind]?.[field.key] ?? { label: field.key };
    // The options are copied into a fresh array, as the table of texts is readonly and may serve
    // several forms. Without options the property is left out.
    return { ...field, ...words, ...(options && { options: [...options] }) };
  });
  return [...fields, ...added];
}
