/*
 * Leads a creator through moving members in: start a move, share its link, send the list of paid
 * members, watch the progress and end it. What is drawn depends first on the query, then on
 * whether a move is open, and only then on `step`. The writes live in useMoveWrites and put their
 * results into the same cached list that the page reads, so the page changes without waiting for a
 * refetch. Progress is the resting step, and the link and paid steps lead back to it.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import type { MemberImport } from '@/contract/administration';
import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { importsQuery } from '@/core/queries/administration';
import { useMutation } from '@/core/writes/useMutation';
import { onStepBack } from '@/device/window/onStepBack';
import { createOnce } from '@/features/selling/createOnce';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { Stack } from '@/kit/page/Stack';
import { ListState } from '@/kit/states/ListState';

import { closeImport, createImport, type CsvUploadResult, uploadImportCsv } from './importCalls';
import { ManageMem12ActionBar as ToPaidMembers } from './ManageMem12';
import { ManageMem14ActionBar as EndTheMove } from './ManageMem14';
import { MoveCsv } from './MoveCsv';
import { MoveLink } from './MoveLink';
import { MoveProgress, PastMoves } from './MoveProgress';
import { StartMove } from './StartMove';

const failed = (error: Error) => showToast(error, { tone: 'failed' });

/**
 * The three writes share one way to fail and one way to settle. `onStarted` is called after a move
 * is made and lets the page choose the next step.
 */
function useMoveWrites(communityId: string, onStarted: () => void) {
  const client = useQueryClient();
  const words = useStrings().importer;
  const query = importsQuery(communityId);
  // Made once in the state's initializer, so whatever createOnce remembers outlasts a render. The
  // list it reads is fetched with staleTime 0, as a cached one could lack a move that was just
  // made.
  const [once] = useState(() =>
    createOnce<MemberImport>(() => client.fetchQuery({ ...query, staleTime: 0 })),
  );
  const shared = {
    onError: failed,
    // Runs after success and failure alike, so the cached list is brought back in line with the
    // server. `void` means the write does not wait for that refetch.
    onSettled: () => void client.invalidateQueries({ queryKey: query.queryKey }),
  };
  // Kept here and not in the paid step, so the counts are still there when somebody leaves that
  // step and returns.
  const [result, setResult] = useState<CsvUploadResult | null>(null);
  const start = useMutation({
    ...shared,
    mutationFn: (wanted: { source: string; groupId?: string }) =>
      once({
        create: () => createImport(communityId, wanted),
        // A stored move has null where no group was chosen, while `wanted` leaves the field out.
        // Without `?? null` the comparison would be undefined against null, and a move without a
        // group would never be recognised.
        isIt: ({ source, groupId }) => source === wanted.source && groupId === (wanted.groupId ?? null),
        // Only one can run, and it may be a colleague's: the page shows it, and whoever wants another one ends it there.
        sent: wanted,
      }),
    onSuccess(made) {
      // The move may already be in the list if it was found rather than made. Taking it out by id
      // before putting it first keeps it from showing twice, and the default covers an empty
      // cache.
      client.setQueryData(query.queryKey, (all = []) => [made, ...all.filter(({ id }) => id !== made.id)]);
      // Counts from an earlier move's file must not appear under the new one.
      setResult(null);
      onStarted();
    },
  });
  const upload = useMutation({
    ...shared,
    mutationFn: (importId: string) => uploadImportCsv(communityId, importId),
    // The upload can end without a result, and then the previous one stays on show.
    onSuccess: (sent) => sent && setResult(sent),
  });
  const end = useMutation({
    ...shared,
    mutationFn: (importId: string) => closeImport(communityId, importId),
    onSuccess(closed) {
      showToast(words.ended, { icon: 'check' });
      // The closed move replaces its open copy in place. The page then finds no open move and
      // shows StartMove, with this one among the past moves.
      client.setQueryData(query.queryKey, (all = []) =>
        all.map((move) => (move.id === closed.id ? closed : move)),
      );
    },
  });
  return { start, upload, end, result };
}

/** Brings members over from another place: the link, the list of who paid, and how it goes. */
export function ImportMembers({ communityId }: { communityId: string }) {
  const { common, importer: words } = useStrings();
  const communityName = useMine(communityId)?.name ?? '';
  const may = useMay(communityId);
  const query = useQuery({ ...importsQuery(communityId), refetchOnMount: 'always' });
  // Opens on progress, so a move that is already running is met there. 'link' is reached straight
  // after a start or by button.
  const [step, setStep] = useState<'link' | 'paid' | 'progress'>('progress');
  const { start, upload, end, result } = useMoveWrites(communityId, () => setStep('link'));
  const isInside = step !== 'progress';
  const { refetch } = query;
  // Meanwhile others may have joined.
  const toProgress = useCallback(() => {
    // The step changes at once and the refetch follows behind, so the way back never waits for the
    // network.
    setStep('progress');
    void refetch();
  }, [refetch]);
  // Only within the link and paid steps does a step back mean progress. On progress itself nothing
  // is registered.
  useFocusEffect(useCallback(() => (isInside ? onStepBack(toProgress) : undefined), [isInside, toProgress]));

  const page = { title: words.title, communityId };
  if (!query.data)
    return (
      <ManagePage {...page}>
        <ListState query={query} />
      </ManagePage>
    );
  // An open move is one without `closedAt`. The first such is taken, and those with it go to
  // PastMoves.
  const move = query.data.find(({ closedAt }) => !closedAt);
  const past = <PastMoves moves={query.data.filter(({ closedAt }) => closedAt)} />;
  // Comes before the steps, so when the move ends elsewhere during the link or paid step, the page
  // falls back to StartMove after the next fetch.
  if (!move)
    return (
      <ManagePage {...page}>
        <Stack>
          <StartMove communityId={communityId} starting={start.isPending} onStart={start.mutate} />
          {past}
        </Stack>
      </ManagePage>
    );
  if (step === 'link')
    return (
      <ManagePage
        {...page}
        onBack={toProgress}
        footer={<ToPaidMembers onNextPaidMembers={() => setStep('paid')} />}
      >
        <MoveLink {...{ move, communityName }} />
      </ManagePage>
    );
  // Both the button and the page's way back go through `toProgress`, so the numbers are asked for
  // again either way.
  if (step === 'paid')
    return (
      <ManagePage
        {...page}
        onBack={toProgress}
        footer={
          <ActionBar>
            <Button title={words.finish} onPress={toProgress} />
          </ActionBar>
        }
      >
        <MoveCsv
          needsApproval={move.needsApproval}
          isCreator={may('creator')}
          result={result}
          uploading={upload.isPending}
          onPick={() => upload.mutate(move.id)}
        />
      </ManagePage>
    );
  // Ending is asked about first: `end.mutate` runs only from the dialog's confirm.
  const askEnd = () =>
    confirmAction({
      title: words.end.title,
      message: words.end.body,
      confirmLabel: words.end.yes,
      cancelLabel: common.cancel,
      onConfirm: () => end.mutate(move.id),
    });
  return (
    <ManagePage
      {...page}
      footer={
        <EndTheMove
          onDoneMovingStopReminders={askEnd}
          buttons={{ onDoneMovingStopReminders: { loading: end.isPending } }}
        />
      }
    >
      <Stack>
        <MoveProgress
          {...{ move, communityName }}
          onLink={() => setStep('link')}
          onPaid={() => setStep('paid')}
        />
        {past}
      </Stack>
    </ManagePage>
  );
}
