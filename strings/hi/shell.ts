/*
 * Gathers the Hindi texts of the app shell into one object, typed against the English shell
 * object. Each section is written in its own module under shell/ and is only imported and listed
 * here, so wording is changed there and not in this object.
 */
import type { shell as en } from '../en/shell';
import type { HindiOf } from '../HindiOf';
import { auth, onboard } from './shell/onboard';
import { chats, wideChats } from './shell/chats';
import { edge } from './shell/edge';
import { wide } from './shell/find';
import { join } from './shell/join';
import { lock } from './shell/lock';
import { creator, me, profile, saved, yours } from './shell/me';
import { five, home, tabs } from './shell/places';
import { alerts, reels } from './shell/reels';
import { tabPages } from './shell/tabPages';
import { appearance, help, language, settings, wideSettings } from './shell/settings';

/**
 * Every entry uses shorthand, so the imported constant's name is also the key. Renaming an export
 * in a section module changes the shape of this object unless it is aliased on import.
 */
export const shell: HindiOf<typeof en> = {
  alerts,
  appearance,
  auth,
  chats,
  creator,
  edge,
  five,
  help,
  home,
  join,
  language,
  lock,
  me,
  onboard,
  profile,
  reels,
  saved,
  settings,
  tabPages,
  tabs,
  wide,
  wideChats,
  wideSettings,
  yours,
};
