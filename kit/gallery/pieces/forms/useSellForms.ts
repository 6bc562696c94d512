import { useStrings } from '@/core/locale/useStrings';

/** The texts that the selling forms share. */
export const useSellForms = () => useStrings().convMarketSell;
