/*
 * Opens a menu for one block of the page, with steps up and down and, for the featured block, a
 * way to a picker of offers. Each choice sends only the part that changed and closes at once,
 * without waiting for the result. The picker replaces the menu inside the same component and joins
 * the courses, events and products of the first community into one list.
 */
import { useState } from 'react';

import type { FeaturedPick, MyProfile, PageBlockKey } from '@/contract/profile';
import { useStrings } from '@/core/locale/useStrings';
import { useOfferList } from '@/features/cards/offers/offerReads';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList, type SheetListItem } from '@/kit/sheet/SheetList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { blockWords } from './blockWords';
import { moved } from './reorder';
import type { Arrangement } from './useSavePage';

interface PageBlockSheetProps {
  p: MyProfile;
  open: PageBlockKey;
  onClose: () => void;
  onSave: (change: Arrangement) => void;
}

/** Moves a block of the page, and picks what is put forward. */
export function PageBlockSheet({ p, open, onClose, onSave }: PageBlockSheetProps) {
  const strings = useStrings();
  const words = strings.manageTab.linkPage;
  // With nothing featured yet, the menu is skipped and the picker comes first. This is read only
  // on mount, and closing the picker closes the whole sheet; it does not lead back to the menu.
  const [picking, setPicking] = useState(open === 'featured' && !p.featured);
  if (picking) return <FeaturedPicker p={p} onClose={onClose} onSave={onSave} />;
  const at = p.order.indexOf(open);
  // Gives a list of one item or none, so that a step which is not possible can simply be spread
  // into the menu as nothing. For a block at position 2, up asks for 1 and down for 3.
  const step = (key: string, label: string, icon: 'chevUp' | 'chevDown', to: number): SheetListItem[] => {
    const order = moved(p.order, at, to);
    if (!order) return [];
    const onPress = () => {
      // The whole new order is sent, not the step, so the receiver does not need to know where the
      // block was.
      onSave({ order });
      onClose();
    };
    return [{ key, label, icon, onPress }];
  };
  const pick: SheetListItem[] = [
    {
      key: 'pick',
      label: words.pickFeatured,
      meta: words.pickFeaturedSub,
      icon: 'star',
      onPress: () => setPicking(true),
    },
  ];
  return (
    <Sheet
      open
      label={strings.buy.close}
      title={blockWords(strings, open, p).title}
      subtitle={`${open === 'reviews' ? `${words.reviewsNote} ` : ''}${words.blockSheetSub}`}
      onClose={onClose}
    >
      <SheetList
        iconSize={18}
        items={[
          ...(open === 'featured' ? pick : []),
          ...step('up', words.moveUp, 'chevUp', at - 1),
          ...step('down', words.moveDown, 'chevDown', at + 1),
        ]}
      />
    </Sheet>
  );
}

/**
 * The order must match the order in which the three lists are joined below, since the position of
 * a list picks its slug: position 1 holds the events and gives 'event'.
 */
const SLUGS = ['course', 'event', 'product'] as const;

function FeaturedPicker({ p, onClose, onSave }: Omit<PageBlockSheetProps, 'open'>) {
  const { c } = useTheme();
  const { buy, manageTab } = useStrings();
  const words = manageTab.linkPage;
  // Offers come from the first community alone. Hooks must run on each render, so a person without
  // a community gets a false third argument in all three calls instead of the calls being left
  // out.
  const communityId = p.communities[0]?.id ?? '';
  const courses = useOfferList(communityId, 'course', communityId !== '');
  const events = useOfferList(communityId, 'event', communityId !== '');
  const products = useOfferList(communityId, 'product', communityId !== '');
  // Returns the press handler instead of acting at once. Picking an offer also turns the block on,
  // so that the choice is seen; taking the pick away sends null and leaves the block's visibility
  // alone.
  const put = (featured: FeaturedPick | null) => () => {
    onSave(featured ? { featured, show: { featured: true } } : { featured });
    onClose();
  };
  // A list that has not arrived counts as empty, so the others can be shown and picked from
  // already. Offers that are unpublished or not for all are left out.
  const offered = [courses.data, events.data, products.data].flatMap((list = [], at) =>
    list
      .filter(({ published, forAll }) => published && forAll)
      .map(({ id, title, line }): SheetListItem => {
        const slug = SLUGS[at]!;
        const icon = id === p.featured?.id ? 'check' : 'bag';
        // The slug in the key keeps a course and an event with the same id apart.
        return { key: `${slug}-${id}`, label: title, meta: line, icon, onPress: put({ slug, id }) };
      }),
  );
  // The entry that clears the pick is there only when something is featured, and comes after all
  // offers.
  const none: SheetListItem[] = p.featured
    ? [{ key: 'none', label: words.noFeatured, icon: 'x', onPress: put(null) }]
    : [];
  // The text that there is nothing to pick waits until none of the three lists is loading, so it
  // does not flash up before the offers arrive.
  const isReading = courses.isLoading || events.isLoading || products.isLoading;
  return (
    <Sheet
      open
      tall
      label={buy.close}
      title={words.pickFeatured}
      subtitle={words.pickFeaturedSub}
      onClose={onClose}
    >
      {offered.length || isReading ? null : (
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.pickNone}</Text>
      )}
      <SheetList iconSize={18} items={[...offered, ...none]} />
    </Sheet>
  );
}
