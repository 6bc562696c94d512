/*
 * Offers a caption style for one reel, asks AI to write its captions, then moves on to the page
 * for the finished lines. The reel is looked up by id in the creator's list for the community, and
 * the button stays disabled until it is found. A press goes through askToReplace, which gets the
 * reel's present lines and the mutation as a callback. The chosen style lives in local state and
 * goes out with the request.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { CaptionStyle } from '@/contract/reels';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { creatorReelsQuery } from '@/core/queries/reels';
import { useOpened } from '@/core/writes/useOpened';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ToolChips } from '@/kit/choices/ToolChips';
import { Img } from '@/kit/pictures/Img';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Stack } from '@/kit/page/Stack';
import { useRouterHere } from '@/shell/useRouterHere';

import { askToReplace } from './askToReplace';
import { aiCaptions, showReel } from './reelCalls';
import { CAPTION_STYLES } from './ReelCaptions';

/** Has AI write down what is said in a reel; then its lines can be changed. */
export function AiCaptions({ communityId, reelId }: { communityId: string; reelId: string }) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { aiVideo, reels } = useStrings();
  const words = reels.captions;
  const errorText = useErrorText();
  const [style, setStyle] = useState<CaptionStyle>('bold_pop');
  const opened = useOpened(creatorReelsQuery(communityId));
  // Undefined both while the list loads and when the loaded list lacks this id; the body tells the
  // two apart by whether opened.data exists.
  const reel = opened.data?.reels.find(({ id }) => id === reelId);
  const make = useMutation({
    mutationFn: () => aiCaptions({ communityId, id: reelId }, style),
    onSuccess(next) {
      showReel(client, next);
      // Replaces the route, so going back from the captions page does not land on this form again.
      router.replace({
        pathname: '/(app)/community/[id]/reels/captions',
        params: { id: communityId, reelId },
      });
    },
  });
  // The row's title is the first line of the caption, trimmed: "Hello \nmore" gives "Hello", while
  // a caption that opens with an empty line falls back to words.untitled. A failed request leaves
  // the reel and the style in place, with the error as a red note below, so it can be sent again.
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
            disabled={!reel}
            onPress={() => askToReplace(reel?.captionLines, words, () => make.mutate())}
          />
        </ActionBar>
      }
    >
      <Stack>
        {reel ? (
          <Card kind="list">
            <Row
              leading={<Img uri={reel.playback.thumbnailUrl} h={56} style={styles.picture} />}
              title={reel.caption?.split('\n', 1)[0]?.trim() || words.untitled}
              meta={reel.captionLines.length ? words.captioned : words.notYet}
            />
          </Card>
        ) : opened.data ? (
          <EmptyState kitIcon="reel" title={reels.empty} />
        ) : (
          <ListState query={opened} empty={null} />
        )}
        <FormCard>
          <FormRow label={aiVideo.style}>
            <ToolChips
              variant="radio"
              options={CAPTION_STYLES.map((key) => ({ key, label: words.styles[key] }))}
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

const styles = StyleSheet.create({ picture: { width: 40, height: 56, borderRadius: 8 } });
