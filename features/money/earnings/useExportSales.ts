import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { downloadReport } from '@/media/downloadReport';

interface SalesOf {
  id: string;
  /** For who has several communities. */
  name?: string;
}

/** A community's sales as a file for its creator's books. */
export function useExportSales() {
  const { earnings } = useStrings();
  return useMutation({
    mutationFn: ({ id }: SalesOf) => downloadReport(id, 'sales'),
    onSuccess: (rows, { name }) => showToast(dotted(earnings.saved(rows), name), { tone: 'done' }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
