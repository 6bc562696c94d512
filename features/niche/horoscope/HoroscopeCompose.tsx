import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { Sign } from '@/contract/nichePosts';
import { platformTime } from '@/core/clock/platformTime';
import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { useMutation } from '@/core/writes/useMutation';
import { useWritersOn } from '@/features/posts/ai/useMyAi';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Segmented } from '@/kit/choices/Segmented';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { gap } from '@/kit/theme/sizes';

import { whenOf } from '@/features/cards/niche/horoscopeDates';
import { PostGroupField } from '../posts/PostGroupField';
import { usePostAndShow } from '../posts/usePostAndShow';
import { usePostGroup } from '../posts/usePostGroup';
import { SIGNS } from '@/features/cards/niche/signs';
import {
  dayOf,
  DAYS,
  detailsDraftOf,
  horoscopePayload,
  SIGN_TEXT_MAX,
  spanOf,
  writtenSigns,
} from './horoscopeForm';
import { lastReadings, withReadings } from './lastReadings';
import { SignDetails } from './SignDetails';
import { useHoroscopeDraft } from './useHoroscopeDraft';

const MINI = { variant: 'mini', full: false } as const;

/** Twelve signs for a day, a week or a month, as one post. */
export function HoroscopeCompose({ communityId, groupId }: { communityId: string; groupId?: string }) {
  const router = useRouter();
  const { horoscopeForm: words, lightKinds, aiWriters, common } = useStrings();
  const { signs } = lightKinds.horoscope;
  const writersOn = useWritersOn();
  const choice = usePostGroup(communityId, groupId);
  const { form, setForm, restored, clear } = useHoroscopeDraft(communityId, choice, groupId);
  const [open, setOpen] = useState<Sign | null>(null);
  const sending = usePostAndShow(communityId, choice);
  const written = writtenSigns(form.text).length;
  const day = useTimely((now) => dayOf(form, now));
  const { date, period } = spanOf(day);

  const copy = useMutation({
    mutationFn: (group: string) => lastReadings(communityId, group, day),
    onSuccess: (readings) => {
      if (readings.length) setForm((now) => withReadings(now, readings));
      showToast(readings.length ? words.copied(readings.length) : words.nothingYesterday);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const startOver = () =>
    confirmAction({
      title: words.startOverAsk,
      message: words.startOverBody,
      confirmLabel: words.startOver,
      cancelLabel: common.cancel,
      onConfirm: clear,
    });
  const fromNotes = () =>
    router.push({
      pathname: '/(app)/community/[id]/growth/compose/horoscope-notes',
      params: { id: communityId, groupId: choice.group?.id },
    });
  return (
    <ManagePage
      title={words.title}
      purpose={words.purpose}
      communityId={communityId}
      footer={
        <ActionBar sum={words.written(written)}>
          <Button
            title={words.post}
            loading={sending.busy}
            whyNot={written ? sending.whyNot : words.writeOne}
            onPress={() => sending.post({ post: horoscopePayload(form) }, words.posted, clear)}
          />
        </ActionBar>
      }
    >
      <View style={styles.blocks}>
        {restored ? (
          <Note
            kitIcon="pen"
            text={words.restored}
            action={<Button {...MINI} title={words.startOver} onPress={startOver} />}
          />
        ) : null}
        <PostGroupField choice={choice} />
        <FormCard>
          <FormRow label={words.day} hint={whenOf({ date, period, endDate: addDays(date, 6) })}>
            <Segmented
              kind="value"
              label={words.day}
              options={DAYS.map((key) => ({ key, label: words.days[key] }))}
              value={day}
              onChange={(chosen) =>
                setForm((now) => ({ ...now, day: chosen, chosenOn: indiaDate(platformTime()) }))
              }
            />
          </FormRow>
          <View style={styles.starts}>
            <Button
              {...MINI}
              kitIcon="repeat"
              title={words.copyLast}
              loading={copy.isPending}
              disabled={!choice.group}
              onPress={() => choice.group && copy.mutate(choice.group.id)}
            />
            {writersOn ? (
              <Button {...MINI} kitIcon="sparkle" title={aiWriters.horoEntry} onPress={fromNotes} />
            ) : null}
          </View>
        </FormCard>
        {SIGNS.map((sign) => (
          <FormCard key={sign}>
            <FormRow
              label={signs[sign]}
              labelAction={
                <FieldAction
                  icon={null}
                  title={open === sign ? words.detailsHide : words.details}
                  onPress={() => setOpen(open === sign ? null : sign)}
                />
              }
            >
              <FieldInput
                multiline
                grow
                maxLength={SIGN_TEXT_MAX}
                accessibilityLabel={words.forSign(signs[sign])}
                placeholder={words.textHint}
                value={form.text[sign] ?? ''}
                onChangeText={(text) => setForm((now) => ({ ...now, text: { ...now.text, [sign]: text } }))}
              />
            </FormRow>
            {open === sign ? (
              <SignDetails
                value={form.extras[sign] ?? detailsDraftOf(null)}
                onChange={(details) =>
                  setForm((now) => ({ ...now, extras: { ...now.extras, [sign]: details } }))
                }
              />
            ) : null}
          </FormCard>
        ))}
      </View>
    </ManagePage>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: gap.block },
  starts: { flexDirection: 'row', flexWrap: 'wrap', gap: gap.buttons },
});
