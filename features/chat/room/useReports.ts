import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import type { ContentReport } from '@/contract/moderation';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { myReportsKey, myReportsQuery } from '@/core/queries/reports';
import { showToast } from '@/kit/showToast';

const none: readonly ContentReport[] = [];

/** The posts that I reported: they stay hidden until I ask to see one or take its report back. */
export function useReports() {
  const client = useQueryClient();
  const { feed, community } = useStrings();
  const { data = none } = useQuery({ ...myReportsQuery(), staleTime: 60_000 });
  const [shown, setShown] = useState<readonly string[]>([]);
  const hidden = data.map(({ targetId }) => targetId).filter((id) => !shown.includes(id));

  const edit = (change: (reports: ContentReport[]) => ContentReport[]) =>
    client.setQueryData<ContentReport[]>(myReportsKey, (reports = []) => change(reports));

  async function undo(reportId: string) {
    try {
      const path = { reportId };
      await answerOf(api.POST('/v1/me/reports/{reportId}/withdraw', { params: { path } }));
      edit((reports) => reports.filter(({ id }) => id !== reportId));
    } catch (error) {
      showToast((error as Error).message, { tone: 'failed' });
    }
  }

  function onReported({ id: targetId }: GroupMessage, childSafety: boolean, reportId: string) {
    const report = { id: reportId, targetKind: 'message', targetId, createdAt: new Date().toISOString() };
    edit((reports) => [...reports, { ...report, category: childSafety ? 'child_safety' : 'other' }]);
    setShown((ids) => ids.filter((id) => id !== targetId));
    showToast(childSafety ? feed.reportedChildSafety : feed.reported, {
      tone: 'done',
      action: { label: community.report.undo, run: () => void undo(reportId) },
    });
  }

  return {
    reported: new Set(hidden),
    onShow: ({ id }: GroupMessage) => setShown((ids) => [...ids, id]),
    onReported,
  };
}
