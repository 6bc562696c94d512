export const hubMastermind = {
  creatorEmpty: 'Start a small group that people apply to',
  youreIn: 'You’re in',
  requested: 'Your application is sent',
  byApplication: (count: number) => `By application · ${count === 1 ? '1 member' : `${count} members`}`,
};
