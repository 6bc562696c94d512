/*
 * Shows a coach one program as a list of its days and sends the changes that publish it, release
 * newly written days or make it a week longer. All of these go through one mutation, so they share
 * its pending state and its error handling, and are told apart by the fields of the body that was
 * sent. A refusal can open a sheet through `step`, and the release sheet answers by sending the
 * same mutation again with `release: true`. Settings, the preview and the editor of a day are only
 * linked from here.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ProgramChange, ProgramDetail } from '@/contract/programs';
import { ApiError } from '@/core/api/ApiError';
import { reasonOf } from '@/core/api/errorText';
import { useStrings } from '@/core/locale/useStrings';
import { invalidatePrograms, programKeys } from '@/core/queries/programReads';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { showPublished } from '@/features/share/published/showPublished';
import { useShareItem } from '@/features/share/useShareItem';
import { ManagePage } from '@/features/studio/ManagePage';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { useAskToVerify } from '@/features/selling/sellGate';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { toHref } from '@/shell/toHref';

import type { ProgramContext } from '../frame/useProgramContext';
import { titlesOf } from '../programDays';
import { changeProgram } from './programCalls';
import { ReleaseSheet } from './ReleaseSheet';

export interface ProgramBuilderProps {
  communityId: string;
  /**
   * Nothing of it is copied into state: the page shows another program state only when the parent
   * passes one in.
   */
  program: ProgramDetail;
  context: ProgramContext;
  /** It was made a moment ago. */
  isNew: boolean;
}

/**
 * The last step is cut to fit: 360 days become 365, not 367, and at 365 the button is gone.
 */
const MOST_DAYS = 365;

/** Where a coach builds a program, day by day, and puts it out. */
export function ProgramBuilder({ communityId, program, context, isNew }: ProgramBuilderProps) {
  const router = useRouter();
  const client = useQueryClient();
  const { programs, common } = useStrings();
  const askToVerify = useAskToVerify(communityId);
  const words = programs.builder;
  const share = useShareItem(communityId);
  // One value for both sheets, so they cannot be open at the same time.
  const [step, setStep] = useState<'release' | 'blocked' | null>(null);
  // A program that was taken off sale still counts as out, since only `publishedAt` is asked.
  const isOut = program.publishedAt !== null;
  // Out and on sale: what the share row and the check mark in the note depend on.
  const canBegin = isOut && !program.offSale;
  // Days with at least one item. With items on 3 of 28 days, the note gets 3 and 28.
  const built = program.dayList.filter(({ itemCount }) => itemCount > 0).length;
  const page = `/community/${communityId}/programs/${program.id}`;
  // Returns a handler, so it can be passed to `onPress` as it is. The path is appended unchanged,
  // which lets it be a subpage or a query such as `?preview=1`.
  const go = (path: string) => () => router.push(toHref(`${page}${path}`));
  const change = useMutation({
    mutationFn: (body: ProgramChange) => changeProgram({ communityId, programId: program.id }, body),
    onSuccess(saved, body) {
      // The answer goes into the cache first, so whatever reads this key need not wait for the
      // refetch started below.
      client.setQueryData(programKeys.detail(communityId, program.id), saved);
      void invalidatePrograms(client, communityId);
      // Adding a week ends here: it sends only `days`, and nothing was published that could be
      // announced.
      if (!body.publish && !body.release) return;
      setStep(null);
      showToast(words.published, { icon: 'check', tone: 'done' });
      // `isOut` still comes from a render before this save, so it is false for a first publish and
      // true when days are released later.
      if (!isOut) showPublished({ slug: 'program', id: program.id });
    },
    onError(error) {
      const code = error instanceof ApiError ? error.code : '';
      // These codes have a next step for the coach: a sheet that leads to the settings, the
      // request to verify, or the release sheet. As `step` holds one value, a block that comes
      // back from the release sheet replaces that sheet. Any other error, also one without a code,
      // ends in the alert.
      if (code === 'compliance.blocked') setStep('blocked');
      else if (code === 'creator.unverified') askToVerify({ saved: true });
      else if (code === 'program.days_empty') setStep('release');
      else showAlert(reasonOf(error) ?? programs.saveFailed, null, [{ text: programs.ok }]);
    },
  });
  // Written since the last time that days went out: members see a day without anything.
  const waits = isOut && program.dayList.some((day) => day.waits);
  // A pending mutation may also be an added week, so the sent body decides; otherwise the publish
  // button would show as loading for that, too.
  const publishing = change.isPending && Boolean(change.variables.publish || change.variables.release);
  return (
    <ManagePage
      communityId={communityId}
      title={program.title}
      subtitle={context.communityName}
      footer={
        isOut && !waits ? undefined : (
          <ActionBar>
            <Button
              title={isOut ? words.release : words.publish}
              loading={publishing}
              onPress={() => change.mutate(isOut ? { release: true } : { publish: true })}
            />
          </ActionBar>
        )
      }
    >
      <Stack>
        <Note
          kitIcon={canBegin ? 'check' : 'eye'}
          tone={canBegin ? 'mint' : 'meta'}
          title={
            !isOut
              ? words.draft
              : program.offSale
                ? words.offSale
                : program.productId
                  ? words.live
                  : words.liveFree
          }
          text={isNew && built === 0 ? words.new : words.fillLine(built, program.days)}
        />
        {program.sellPricePaise ? (
          <HeldPriceNote communityId={communityId} status={isOut ? 'open' : null} />
        ) : null}
        <Card kind="list" divided>
          <Row chevron title={words.settings} onPress={go('/settings')} />
          <Row chevron title={words.preview} onPress={go('?preview=1')} />
          {share && canBegin ? (
            <Row
              chevron
              title={programs.page.share}
              onPress={() => void share({ slug: 'program', id: program.id, title: program.title })}
            />
          ) : null}
        </Card>
        <SectionLabel text={words.fill} />
        <Card kind="list" divided>
          {program.dayList.map(({ day, title, items, itemCount, waits: isHidden }) => (
            <Row
              key={day}
              chevron
              title={programs.dayTitle(day, title)}
              meta={
                itemCount > 0
                  ? titlesOf(items)
                  : program.kind === 'meal'
                    ? words.empty
                    : programs.page.restDay
              }
              right={isOut && isHidden ? <Tag tone="gold" label={words.notOut} /> : null}
              onPress={go(`/edit/${day}`)}
            />
          ))}
        </Card>
        {program.days < MOST_DAYS ? (
          <Button
            variant="secondary"
            kitIcon="plus"
            title={words.addWeek}
            loading={change.isPending && change.variables.days !== undefined}
            onPress={() => change.mutate({ days: Math.min(program.days + 7, MOST_DAYS) })}
          />
        ) : null}
      </Stack>
      <ReleaseSheet
        program={program}
        open={step === 'release'}
        isBusy={publishing}
        onClose={() => setStep(null)}
        onRelease={() => change.mutate({ release: true })}
      />
      <Sheet
        open={step === 'blocked'}
        title={words.blocked}
        subtitle={words.blockedBody}
        onClose={() => setStep(null)}
        footer={<Button title={common.done} onPress={() => setStep(null)} />}
      >
        <Button variant="secondary" title={words.settings} onPress={go('/settings')} />
      </Sheet>
    </ManagePage>
  );
}
