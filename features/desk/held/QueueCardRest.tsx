/*
 * Shows the two main decisions about a held post as buttons and puts the rarer ones into a menu.
 * Nothing is decided here: each choice calls back with the item, and the caller does the work. The
 * only state is whether the menu is open, and its entries are rebuilt on each render from the item
 * and from which callbacks were given.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { HeldItem } from '@/contract/moderation';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import { TopButton } from '@/kit/buttons/TopButton';
import type { SheetListItem } from '@/kit/sheet/SheetList';

/** "fine": the automatic check was wrong to hold it. */
export type HeldAction = 'remove' | 'approve' | 'fine';

export interface QueueCardRestProps {
  item: HeldItem;
  /**
   * Gets all three actions; the buttons send "remove" and "approve", the menu sends "fine".
   */
  onReview: (item: HeldItem, action: HeldAction) => void;
  /**
   * Left out for those who may not manage members, which removes the entry.
   */
  onMore?: (item: HeldItem) => void;
  /** How many others were held for the same thing. */
  likeCount?: number;
  /** The lane shows only such posts. */
  filtered?: boolean;
  onLike?: () => void;
  /** What the team calls the writer. */
  first: string;
}

/** What can be done with a held post. */
export function QueueCardRest(props: QueueCardRestProps) {
  const { item, onReview, onMore, likeCount = 0, filtered = false, onLike, first } = props;
  const {
    common,
    manageTab: { held },
    modq,
    polishL,
  } = useStrings();
  const [isOpen, setOpen] = useState(false);
  const { decidedBy, ai, membershipId } = item.decision;
  const items: SheetListItem[] = [];
  // Muting needs a membership to act on, so a decision without one has no such entry.
  if (onMore && membershipId)
    items.push({
      key: 'mute',
      icon: 'users',
      label: held.alsoMute(first),
      meta: polishL.repeatOffender,
      onPress: () => onMore(item),
    });
  // One entry serves both ways: it narrows the lane to similar posts, or shows all again while the
  // lane is narrowed.
  if (likeCount && onLike)
    items.push({
      key: 'like',
      icon: 'filter',
      label: filtered ? held.showAll : held.likeThis(likeCount),
      onPress: onLike,
    });
  // Only a hold by a working automatic check can be called wrong; one made by a rule, or because
  // the check was down, cannot.
  if (decidedBy === 'model' && !ai?.down)
    items.push({
      key: 'fine',
      icon: 'check',
      label: held.notAProblem,
      onPress: () => onReview(item, 'fine'),
    });
  // With no entries the menu and its button are left out, and the two buttons share the whole
  // width.
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <Button
          small
          variant="danger"
          title={modq.remove}
          accessibilityLabel={`${modq.remove}, ${first}`}
          onPress={() => onReview(item, 'remove')}
        />
      </View>
      <View style={styles.half}>
        <Button
          small
          title={modq.approve}
          accessibilityLabel={`${modq.approve}, ${first}`}
          onPress={() => onReview(item, 'approve')}
        />
      </View>
      {items.length > 0 ? (
        <>
          <TopButton inset size={48} kitIcon="more" label={common.more} onPress={() => setOpen(true)} />
          <MoreMenu open={isOpen} onClose={() => setOpen(false)} items={items} />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  half: { flex: 1, minWidth: 0 },
});
