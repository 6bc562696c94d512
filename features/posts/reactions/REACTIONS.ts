import { REACTION_KINDS, REACTION_RED } from '@/kit/marks/reactions';

/** What people can answer a post with. */
export const REACTIONS = REACTION_KINDS;
export const HEART_RED = REACTION_RED;
/** The heart of an action row once it is mine; the menu's is `HEART_RED`. */
export const LIKED_RED = '#FF3040';
