const nothing = () => undefined;

/** A browser cannot keep people from taking pictures of it. */
export const blockScreenshots = (_reason: 'group' | 'pane' | 'note' | 'lock') => nothing;
