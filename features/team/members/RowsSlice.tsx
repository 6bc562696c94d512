/*
 * Cuts a list of members into blocks and draws each block as a part of one continuous card.
 * slicesOf marks the first and the last block, so that RowsSlice rounds only the outer corners.
 * Each row then shows either the actions for a plain member or a tag with the role.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunityMember } from '@/contract/members';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { CardCell } from '@/kit/cards/CardCell';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface MemberActions {
  /** Left out for those who may not write from the inbox. */
  onMessage?: (member: CommunityMember) => void;
  /**
   * Reports the wish to remove and removes nothing itself; GroupMembers answers it by opening its
   * dialog.
   */
  onRemove: (member: CommunityMember) => void;
}

interface Slice {
  rows: CommunityMember[];
  first: boolean;
  last: boolean;
}

/**
 * Rows in one block, and so in one item of the list.
 */
const SLICE = 40;

/**
 * For 95 members, ceil(95 / 40) = 3 slices hold 40, 40 and 15 rows, and the third is the last
 * because 120 >= 95. Exactly 80 members give two full slices with no empty one behind them, and no
 * members give no slices.
 */
export const slicesOf = (members: CommunityMember[]): Slice[] =>
  Array.from({ length: Math.ceil(members.length / SLICE) }, (_, at) => ({
    rows: members.slice(at * SLICE, (at + 1) * SLICE),
    first: at === 0,
    last: (at + 1) * SLICE >= members.length,
  }));

/**
 * A slice is known by its first member, so keys are unique only if nobody is in the list twice;
 * GroupMembers removes duplicates before slicing. The fallback is for a slice without rows, which
 * slicesOf does not produce.
 */
export const sliceKey = ({ rows }: Slice) => rows[0]?.membershipId ?? 'empty';

/** A run of members as one block of the list's card. */
export function RowsSlice({ rows, first, last, ...actions }: Slice & MemberActions) {
  const boxShadow = useTheme().c.shadow.soft;
  return (
    <View style={[{ boxShadow }, first && styles.first, last && styles.last]}>
      <CardCell first={first} last={last}>
        {rows.map((member) => (
          <MemberRow key={member.membershipId} member={member} {...actions} />
        ))}
      </CardCell>
    </View>
  );
}

/** The team is in every group: its rows say so, and have nothing to press. */
const MemberRow = memo(function MemberRow({
  member,
  onMessage,
  onRemove,
}: { member: CommunityMember } & MemberActions) {
  const { c } = useTheme();
  const { groupMembers: words, community } = useStrings();
  const { displayName, alias, avatarKey, grantedVia, joinedAt, role } = member;
  // With `||` an empty display name falls back to the alias too, not just a missing one.
  const name = displayName || alias;
  // Widened to plain string keys, so that a way without a text of its own can be looked up and
  // yields undefined.
  const ways: Record<string, string> = words.via;
  // Joining an open group is not worth a word, so 'open' gives false, which the filter in `meta`
  // drops. A way that has no text is shown as the raw value.
  const via = grantedVia && grantedVia !== 'open' && (ways[grantedVia] ?? grantedVia);
  // Used only when the role is 'member'; any other role gets the tag in this place.
  const buttons = (
    <View style={styles.buttons}>
      {onMessage ? (
        <Press
          role="button"
          aria-label={`${community.groupPage.message}: ${name}`}
          hitSlop={5}
          style={[styles.round, { backgroundColor: c.primarySoft }]}
          onPress={() => onMessage(member)}
        >
          <KitIcon name="chat" size={16} color={c.primaryStrong} />
        </Press>
      ) : null}
      <Press
        role="button"
        aria-label={`${words.remove}: ${name}`}
        hitSlop={8}
        onPress={() => onRemove(member)}
      >
        <KitIcon name="more" size="s" color={c.ink3} />
      </Press>
    </View>
  );
  return (
    <Row
      leading={<PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} />}
      title={name}
      meta={[via, words.joined(shortDate(joinedAt))].filter(Boolean).join(' · ')}
      right={
        role === 'member' ? (
          buttons
        ) : (
          <Tag tone="soft" style={styles.tag} label={role === 'owner' ? words.owner : words.admin} />
        )
      }
    />
  );
});

const styles = StyleSheet.create({
  first: { borderTopLeftRadius: radius.lg, borderTopRightRadius: radius.lg },
  last: { borderBottomLeftRadius: radius.lg, borderBottomRightRadius: radius.lg },
  tag: { alignSelf: 'center' },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  round: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
});
