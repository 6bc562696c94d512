import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { CaptionStyle } from '@/contract/reels';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Stack } from '@/kit/page/Stack';

import { aiCaptions, showReel } from './reelCalls';
import { CAPTION_STYLES } from './ReelCaptions';

/** Has AI write down what is said in a reel; then its lines can be changed. */
export function AiCaptions({ communityId, reelId }: { communityId: string; reelId: string }) {
  const router = useRouter();
  const client = useQueryClient();
  const { aiVideo, reels } = useStrings();
  const errorText = useErrorText();
  const [style, setStyle] = useState<CaptionStyle>('bold_pop');
  const make = useMutation({
    mutationFn: () => aiCaptions({ communityId, id: reelId }, style),
    onSuccess(reel) {
      showReel(client, reel);
      router.replace({
        pathname: '/(app)/community/[id]/reels/captions',
        params: { id: communityId, reelId },
      });
    },
  });
  return (
    <ManagePage
      communityId={communityId}
      title={aiVideo.captions}
      purpose={aiVideo.captionsPurpose}
      footer={
        <ActionBar>
          <Button
            kitIcon="sparkle"
            title={aiVideo.make}
            loading={make.isPending}
            onPress={() => make.mutate()}
          />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={aiVideo.style}>
            <ToolChips
              variant="radio"
              options={CAPTION_STYLES.map((key) => ({ key, label: reels.captions.styles[key] }))}
              isOn={(key) => key === style}
              onPick={setStyle}
            />
          </FormRow>
        </FormCard>
        {make.error ? <Note tone="red" kitIcon="alert" text={errorText(make.error)} /> : null}
      </Stack>
    </ManagePage>
  );
}
