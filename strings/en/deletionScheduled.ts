export const deletionScheduled = {
  inline: 'This account is set to be deleted. See how to stop it.',
  title: 'Your account is set to be deleted',
  body: 'Our support team has closed it. If you think that’s a mistake, ask for another look before the day it goes.',
  goesOn: 'Deleted for good on',
  contest: 'Ask for another look',
  contestedTitle: 'We’re looking into it',
  contested: 'You’ll hear from us. Until then nothing is deleted.',
};
