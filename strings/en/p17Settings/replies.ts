export const replies = {
  first: 'First message from anyone',
  firstHelp: 'Sent once, when a member writes to you for the first time.',
  after: (start: string, _end: string) => `After ${start}`,
  afterNoHours: 'A message in your quiet hours',
  afterHelp: 'Sent when a member writes inside your quiet hours.',
  setQuiet: 'Set your quiet hours in Settings first',
  settings: 'Settings',
  add: 'Add',
  when: 'When',
  order:
    'A message gets one auto reply at most. If it has one of your words, that reply is sent; then the first-message reply; then the quiet-hours one.',
};
