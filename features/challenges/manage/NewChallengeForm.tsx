import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { challengesKey } from '@/core/queries/challenges';
import { groupsQuery } from '@/core/queries/groups';
import { useMutation } from '@/core/writes/useMutation';
import { randomId } from '@/device/random';
import { showPublished } from '@/features/share/published/showPublished';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { toHref } from '@/shell/toHref';

import { createChallenge } from '../challengeCalls';
import { challengeBody, challengeProblem, type ChallengeText, type DayText } from './challengeForm';
import { CoverRow, useCover } from './CoverRow';

const EMPTY: ChallengeText = {
  groupId: '',
  title: '',
  start: '',
  days: '21',
  checkin: 'note',
  certificate: true,
  anonymousLeaderboard: false,
  measure: '',
  target: '',
  rules: '',
  details: '',
  templates: [],
};
const CHECKINS = ['note', 'photo'] as const;

interface NewChallengeProps {
  communityId: string;
  /** A day to begin on, as the text of a date field. */
  at?: string;
}

/** Plans something that a group does every day for a while. */
export function NewChallengeForm({ communityId, at }: NewChallengeProps) {
  const router = useRouter();
  const client = useQueryClient();
  const { growth, forms, formsLayout } = useStrings();
  const words = growth.challenge.creator;
  const groups = (useQuery(groupsQuery(communityId)).data ?? []).filter(({ archivedAt }) => !archivedAt);
  // The same for every press: an answer that was lost makes no second challenge.
  const [id] = useState(randomId);
  const [typed, setText] = useState<ChallengeText>({ ...EMPTY, start: at ? `${at.slice(0, 10)} 00:00` : '' });
  const text = { ...typed, groupId: typed.groupId || (groups[0]?.id ?? '') };
  const cover = useCover(null);
  const guard = useLeaveGuard([typed, cover.key]);
  const set = (change: Partial<ChallengeText>) => setText((now) => ({ ...now, ...change }));
  const save = useMutation({
    mutationFn: (publish: boolean) =>
      createChallenge(communityId, { ...challengeBody(text, cover.key), id, publish }),
    onSuccess(challenge, publish) {
      guard.release();
      void client.invalidateQueries({ queryKey: challengesKey(communityId) });
      router.replace(toHref(`/community/${communityId}/growth/challenges/${challenge.id}`));
      if (publish) showPublished({ slug: 'challenge', id: challenge.id });
      else showDraftSaved(forms);
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  function submit(publish: boolean) {
    const problem = challengeProblem(text);
    if (problem) showToast(words.problems[problem], { icon: 'info' });
    else save.mutate(publish);
  }
  const button = (publish: boolean) => ({
    loading: save.isPending && save.variables === publish,
    disabled: save.isPending || cover.busy,
    onPress: () => submit(publish),
  });
  const editDay = (place: number, change: Partial<DayText>) =>
    set({ templates: text.templates.map((day, each) => (each === place ? { ...day, ...change } : day)) });
  return (
    <ManagePage
      communityId={communityId}
      title={words.newTitle}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button variant="secondary" title={words.saveDraft} {...button(false)} />
            <Button title={growth.challenge.publish} {...button(true)} />
          </ButtonRow>
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.name}>
            <RowInput
              aria-label={words.name}
              placeholder={words.namePh}
              value={text.title}
              onChangeText={(title) => set({ title })}
              maxLength={120}
            />
          </FormRow>
          <PickRow
            label={words.group}
            value={text.groupId}
            options={groups.map(({ id: key, name: label }) => ({ key, label }))}
            onPick={(groupId) => set({ groupId })}
          />
          <CoverRow cover={cover} />
        </FormCard>
        <FormCard>
          <FormRow label={words.start}>
            <DateTimeField bare label={words.start} value={text.start} onChange={(start) => set({ start })} />
          </FormRow>
          <FormRow label={words.days}>
            <RowInput
              aria-label={words.days}
              keyboardType="number-pad"
              value={text.days}
              onChangeText={(days) => set({ days })}
              maxLength={3}
            />
          </FormRow>
          <FormRow label={words.checkin}>
            <ToolChips
              variant="radio"
              options={CHECKINS.map((key) => ({ key, label: words.checkins[key] }))}
              isOn={(key) => key === text.checkin}
              onPick={(checkin) => set({ checkin })}
            />
          </FormRow>
        </FormCard>
        <FormCard>
          <FormPair>
            <FormRow optional label={words.measure}>
              <RowInput
                aria-label={words.measure}
                placeholder={words.measurePh}
                value={text.measure}
                onChangeText={(measure) => set({ measure })}
                maxLength={20}
              />
            </FormRow>
            <FormRow optional label={words.target}>
              <RowInput
                aria-label={words.target}
                keyboardType="decimal-pad"
                value={text.target}
                onChangeText={(target) => set({ target })}
                maxLength={8}
              />
            </FormRow>
          </FormPair>
          <SwitchFormRow
            label={words.certificate}
            on={text.certificate}
            onToggle={(certificate) => set({ certificate })}
          />
          <SwitchFormRow
            label={words.anonymous}
            on={text.anonymousLeaderboard}
            onToggle={(anonymousLeaderboard) => set({ anonymousLeaderboard })}
          />
        </FormCard>
        <MoreOptions title={formsLayout.moreOptions}>
          <FormRow optional label={growth.challenge.rules}>
            <RowInput
              multiline
              aria-label={growth.challenge.rules}
              value={text.rules}
              onChangeText={(rules) => set({ rules })}
              maxLength={2000}
            />
          </FormRow>
          <DetailsField
            communityId={communityId}
            kind="challenge"
            title={text.title}
            value={text.details}
            onChange={(details) => set({ details })}
          />
          {text.templates.map((day, place) => (
            <FormRow
              key={place}
              label={words.dayField}
              labelAction={
                <FieldAction
                  icon={null}
                  title={words.remove}
                  onPress={() => set({ templates: text.templates.toSpliced(place, 1) })}
                />
              }
            >
              <View style={styles.day}>
                <View style={styles.number}>
                  <RowInput
                    aria-label={words.dayField}
                    keyboardType="number-pad"
                    value={day.day}
                    onChangeText={(number) => editDay(place, { day: number.replaceAll(/\D/g, '') })}
                    maxLength={3}
                  />
                </View>
                <View style={styles.half}>
                  <RowInput
                    aria-label={words.dayTitle}
                    placeholder={words.dayTitle}
                    value={day.title}
                    onChangeText={(title) => editDay(place, { title })}
                    maxLength={80}
                  />
                </View>
              </View>
              <RowInput
                aria-label={words.prompt}
                placeholder={words.prompt}
                value={day.prompt}
                onChangeText={(prompt) => editDay(place, { prompt })}
                maxLength={200}
              />
            </FormRow>
          ))}
          <Button
            variant="quiet"
            kitIcon="plus"
            title={words.addDay}
            onPress={() =>
              set({
                templates: [
                  ...text.templates,
                  { day: String(Number(text.templates.at(-1)?.day ?? 0) + 1), title: '', prompt: '' },
                ],
              })
            }
          />
        </MoreOptions>
      </Stack>
    </ManagePage>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1, minWidth: 0 },
  day: { flexDirection: 'row', gap: 10, marginBottom: 8 },
  number: { width: 64 },
});
