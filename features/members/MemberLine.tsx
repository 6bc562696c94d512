/*
 * Draws one person in the member list, along with the tick and the team pill used at the row's
 * end. Status, role and payment decide the line under the name and what stands at the right. While
 * picking, the row turns into a checkbox for screen readers, yet a press still goes to the same
 * handler, which decides what it means.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunityMember } from '@/contract/members';
import { shortDate, shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { nameOf } from '@/features/moderation/nameOf';
import { CardCell } from '@/kit/cards/CardCell';
import { checkboxFace } from '@/kit/choices/checkboxFace';
import { Icon } from '@/kit/icons/Icon';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

/** Whether a row is picked. */
export function Tick({ on }: { on: boolean }) {
  const { c, isDark } = useTheme();
  return (
    <View style={[styles.tick, checkboxFace(on, c, isDark)]}>
      {on ? <Icon name="check" size={14} color="inverse" stroke={2.6} /> : null}
    </View>
  );
}

/** What somebody of the team is. */
export function OwnerPill({ label }: { label: string }) {
  const { c } = useTheme();
  return (
    <View style={[styles.pill, { backgroundColor: c.primarySoft }]}>
      <Text numberOfLines={1} weight="semibold" style={[typeStyle('row'), { color: c.primaryStrong }]}>
        {label}
      </Text>
    </View>
  );
}

interface MemberLineProps {
  member: CommunityMember;
  selected?: boolean;
  /** The first and the last row close the list's card. */
  first: boolean;
  last: boolean;
  /**
   * Gets the member, so one handler can serve the whole list.
   */
  onPress: (member: CommunityMember) => void;
  /** Null while nobody is picked, and for those who cannot be. */
  picking: { on: boolean } | null;
}

/**
 * A status without an entry falls back to the "track" tone.
 */
const TONES: Record<string, TagTone> = { muted: 'gold', banned: 'danger', removed: 'track' };

/**
 * The memo compares props by identity: a new onPress function or a new picking object draws the
 * row again even when its content is equal.
 */
export const MemberLine = memo(function MemberLine(props: MemberLineProps) {
  const { member, selected, first, last, onPress, picking } = props;
  const { members: words, p17Members } = useStrings();
  const { status, role, paying, joinedAt, mutedUntil, avatarKey } = member;
  const name = nameOf(member);
  // Widened to plain string keys, so that a role or status without a text gives undefined and
  // reaches the fallbacks below.
  const roles: Record<string, string> = p17Members.roll.role;
  const states: Record<string, string> = words.states;
  const joined = words.joined(shortDate(joinedAt));
  // The end of a mute matters more than payment. A muted member without an end date falls through
  // to the usual line, "pays" and the joining date, or the date alone.
  const meta =
    status === 'muted' && mutedUntil
      ? words.mutedUntil(shortDateTime(mutedUntil))
      : paying
        ? `${words.pays} · ${joined}`
        : joined;
  // The first match wins: the tick while this person can be picked, then a tag for any status but
  // active, then the role. A muted team member therefore shows the mute and not the role, and an
  // active member whose role has no text shows nothing.
  const end = picking ? (
    <Tick on={picking.on} />
  ) : status !== 'active' ? (
    <Tag tone={TONES[status] ?? 'track'} label={states[status] ?? words.states.held} />
  ) : roles[role] ? (
    <OwnerPill label={roles[role]} />
  ) : null;
  return (
    <CardCell first={first} last={last}>
      {first ? null : <Hair />}
      <Row
        // The end of a mute has no room beside its tag.
        wrap={status === 'muted'}
        sel={selected}
        leading={<PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} />}
        title={name}
        meta={meta}
        right={end}
        onPress={() => onPress(member)}
        {...(picking && {
          accessibilityRole: 'checkbox' as const,
          accessibilityState: { checked: picking.on },
          accessibilityLabel: name,
        })}
      />
    </CardCell>
  );
});

const styles = StyleSheet.create({
  tick: {
    width: 24,
    height: 24,
    borderRadius: 7,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pill: { maxWidth: 200, paddingVertical: 2, paddingHorizontal: 7, borderRadius: 999 },
});
