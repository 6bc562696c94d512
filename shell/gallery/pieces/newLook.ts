import { useStrings } from '@/core/locale/useStrings';

/** Texts of the account's pages, and of those to learn from. */
export const useMeNL = () => useStrings().newLookMe;
export const useLearnNL = () => useStrings().newLookLearn;
