import type { PublicItem } from '@/contract/join';
import type { Strings } from '@/strings/Strings';

/** What stands between a newcomer and a community that is not open to all. */
export function doorLine(
  { isFree, asksFirst }: Pick<PublicItem['community'], 'isFree' | 'asksFirst'>,
  { redirectNL }: Pick<Strings, 'redirectNL'>,
) {
  if (!isFree) return redirectNL.priceFirst;
  return asksFirst ? redirectNL.teamLetsIn : null;
}
