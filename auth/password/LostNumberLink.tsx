import { GRIEVANCE_OFFICER } from '@/core/grievanceOfficer';
import { useStrings } from '@/core/locale/useStrings';
import { useWriteToOfficer } from '@/shell/useWriteToOfficer';

import { AuthQuietLink } from '../page/AuthQuietLink';

/** For whoever can't get the code: their number is gone, and so is their password. */
export function LostNumberLink() {
  const { lostNumber } = useStrings().officer;
  const write = useWriteToOfficer();
  return <AuthQuietLink align="center" title={lostNumber(GRIEVANCE_OFFICER)} onPress={() => void write()} />;
}
