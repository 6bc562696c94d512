import { GRIEVANCE_OFFICER } from '@/core/grievanceOfficer';
import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import { openMail } from '@/device/links/openMail';
import { showToast } from '@/kit/dialogs/showToast';

/** Opens the mail app, or copies the officer's address where there is none. */
export function useWriteToOfficer() {
  const { noMail } = useStrings().officer;
  return async () => {
    if (await openMail(`mailto:${GRIEVANCE_OFFICER}`)) return;
    if (await copyText(GRIEVANCE_OFFICER)) showToast(noMail);
  };
}
