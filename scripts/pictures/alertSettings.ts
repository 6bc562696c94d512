/*
 * Lists pictures of notification settings and of challenges at different stages, each a plain
 * route with a person and no action on the page. The `steps` challenge is shown both to a member
 * and to its creator, so its two entries differ only in `as`.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const riverside = `/community/${demoId('community riverside')}`;
/**
 * Adds the `riverside` prefix itself: `challenge('steps')` is the id made from `challenge
 * riverside steps`. A challenge of another community has to spell out its whole phrase, as the
 * `promptly` one below does.
 */
const challenge = (key: string) => demoId(`challenge riverside ${key}`);

export const pictures: Pictures = {
  'alert settings': { route: '/notification-preferences', as: 'creator' },
  'quiet hours': { route: '/quiet-hours', as: 'member' },
  'challenge, day five': { route: `${riverside}/growth/challenges/${challenge('steps')}`, as: 'member' },
  'challenge to sign up for': {
    route: `${riverside}/growth/challenges/${challenge('first-mile')}`,
    as: 'member',
  },
  'challenge that is over': { route: `${riverside}/growth/challenges/${challenge('early')}`, as: 'member' },
  'challenge as it is run': { route: `${riverside}/growth/challenges/${challenge('steps')}`, as: 'creator' },
  'challenges of a creator': { route: `${riverside}/growth/challenges`, as: 'creator' },
  'challenges, a new one': { route: `${riverside}/growth/challenges/new`, as: 'creator' },
  'challenge, a prompt a day': {
    route: `/community/${demoId('community promptly')}/growth/challenges/${demoId('challenge promptly prompts')}`,
    as: 'moderator',
  },
};
