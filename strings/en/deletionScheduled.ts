export const deletionScheduled = {
  inline: 'This account is set to be deleted. See how to stop it.',
};
