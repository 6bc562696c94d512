/*
 * Gathers the order texts with wording for payouts, picks and reopened groups. Most functions pick
 * a sentence that still reads well when the date, count or name is missing.
 */
import { order, orders, returns } from './sellOrders';

export const sell = {
  orders,
  order,
  returns,
  payoutHoldMeta: (date: string | null | undefined) =>
    date
      ? `Paid out after the parcel is back and refunded, or when returns close on ${date}`
      : 'Paid out after the parcel is back and refunded, or when returns close',
  // Zero, null and undefined all give the last sentence, which leaves out amount; 1 gives “1
  // person gets” and 3 gives “All 3 people get”.
  cancelAllBody: (count: number | null | undefined, amount: string) =>
    count
      ? `${count === 1 ? '1 person gets' : `All ${count} people get`} a full refund of ${amount}, taken from your next payout. We tell them. You can’t undo this.`
      : 'Nobody has booked yet, so no money moves. You can’t undo this.',
};

export const picks = {
  purpose: (name: string | null | undefined) => `Things ${name || 'the creator'} uses and likes.`,
  // An empty name gives plain “Picks”, so no stray “’s” is left over.
  title: (name: string) => (name ? `${name}’s picks` : 'Picks'),
  all: 'All',
  fromLooks: 'From the looks',
  none: 'No picks yet',
  noneBody: (name: string) => `What ${name || 'the creator'} recommends will be here.`,
};

export const archivedGroup = {
  unarchiveBody: (members: number | null | undefined) =>
    members
      ? `${members === 1 ? 'The 1 member' : `The ${members} members`} it had will see it in their chats again, with its old messages.`
      : 'It shows in chats again, with its old messages.',
};
