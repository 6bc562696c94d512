import { useQueryClient } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { showToast } from '@/kit/dialogs/showToast';

import { withdrawReport } from './reports';

/**
 * Thanks for a report, and offers to take it back. What puts a child at risk stays reported. Whoever hid the thing says
 * how it shows again.
 */
export function useTellReported(showAgain?: () => void) {
  const client = useQueryClient();
  const { common, community, postLines } = useStrings();
  const failed = (error: Error) => showToast(error, { icon: 'alert', tone: 'failed' });
  return (childSafety: boolean, reportId: string) => {
    const done = { text: common.done, style: 'cancel' as const };
    const undo = {
      text: community.report.undo,
      onPress: () => void withdrawReport(client, reportId).then(showAgain, failed),
    };
    if (childSafety) showAlert(postLines.reportedChildSafety, null, [done]);
    else showAlert(postLines.reported, null, [done, undo]);
  };
}
