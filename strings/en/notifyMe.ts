export const notifyMe = { remindMe: 'Remind me' };
