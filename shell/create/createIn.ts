import { platformTime } from '@/core/clock/platformTime';
import type { MyCommunity } from '@/core/communities/MyCommunity';

export type CreateCommunity = Pick<MyCommunity, 'id' | 'name' | 'handle' | 'theme' | 'avatarKey'>;

export const showCreateIn = (communities: readonly unknown[]) => communities.length > 0;

/** Where something new is made unless the person says otherwise. */
export function defaultCreateIn(
  communities: readonly { id: string }[],
  picked?: string | null,
  current?: string | null,
) {
  const known = [picked, current].find((wanted) => wanted && communities.some(({ id }) => id === wanted));
  return known ?? communities[0]?.id ?? current ?? null;
}

/** Communities of the same name are told apart by their handles. */
export function createInLabels(communities: readonly Pick<CreateCommunity, 'id' | 'name' | 'handle'>[]) {
  const isShared = (name: string) => communities.filter((other) => other.name === name).length > 1;
  return new Map(
    communities.map(({ id, name, handle }) => [id, handle && isShared(name) ? `${name} · @${handle}` : name]),
  );
}

const HOUR_MS = 3_600_000;
const LEAST_MS = 300_000;

const two = (part: number) => String(part).padStart(2, '0');

/** When something planned for a day begins by itself: at nine, or today with the next full hour. */
export function planAt(day: Date, now = new Date(platformTime())) {
  const tomorrow = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
  let at = new Date(day.getFullYear(), day.getMonth(), day.getDate(), 9);
  if (at < tomorrow) {
    at = new Date(now.getFullYear(), now.getMonth(), now.getDate(), now.getHours() + 1);
    if (at.getTime() - now.getTime() < LEAST_MS) at = new Date(at.getTime() + HOUR_MS);
  }
  const date = [at.getFullYear(), two(at.getMonth() + 1), two(at.getDate())].join('-');
  return `${date} ${two(at.getHours())}:${two(at.getMinutes())}`;
}
