/** Bringing members over from somewhere else. */
export const importer = {
  title: 'Bring members over',
  start: {
    title: 'Where are your members now?',
    purpose: 'You get a link to post there.',
    sources: { whatsapp: 'WhatsApp', telegram: 'Telegram', facebook: 'Facebook', other: 'Somewhere else' },
    into: 'Where should they arrive?',
    whole: 'The whole community',
    make: 'Make the link',
  },
  copied: 'Copied. Now post it there.',
  copyFailed: 'That could not be copied.',
  remindersOn: (days: string) => `Post it again on days ${days}`,
  reminder: (number: number) => `Reminder ${number}`,
  planned: 'Planned',
  sentOn: (date: string) => `We reminded you on ${date}`,
  dueOn: (date: string) => `We remind you on ${date}`,
  joinedSoFar: (count: number) => (count === 1 ? '1 has joined' : `${count} have joined`),
  paidHere: (count: number, of: number) => {
    const people = of ? `${count} of ${of}` : String(count);
    return (of || count) === 1
      ? `${people} paid member is here`
      : `${people} paid members ${count === 1 ? 'is' : 'are'} here`;
  },
  showLink: 'The link and the message',
  addPaid: 'Add paid members',
  addPaidLine: 'Send us your list as a file',
  pastMoves: 'Earlier moves',
  pastLine: (month: string, count: number) => `${month} · ${count} came over`,
  done: 'Done',
  end: {
    title: 'End this move?',
    body: 'The reminders stop. People can still join by the link.',
    yes: 'End the move',
  },
  ended: 'The move has ended',
  finish: 'See how it goes',
  invalidReasons: {
    no_phone: 'no phone number',
    bad_phone: 'not a phone number',
    bad_day: 'not a day like 31-Mar-2027',
    no_till: 'the days that people have paid for count only in a column “Paid till”',
    over: 'this day is over. To stay in the paid group they need a plan here',
    no_group: 'name the paid group in a column “Group”',
    no_paid_group: 'make the paid group first, then send this line again',
    has_plan: 'has a plan here, too. It takes no payment before this day',
    twice: 'listed more than once. If the days differ, the latest one counts',
  } as Record<string, string>,
};
