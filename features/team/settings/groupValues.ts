import { indiaDate } from '@/contract/agreed/indiaDates';
import type { Group, GroupChange, GroupJoinMode, GroupType } from '@/contract/group';
import { changedFields } from '@/core/writes/onTopOf';
import { perkLines } from '@/features/community/groups/form/perkLines';
import { defaultMembersCanPost } from '@/features/posts/postingRules';

/** A group as its form holds it. */
export const valuesOf = ({ access, settings, ...group }: Group) => ({
  name: group.name,
  description: group.description ?? '',
  /** Paid groups and masterminds stay what they are. */
  type: group.type === 'premium' || group.mastermind ? null : group.type,
  joinMode: group.joinMode,
  joinQuestion: group.joinQuestion ?? '',
  memberCap: String(group.memberCap ?? ''),
  /** Null for a group that is no mastermind. */
  seats: group.mastermind ? String(group.mastermind.seats) : null,
  endsOn: group.endsAt ? indiaDate(Date.parse(group.endsAt)) : '',
  ...access,
  commentsEnabled: settings.commentsEnabled,
  topicsEnabled: settings.topicsEnabled,
  hiddenIdentities: settings.hiddenIdentities,
  screenshotBlock: settings.screenshotBlock,
  copyForwardEnabled: settings.copyForwardEnabled,
  kidsGroup: settings.kidsGroup ?? false,
  slowModeSeconds: settings.slowModeSeconds,
  autoPinReactions: String(settings.autoPinReactions ?? ''),
  theme: settings.theme,
  perks: settings.inside?.join('\n') ?? '',
  applyBy: settings.applyBy ?? group.applyBy ?? '',
  place: settings.place ?? group.place ?? '',
  callFirst: settings.callFirst ?? false,
});

export type GroupValues = ReturnType<typeof valuesOf>;

export interface GroupFields {
  values: GroupValues;
  offers: GroupOffers;
  set: (change: Partial<GroupValues>) => void;
}

const NICHES_WITH_KIDS = ['parenting_kids', 'exam_prep', 'music_dance', 'arts_crafts', 'sports'];

/** The controls that only some groups have. */
export const offersOf = ({ type, joinMode, mastermind, archivedAt }: Group, niche?: string | null) => ({
  joinChoice: type !== 'premium' && joinMode !== 'synced' && !mastermind,
  endDate: !archivedAt,
  memberCap: !mastermind,
  kids: NICHES_WITH_KIDS.includes(niche ?? ''),
  liveAdvice: niche === 'trading_finance',
});

export type GroupOffers = ReturnType<typeof offersOf>;

export const joinModesOf = (type: GroupType | null) =>
  type === 'private' ? (['approval', 'invite'] as const) : (['open', 'link', 'approval', 'invite'] as const);

/** What goes with another type. A closed door never opens by itself. */
export const asType = (
  type: NonNullable<GroupValues['type']>,
  joinMode: GroupJoinMode,
): Partial<GroupValues> => ({
  type,
  membersCanPost: defaultMembersCanPost(type),
  joinMode: type === 'private' && (joinMode === 'open' || joinMode === 'link') ? 'approval' : joinMode,
});

/**
 * The form as it stands. A group that takes only whom one invites, and whose name may be theirs, leaves the profile. One
 * that people ask for, or join by themselves, comes back: they have to find it. What one says there holds.
 */
export function typedOver(saved: GroupValues, touched: Partial<GroupValues>): GroupValues {
  const { joinMode = saved.joinMode } = touched;
  const turns = joinMode !== 'link' && (joinMode === 'invite') !== (saved.joinMode === 'invite');
  return { ...saved, ...(turns && { listedOnProfile: joinMode !== 'invite' }), ...touched };
}

/** A limit is 2 or more, or none. */
export const isBadCap = (text: string) => text.trim() !== '' && Number(text) < 2;

const oneOrMore = (text: string) => (Number(text) >= 1 ? Math.floor(Number(text)) : null);

const endOfDay = (date: string) => (date ? new Date(`${date}T23:59:59+05:30`).toISOString() : null);

export function payloadOf(values: GroupValues, offers: GroupOffers, typeNow: GroupType): GroupChange {
  const approval = values.joinMode === 'approval';
  return {
    name: values.name.trim(),
    description: values.description.trim(),
    ...(values.type && { type: values.type }),
    ...(offers.endDate && { endsAt: endOfDay(values.endsOn.trim()) }),
    ...(offers.joinChoice && { joinMode: values.joinMode }),
    access: {
      membersCanPost: values.membersCanPost,
      listedOnProfile: values.listedOnProfile,
      manualInvitesAllowed: values.manualInvitesAllowed,
      ...(offers.liveAdvice && { liveAdvice: values.liveAdvice }),
    },
    ...(approval && { joinQuestion: values.joinQuestion.trim() }),
    ...(offers.memberCap && { memberCap: oneOrMore(values.memberCap) }),
    settings: {
      commentsEnabled: values.commentsEnabled,
      topicsEnabled: values.topicsEnabled,
      hiddenIdentities: values.hiddenIdentities,
      screenshotBlock: values.screenshotBlock,
      copyForwardEnabled: values.copyForwardEnabled,
      ...((offers.kids || values.kidsGroup) && { kidsGroup: values.kidsGroup }),
      slowModeSeconds: values.slowModeSeconds,
      autoPinReactions: oneOrMore(values.autoPinReactions),
      theme: values.theme,
      ...(values.seats !== null && { mastermind: { seats: Number(values.seats) } }),
      ...(typeNow === 'premium' && { inside: perkLines(values.perks) }),
      ...(approval && {
        applyBy: values.applyBy.trim() || null,
        place: values.place.trim() || null,
        callFirst: values.callFirst,
      }),
    },
  };
}

/** What was changed in the form, and the niche that decides what it offers. */
export interface GroupEdit {
  /** As the form stood when somebody began to change it. */
  opened: GroupValues;
  touched: Partial<GroupValues>;
  niche?: string | null;
}

/** The form's payload for the group as it stands now. */
export const editedPayload = (group: Group, { touched, niche }: Omit<GroupEdit, 'opened'>) =>
  payloadOf({ ...valuesOf(group), ...touched }, offersOf(group, niche), group.type);

/** What a save sends: a colleague's may still arrive before it. Another type resets `access`: then all of that goes along. */
export function changesOf(now: Group, edit: Omit<GroupEdit, 'opened'>): GroupChange {
  const stands = editedPayload(now, { ...edit, touched: {} });
  const { access, settings, ...top } = editedPayload(now, edit);
  const changes = changedFields({ opened: stands, typed: top });
  return {
    ...changes,
    access: changes.type ? access : changedFields({ opened: { ...stands.access }, typed: { ...access } }),
    settings: changedFields({ opened: { ...stands.settings }, typed: { ...settings } }),
  };
}

/** The group as it stands once the form's payload is saved. */
export const withPayload = (group: Group, { access, settings, ...top }: GroupChange): Group => ({
  ...group,
  ...top,
  description: top.description ?? null,
  access: { ...group.access, ...access },
  settings: { ...group.settings, ...settings },
  ...(settings?.mastermind && { mastermind: settings.mastermind }),
  ...(settings?.applyBy !== undefined && {
    applyBy: settings.applyBy || null,
    place: settings.place || null,
  }),
});
