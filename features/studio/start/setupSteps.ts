/** How many minutes each step of a new community takes, in the order in which they are done. */
export const SETUP_STEP_MINUTES = {
  community: 0,
  group: 3,
  rules: 5,
  payments: 3,
  share: 2,
  import: 5,
  verify: 5,
  plan: 2,
};

export type SetupStepKey = keyof typeof SETUP_STEP_MINUTES;

export interface SetupStep {
  key: SetupStepKey;
  done: boolean;
}

interface SetupPage {
  /** Below the community's address; from a slash on, in the app. */
  page: string;
}

/** Where each step is done. The community itself stands as soon as there is a list. */
export const SETUP_PAGES: Record<Exclude<SetupStepKey, 'community'>, SetupPage> = {
  group: { page: 'groups/new' },
  rules: { page: 'settings?section=rules' },
  payments: { page: 'earnings/account' },
  share: { page: 'links' },
  import: { page: 'import' },
  verify: { page: '/verification' },
  plan: { page: '/growth/plan' },
};

export const SETUP_STEPS = Object.keys(SETUP_STEP_MINUTES) as SetupStepKey[];

export function setupHref(key: Exclude<SetupStepKey, 'community'>, communityId: string) {
  const { page } = SETUP_PAGES[key];
  return `/(app)${page.startsWith('/') ? page : `/community/${communityId}/${page}`}`;
}

/** How many steps are left, and about how long they take together. */
export function setupLeft(steps: readonly SetupStep[]) {
  const open = steps.filter(({ done }) => !done);
  return { steps: open.length, minutes: open.reduce((sum, { key }) => sum + SETUP_STEP_MINUTES[key], 0) };
}
