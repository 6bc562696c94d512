import { nextId } from '../frame/ids';
import type { StoredGroup } from './StoredGroup';

type Needed = Pick<StoredGroup, 'name' | 'description' | 'type' | 'position' | 'createdAt'>;

export const USUAL_SETTINGS: StoredGroup['settings'] = {
  commentsEnabled: true,
  topicsEnabled: true,
  hiddenIdentities: true,
  screenshotBlock: false,
  copyForwardEnabled: true,
  slowModeSeconds: 0,
  autoPinReactions: null,
  theme: null,
  mastermind: null,
};

/** An open group without members. */
export const blankGroup = (needed: Needed): StoredGroup => ({
  ...needed,
  id: nextId(),
  joinMode: 'open',
  joinQuestion: null,
  access: {
    membersCanPost: needed.type !== 'broadcast',
    listedOnProfile: true,
    manualInvitesAllowed: true,
    liveAdvice: false,
  },
  settings: { ...USUAL_SETTINGS },
  syncedPlanIds: [],
  productId: null,
  archivedAt: null,
  members: [],
  messages: [],
});
