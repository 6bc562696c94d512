import { signIns } from '@/service/world/people';

const WHO = {
  creator: 'creator',
  member: 'member',
  moderator: 'moderator',
  manager: 'content manager',
  creator2: 'second creator',
  newcomer: 'newcomer',
};

/** The people of the demo world who sign in with a password, by the names that pictures and journeys use. */
export type PersonName = keyof typeof WHO;

export function signInOf(name: PersonName) {
  const { phone, password } = signIns.find(({ who }) => who === WHO[name])!;
  return { phone, password: password! };
}
