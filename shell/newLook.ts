import { useStrings } from '@/core/locale/useStrings';

/** Texts of the account's pages, of the creator's and of those to learn from. */
export const useMeNL = () => useStrings().newLookMe;
export const useManageNL = () => useStrings().newLookManage;
export const useLearnNL = () => useStrings().newLookLearn;
