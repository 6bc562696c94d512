export const final1121WhatsOn = {
  whatsOnTitle: 'What’s on',
  communities: 'Communities',
  open: 'Open',
  join: 'Join',
  search: 'Search',
  closeSearch: 'Close the search',
  livePurpose: 'Happening right now',
  todayPurpose: 'There’s still time for these',
};
