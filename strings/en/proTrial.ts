export const proTrial = {
  kick: 'Pro trial',
  lastDay: 'Last day of your trial',
  line: (date: string, fee: string) => `After ${date} the fee on memberships is ${fee} again.`,
  upgrade: 'Stay on Pro',
  upgradeMeta: (amount: string, fee: string) => `${amount} a month · ${fee} fee`,
  doNothing: 'Let it run out',
  doNothingMeta: (date: string) => `Free from ${date}. Nothing is charged.`,
  offerTitle: (days: number) => `Try Pro free for ${days} days`,
  offerBody: 'No card needed. When it ends you are simply on Free again.',
  start: 'Start the trial',
  starting: 'Starting…',
};
