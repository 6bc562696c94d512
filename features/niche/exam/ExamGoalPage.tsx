import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import type { Community } from '@/contract/community';
import { useDay } from '@/core/clock/useTimely';
import { istDayKey } from '@/core/format/dayKeys';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { TextField } from '@/kit/fields/TextField';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ListState } from '@/kit/states/ListState';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { ExamNames } from './ExamNames';
import { type ExamFields, examFieldsOf, useSaveExamGoal } from './useSaveExamGoal';

/** The exam that a community counts down to. */
export function ExamGoalPage({ communityId }: { communityId: string }) {
  const { examGoal: texts } = useStrings();
  const community = useQuery(communityQuery(communityId));
  if (community.data) return <ExamForm communityId={communityId} exam={community.data.exam} />;
  return (
    <ManagePage title={texts.title} communityId={communityId} purpose={texts.purpose}>
      <ListState query={community} empty={null} />
    </ManagePage>
  );
}

function ExamForm({ communityId, exam }: { communityId: string; exam: Community['exam'] }) {
  const { examGoal: texts, forms } = useStrings();
  const router = useRouter();
  const now = useDay();
  // Only the edits are kept, so that a fresher answer still shows in the fields that were left alone.
  const [edits, setEdits] = useState<Partial<ExamFields>>({});
  const edit = (change: Partial<ExamFields>) => setEdits((before) => ({ ...before, ...change }));
  const fields = { ...examFieldsOf(exam), ...edits };
  const guard = useLeaveGuard(edits);
  const save = useSaveExamGoal(communityId, edits);
  const send = (clear: boolean) =>
    save.mutate(clear, {
      onSuccess() {
        guard.release();
        showToast(clear ? texts.cleared : texts.saved, { icon: 'check' });
        goBack(router, toHref(`/community/${communityId}`));
      },
      onError: (error) => reportSaveFailure(error, forms, () => send(clear)),
    });
  const { date, name, focus, planStart } = fields;
  const whyNot = date < istDayKey(now) ? texts.needDate : planStart >= date && texts.startsTooLate;
  return (
    <ManagePage
      title={texts.title}
      communityId={communityId}
      purpose={texts.purpose}
      footer={
        <ActionBar>
          <Button
            title={texts.save}
            whyNot={whyNot}
            loading={save.isPending && !save.variables}
            onPress={() => send(false)}
          />
        </ActionBar>
      }
    >
      <View style={{ gap: 12 }}>
        <Card>
          <DateTimeField
            mode="date"
            label={texts.date}
            value={date}
            minimumDate={new Date(now)}
            onChange={(value) => edit({ date: value })}
          />
          <TextField
            label={texts.name}
            placeholder={texts.namePlaceholder}
            maxLength={60}
            value={name}
            onChangeText={(value) => edit({ name: value })}
          />
          <ExamNames
            communityId={communityId}
            year={Number((date || istDayKey(now)).slice(0, 4))}
            name={name}
            onPick={(value) => edit({ name: value })}
          />
        </Card>
        <Card>
          <TextField
            label={texts.focus}
            placeholder={texts.focusPlaceholder}
            maxLength={120}
            value={focus}
            onChangeText={(value) => edit({ focus: value })}
          />
          <DateTimeField
            mode="date"
            label={texts.planStart}
            hint={texts.planStartHint}
            value={planStart}
            onChange={(value) => edit({ planStart: value })}
          />
          {planStart ? (
            <Button variant="quiet" small title={texts.noPlanStart} onPress={() => edit({ planStart: '' })} />
          ) : null}
        </Card>
        {exam ? (
          <Button
            variant="quiet"
            title={texts.clear}
            loading={save.isPending && save.variables}
            onPress={() => send(true)}
          />
        ) : null}
      </View>
    </ManagePage>
  );
}
