/**
 * Fixed tab labels; some differ from their keys, as activity reads "Alerts".
 */
export const tabs = {
  hub: 'Hub',
  activity: 'Alerts',
  courses: 'Courses',
  market: 'Shop',
  me: 'Me',
  profile: 'Creator',
};
