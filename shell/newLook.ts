import { useStrings } from '@/core/locale/useStrings';

/** Texts of the creator's pages. */
export const useManageNL = () => useStrings().newLookManage;
