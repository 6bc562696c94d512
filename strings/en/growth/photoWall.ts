export const photoWall = {
  title: 'Member photos',
  waiting: 'Waiting',
  approved: 'Approved',
  picks: 'Picks',
  pick: 'Pick',
  noneWaiting: 'No photo waits',
  none: 'No photos yet',
  noneBody: 'Photos that members post in this group show here.',
  noneBodyMember: 'Be the first to show one.',
  noGroup: 'No group to post in yet',
  noGroupBody: 'Join a group, and its photos show here.',
  add: 'Post a photo',
};
