import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { downloadReport } from '@/media/downloadReport';

/** A community's sales as a file for its creator's books. */
export function useExportSales(communityId: string) {
  const { earnings } = useStrings();
  return useMutation({
    mutationFn: () => downloadReport(communityId, 'sales'),
    onSuccess: (rows) => showToast(earnings.saved(rows), { tone: 'done' }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
