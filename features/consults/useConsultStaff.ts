import { useMay } from '@/core/communities/useMay';

/** I take this community's consults, and write its reports. */
export const useConsultStaff = (communityId: string) => useMay(communityId)('consult.manage');
