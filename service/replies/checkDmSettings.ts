/*
 * Checks a partial settings body against a table with one check per field and collects the fields
 * that pass in a new object. A value that fails is refused under its field's name.
 */
import type { DmSettings } from '@/contract/directMessage';
import { refuseFields } from '../frame/Refusal';
import { isCount, listOf, text } from '../frame/checks';

const isSwitch = (value: unknown) => typeof value === 'boolean';
/**
 * Both ends count: between(0, 100) takes 0 and 100.
 */
const between = (least: number, most: number) => (value: unknown) =>
  isCount(value) && Number(value) >= least && Number(value) <= most;

/**
 * The Record type makes a setting without a check fail to compile.
 */
const CHECKS: Record<keyof DmSettings, (value: unknown) => boolean> = {
  freeEnabled: isSwitch,
  priorityEnabled: isSwitch,
  priorityCredits: between(1, 999_999),
  // Any time above 0, so that a question can be seen to lapse within seconds.
  replyWindowHours: (hours) => typeof hours === 'number' && hours > 0 && hours <= 999_999,
  whoCanMessage: (who) => who === 'everyone' || who === 'members' || who === 'premium',
  freeDailyLimit: between(0, 100),
  moderationEnabled: isSwitch,
  attachmentsEnabled: isSwitch,
  priorityTopics: listOf(text(40, 1), 8),
};

/** Gives the settings that were sent, and nothing else. */
export function checkDmSettings(body: Partial<DmSettings> | undefined) {
  const change: Partial<DmSettings> = {};
  for (const [field, check] of Object.entries(CHECKS)) {
    // Object() turns a missing body into an empty object, which gives an empty change.
    const value: unknown = Reflect.get(Object(body), field);
    if (value === undefined) continue;
    if (!check(value)) refuseFields({ path: [field], code: 'invalid_value' });
    Object.assign(change, { [field]: value });
  }
  return change;
}
