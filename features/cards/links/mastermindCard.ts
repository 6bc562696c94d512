/*
 * Builds the card of a group with seats that people apply to join. The action handed in says how
 * the reader stands: with open, the card shows the description and no price; otherwise it shows
 * the last day to apply, the community and the price. A passed closing date changes wording only,
 * and does not disable the button.
 */
import type { Group } from '@/contract/group';
import { dotted } from '@/core/format/dotted';

import type { HubCardSpec } from '../frame/HubCardSpec';
import type { GroupData } from '../kinds/links/GroupCards';
import { applyClosed, dayLabel } from '../niche/horoscopeDates';
import type { LinkedCard } from './LinkedCard';

/** A group that people apply for, with its seats, its price and the last day to apply. */
export function mastermindCard(
  { mastermind, memberCount = 0, description, settings, applyBy }: Partial<Group>,
  { item, strings, onOpen }: LinkedCard,
  { action, members }: Pick<GroupData, 'action' | 'members'>,
): HubCardSpec {
  const { hubLinks, itemCards, offers } = strings;
  // The day in the settings wins over the group's own.
  const lastDay = settings?.applyBy ?? applyBy;
  const seats = mastermind?.seats ?? 0;
  // More members than seats leave 0, not a negative count.
  const left = Math.max(0, seats - memberCount);
  const isOpen = action === 'open';
  // Once closed, ask is worded as open.
  const isClosed = applyClosed(lastDay);
  const titles = {
    open: hubLinks.open,
    requested: hubLinks.requested,
    ask: hubLinks.askToJoin,
    join: hubLinks.join,
  };
  const until = lastDay && (isClosed ? itemCards.applyClosed : itemCards.applyBy(dayLabel(lastDay)));
  return {
    kind: 'mastermind',
    label: item.title,
    onOpen,
    data: {
      kicker: itemCards.kind.mastermind,
      title: item.title,
      line: isOpen ? description : dotted(until, item.community.name),
      members,
      seats: members
        ? {
            value: memberCount / seats,
            text: left ? offers.event.seatsLeft(left) : itemCards.full,
          }
        : null,
      price: isOpen ? null : item.priceLabel,
      action: {
        title: action === 'ask' && isClosed ? hubLinks.open : titles[action],
        icon: isOpen ? undefined : 'users',
        disabled: action === 'requested',
        onPress: onOpen,
      },
    },
  };
}
