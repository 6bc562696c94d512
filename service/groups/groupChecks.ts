/*
 * Reads the fields of a group form one at a time and hands each back as a value to store, or
 * refuses it. Optional texts go through one helper, so a missing field and an empty one both come
 * out as null. The accent, the last day to apply and the perks add rules of their own.
 */
import type { GroupJoinMode, GroupType } from '@/contract/group';
import type { AccentKey } from '@/contract/hue';
import { checkOneOf, checkText } from '../frame/checkField';
import { refuse } from '../frame/Refusal';

export const GROUP_TYPES: readonly GroupType[] = ['public', 'broadcast', 'private', 'premium'];
export const JOIN_MODES: readonly GroupJoinMode[] = [
  'open',
  'link',
  'approval',
  'invite',
  'payment',
  'synced',
];
const ACCENTS: readonly AccentKey[] = ['coral', 'sunflower', 'mint', 'orange'];

type Sent<Field extends string> = Partial<Record<Field, unknown>>;

/** Null for a text that is missing or empty. */
const optionalText = <Field extends string>(body: Sent<Field>, field: Field, max: number) =>
  body[field] == null ? null : checkText(body, field, { min: 0, max }) || null;

export const checkGroupName = (body: Sent<'name'>) => checkText(body, 'name', { max: 60 });
export const checkDescription = (body: Sent<'description'>) => optionalText(body, 'description', 500);
export const checkJoinQuestion = (body: Sent<'joinQuestion'>) => optionalText(body, 'joinQuestion', 200);
export const checkPlace = (settings: Sent<'place'>) => optionalText(settings, 'place', 80);

export const checkAccent = (settings: Sent<'theme'>) =>
  settings.theme == null ? null : checkOneOf(settings, 'theme', ACCENTS);

export function checkApplyBy(settings: Sent<'applyBy'>) {
  const day = optionalText(settings, 'applyBy', 10);
  // The pattern comes first because Date.parse also reads other spellings; "2025-13-01" fits the
  // pattern but parses to NaN, so it is refused.
  if (day && !(/^\d{4}-\d\d-\d\d$/.test(day) && Date.parse(day)))
    refuse(422, 'group.apply_by', 'Choose a real day');
  return day;
}

/**
 * Only a missing list becomes an empty one: null is no array and is refused.
 */
export function checkPerks({ inside = [] }: Sent<'inside'>) {
  if (!Array.isArray(inside) || inside.length > 8) return refuse(422, 'group.perks', 'List up to 8 things');
  return inside.map((perk: unknown) => checkText({ perk }, 'perk', { max: 800 }));
}
