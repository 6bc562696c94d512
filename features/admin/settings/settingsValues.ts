import type { Community, CommunityChange } from '@/contract/community';
import type { HueKey } from '@/contract/hue';
import { parseRules, serializeRules } from '@/core/communities/rules';
import { DEFAULT_QUIET } from '@/core/queries/quietHours';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { nicheInfo } from '@/kit/theme/niches';

/** What the form holds: texts as they are typed. */
export interface SettingsValues extends Pick<
  Community,
  'name' | 'niche' | 'listedInSearch' | 'memberCountHidden' | 'avatarKey' | 'coverKey' | 'languages'
> {
  description: string;
  /** One on each line. */
  rules: string;
  welcomeMessage: string;
  theme: HueKey;
  quiet: boolean;
  /** On the 24-hour clock, as "22:00". */
  start: string;
  end: string;
}

export interface SettingsFields {
  values: SettingsValues;
  set: (change: Partial<SettingsValues>) => void;
}

export const valuesOf = ({ quietHours, ...community }: Community): SettingsValues => ({
  name: community.name,
  description: community.description ?? '',
  niche: community.niche,
  rules: community.rules ?? '',
  welcomeMessage: community.welcomeMessage ?? '',
  theme: community.theme ?? nicheInfo(community.niche).hue,
  listedInSearch: community.listedInSearch,
  memberCountHidden: community.memberCountHidden,
  avatarKey: community.avatarKey,
  coverKey: community.coverKey,
  languages: community.languages,
  quiet: Boolean(quietHours),
  start: quietHours?.start ?? DEFAULT_QUIET.start,
  end: quietHours?.end ?? DEFAULT_QUIET.end,
});

const written = ({ quiet, start, end, ...values }: SettingsValues) => ({
  ...values,
  name: values.name.trim(),
  description: values.description.trim(),
  rules: values.rules.trim(),
  welcomeMessage: values.welcomeMessage.trim() || null,
  quietHours: quiet ? { start, end, tz: 'Asia/Kolkata' } : null,
});

/** The rules as they stand now, with what was written and taken away here: a colleague's new rule stays. */
export function rulesOnTopOf(now: string | null, { shown, typed }: { shown: string; typed: string }) {
  const list = (text: string | null) => ({ rules: parseRules(text) });
  return serializeRules(onTopOf(list(now), { opened: list(shown), typed: list(typed) }).rules);
}

/** What a save sends: a colleague may have changed the rest meanwhile. */
export const changeOf = (opened: SettingsValues, typed: SettingsValues): CommunityChange =>
  changedFields({ opened: written(opened), typed: written(typed) });
