import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import type { ContentReport } from '@/contract/moderation';
import { useStrings } from '@/core/locale/useStrings';
import { myReportsQuery } from '@/core/queries/reports';
import { withdrawReport } from '@/features/moderation/reports';
import { showToast } from '@/kit/dialogs/showToast';

const none: readonly ContentReport[] = [];

/** The posts that I reported: they stay hidden until I ask to see one or take its report back. */
export function useReports() {
  const client = useQueryClient();
  const { postLines, community } = useStrings();
  const { data = none } = useQuery({ ...myReportsQuery(), staleTime: 60_000 });
  const [shown, setShown] = useState<readonly string[]>([]);
  const hidden = data.map(({ targetId }) => targetId).filter((id) => !shown.includes(id));

  const undo = (reportId: string) =>
    withdrawReport(client, reportId).catch((error: Error) => showToast(error, { tone: 'failed' }));

  function onReported({ id: targetId }: GroupMessage, childSafety: boolean, reportId: string) {
    setShown((ids) => ids.filter((id) => id !== targetId));
    showToast(childSafety ? postLines.reportedChildSafety : postLines.reportedHidden, {
      tone: 'done',
      // A child at risk is looked into, whatever the next tap does.
      ...(!childSafety && { action: { label: community.report.undo, run: () => void undo(reportId) } }),
    });
  }

  return {
    reported: new Set(hidden),
    onShow: ({ id }: GroupMessage) => setShown((ids) => [...ids, id]),
    onReported,
  };
}
