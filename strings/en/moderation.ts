export const moderation = {
  action: {
    hold: 'Held',
    remove: 'Removed',
    block: 'Blocked',
    mute: 'Muted',
    unmute: 'Unmuted',
    warn: 'Warned',
    ban: 'Banned',
    allow: 'Approved',
  },
  appeal: 'Ask for another look',
};
