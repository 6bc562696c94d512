import { useInFormCard } from '../contexts';

/** The room around a row that stands in a plain card. A form card has room of its own, which the row then takes over. */
export function useRowRoom(side: number, above: number, below = above) {
  const inForm = useInFormCard();
  return inForm
    ? {
        paddingHorizontal: 16,
        marginHorizontal: -16,
        paddingTop: above,
        marginTop: -above,
        paddingBottom: below,
        marginBottom: -below,
      }
    : { paddingHorizontal: side, paddingTop: above, paddingBottom: below };
}
