import type { EventKind } from '@/contract/event';

export interface FieldContext {
  niche?: string | null;
  eventKind?: EventKind | null;
  online?: boolean;
  kids?: boolean;
  food?: boolean;
  productKind?: string;
}

const isStay = ({ eventKind }: FieldContext) => eventKind === 'trip' || eventKind === 'camp';

const isTaught = (context: FieldContext) =>
  !isStay(context) && (context.online || context.eventKind === 'online' || context.eventKind === 'workshop');

const RULES = {
  parentStays: ({ niche, kids }) => niche === 'parenting_kids' || kids,
  questions: isTaught,
  recording: isTaught,
  tripPlan: isStay,
  fitnessLevel: ({ niche }) => niche === 'fitness' || niche === 'sports' || niche === 'wellness',
  studentPass: ({ eventKind }) => eventKind === 'show',
  sebi: ({ niche }) => niche === 'trading_finance',
  fssai: ({ niche, food }) => food || niche === 'cooking' || niche === 'health_nutrition',
  sizeMaterial: ({ productKind }) => productKind === 'physical',
} satisfies Record<string, (context: FieldContext) => boolean | undefined>;

export type FieldKey = keyof typeof RULES;

/** Whether a selling form offers one of its optional fields. */
export const showsField = (field: FieldKey, context: FieldContext) => Boolean(RULES[field](context));

export const shownFields = (fields: readonly FieldKey[], context: FieldContext) =>
  new Set(fields.filter((field) => showsField(field, context)));
