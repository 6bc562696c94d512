import { useStrings } from '@/core/locale/useStrings';

export interface HubActionState {
  title: string;
  /** The item can no longer be had. */
  closed: boolean;
}

/** What a card's button says, by how its item stands. */
export function useHubAction(
  { status }: { status?: string | null },
  title: string,
  ownedTitle: string,
): HubActionState {
  const { offers } = useStrings();
  if (status === 'sold_out') return { title: offers.soldOut, closed: true };
  if (status === 'ended') return { title: offers.ended, closed: true };
  return { title: status === 'owned' ? ownedTitle : title, closed: false };
}
