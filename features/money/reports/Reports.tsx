/*
 * Runs the report page for a community's owner: a press on a row starts an export, the row's
 * button shows progress, and a toast tells how it ended. The mutation drives everything else,
 * adding the report to the loading list when it starts and removing it when it settles, whether it
 * succeeded or failed. Courses that could not be read come back with a successful result and are
 * named in a note above the rows.
 */
import { useState } from 'react';

import { useMay } from '@/core/communities/useMay';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { Stack } from '@/kit/page/Stack';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { OwnerOnly } from '../earnings/EarningsScreen';
import { exportReport, type ReportKind } from './exportReport';
import {
  ManageMoney11Card as ReportRows,
  ManageMoney11Note as MemberFilesNote,
  ManageMoney11Section1 as ComingSoon,
} from './ManageMoney11';

/** A community's tables for its owner: each is written when it is asked for. */
export function Reports() {
  useKeepTabBar('studio');
  const { id } = useCommunityParams();
  const { query } = useMyCommunities();
  const words = useStrings().convModeration.manageMoney11;
  const [loading, setLoading] = useState<readonly ReportKind[]>([]);
  // Replaced by each export that succeeds, so the note belongs to the latest of those; a failed
  // export leaves it as it was.
  const [missing, setMissing] = useState<readonly string[]>([]);
  const { mutate } = useMutation({
    mutationFn: (report: ReportKind) => exportReport(id, report),
    // Updater functions matter here because exports can overlap. With sales and orders both
    // running the list is ['sales', 'orders'], and when sales settles just 'orders' remains.
    onMutate: (report) => setLoading((now) => [...now, report]),
    onSettled: (_result, _error, report) => setLoading((now) => now.filter((each) => each !== report)),
    onSuccess(result) {
      setMissing(result.missing);
      showToast(words.saved(result.rows), { tone: 'done' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const isCreator = useMay(id)('creator');
  // Waits for the communities to be read before it turns anyone away, and stands below the hooks
  // so that they run in the same order on every render.
  if (query.isSuccess && !isCreator) return <OwnerOnly communityId={id} />;
  return (
    <ManagePage title={words.titleReportsAndExport} communityId={id} purpose={words.purposeDownloadYourData}>
      <Stack>
        {missing.length > 0 ? (
          <Note tone="red" kitIcon="alert" text={words.missing(missing.join(', '))} />
        ) : null}
        <ReportRows onDownload={mutate} loading={loading} />
        <MemberFilesNote />
        <ComingSoon />
      </Stack>
    </ManagePage>
  );
}
