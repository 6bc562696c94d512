/*
 * Wording for a member's paid chat: its rate, the choice of length, too few credits, and topping
 * up while talking. The report wording is spread in, so both are read from one object. Rates and
 * prices arrive as formatted text, while credits, minutes and seconds are plain numbers.
 */
import { reports } from './reports';
import { endChat } from './endChat';

/**
 * The keys of reports come first, so a key of the same name below wins over them.
 */
export const consult = {
  ...reports,
  guidance: 'Readings are guidance. They do not replace a doctor, a lawyer or a financial adviser.',
  chatLine: (rate: string) => `Chat · ${rate} a minute`,
  paidWith: 'Paid with credits',
  minFree: (time: string) => `first ${time} free`,
  minMinimum: (minutes: number) => `${minutes} min at least`,
  // One minute reads "for the first minute", five read "for 5 minutes".
  lowLine: (minutes: number, price: string) =>
    `A chat costs ${price} at least, for ${minutes === 1 ? 'the first minute' : `${minutes} minutes`}. You have too few credits.`,
  leaveRequest: 'Leave a request',
  requestLeft: 'Your request is in. Write here what it is about.',
  addCredits: 'Add credits',
  backToChat: 'Back to your chat',
  startChat: 'Start chat',
  lengthMinutes: (minutes: number) => `${minutes} minutes`,
  /** `least`: nothing shorter costs less. */
  lengthMeta: (price: string, least: boolean) =>
    price === '₹0' ? 'Free' : least ? `${price}, the least a chat costs` : price,
  lowBalance: (need: number, balance: number) => `This takes ${need} credits, and you have ${balance}.`,
  // An empty community name leaves just "Paid chat".
  paidChatIn: (community: string) => (community ? `Paid chat in ${community}` : 'Paid chat'),
  topUpTitle: 'Add credits and keep talking',
  // Below two minutes the time is told in seconds, so 119 stays "119 seconds". From 120 on,
  // minutes are rounded down, 150 giving "2 minutes". The result is thus at least 2, and the
  // minutes branch needs no singular.
  topUpBody: (seconds: number, name: string) =>
    seconds < 120
      ? `Your credits last ${seconds} ${seconds === 1 ? 'second' : 'seconds'} more with ${name}.`
      : `Your credits last ${Math.floor(seconds / 60)} minutes more with ${name}.`,
  moreMinutes: (minutes: number) => (minutes === 1 ? '1 more minute' : `${minutes} more minutes`),
  addAmount: (amount: string) => `Add ${amount}`,
  endChat,
};
