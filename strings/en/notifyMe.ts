/**
 * Wording for telling guests about a change and for setting reminders.
 */
export const notifyMe = {
  tellHolders: 'Tell the guests',
  tellHoldersSwitch: 'Send them a notification',
  remindMe: 'Remind me',
};
