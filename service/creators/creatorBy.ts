import { refuse } from '../frame/Refusal';
import { goesBy } from '../people/handles';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

/** Whose page has this address. */
export const creatorBy = (world: World, handle: string): Person =>
  world.people.find((person) => goesBy(person, handle.replace(/^@/, '').toLowerCase())) ??
  refuse(404, 'creator.not_found', 'This creator does not exist');
