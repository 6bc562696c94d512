import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { Button } from '@/kit/buttons/Button';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { Stack } from '@/kit/page/Stack';
import { Img } from '@/kit/pictures/Img';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useAvatarPicker } from '@/media/uploads/useAvatarPicker';

import type { GiveawayText } from './giveawayForm';

export const usePrizePicture = (key: string | null) =>
  useAvatarPicker(key, { aspect: [16, 9], purpose: 'cover', name: 'prize.jpg' });

interface GiveawayFieldsProps {
  communityId: string;
  text: GiveawayText;
  set: (change: Partial<GiveawayText>) => void;
  picture: ReturnType<typeof usePrizePicture>;
}

/** What a giveaway says and until when it runs: the same for a new one and one that runs. */
export function GiveawayFields({ communityId, text, set, picture }: GiveawayFieldsProps) {
  const words = useStrings().growth.giveaway;
  const [now] = useState(() => new Date());
  const uri = picture.localUri ?? publicAssetUrl(picture.key);
  return (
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
        <FormRow optional label={words.prize}>
          <RowInput
            aria-label={words.prize}
            placeholder={words.prizePh}
            value={text.prize}
            onChangeText={(prize) => set({ prize })}
            maxLength={200}
          />
        </FormRow>
        <FormRow
          optional
          label={words.picture}
          error={picture.error}
          trailing={
            <View style={styles.picture}>
              {uri ? <Img uri={uri} h={36} style={styles.thumb} /> : null}
              <Button
                variant="mini"
                title={uri ? words.removePicture : words.addPicture}
                aria-label={`${uri ? words.removePicture : words.addPicture}, ${words.picture}`}
                loading={picture.busy}
                onPress={() => (uri ? picture.clear() : void picture.pick())}
              />
            </View>
          }
        />
      </FormCard>
      <FormCard>
        <FormRow label={words.ends} hint={words.endsHint}>
          <DateTimeField
            bare
            label={words.ends}
            minimumDate={now}
            opensAt="21:00"
            value={text.ends}
            onChange={(ends) => set({ ends })}
          />
        </FormRow>
        <FormRow label={words.winners}>
          <RowInput
            aria-label={words.winners}
            keyboardType="number-pad"
            value={text.winners}
            onChangeText={(winners) => set({ winners })}
            maxLength={3}
          />
        </FormRow>
        <SwitchFormRow
          label={words.sponsored}
          on={text.sponsored}
          onToggle={(sponsored) => set({ sponsored })}
        />
        <DetailsField
          communityId={communityId}
          kind="giveaway"
          title={text.title}
          value={text.details}
          onChange={(details) => set({ details })}
        />
      </FormCard>
    </Stack>
  );
}

const styles = StyleSheet.create({
  picture: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  thumb: { width: 64, height: 36, borderRadius: 8 },
});
