/** The hours at night in which alerts wait. */
export const quietHours = {
  title: 'Quiet hours',
  subtitle: 'Alerts',
  purpose:
    'Alerts wait till morning, unless that would be too late. Reminders of early classes and calls come before these hours.',
  off: 'Alerts ring at any time',
  window: (start: string, end: string) => `${start} to ${end}`,
  from: 'From',
  until: 'Until',
  change: 'Change',
  communities: 'In these communities',
  held: 'Waits till morning',
  forAll: (hours: string) => `For all members: ${hours}`,
  rings: 'Rings at any time',
};
