/** The settings row to which each page belongs; the first that fits the whole path wins. */
const ROWS: readonly (readonly [string, string])[] = [
  ['/language', 'language'],
  ['/appearance', 'appearance'],
  ['/notification-preferences', 'notifications'],
  ['/quiet-hours', 'quiet'],
  ['/privacy', 'privacy'],
  ['/hidden-people', 'privacy'],
  ['/my-data', 'privacy'],
  ['/age-city', 'privacy'],
  ['/devices', 'devices'],
  ['/storage', 'storage'],
  ['/app-lock', 'lock'],
  ['/ai-in-zelmora', 'ai'],
  ['/help', 'help'],
  ['/delete-account', 'delete'],
  ['/delete-blockers', 'delete'],
  ['/settings', ''],
];

/** Empty for the settings themselves, nothing for any other page. */
export const settingsRowOf = (path: string) => ROWS.find(([own]) => own === path)?.[1];
