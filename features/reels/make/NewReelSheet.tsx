/*
 * Lists the ways to start a reel and opens the page for the chosen one. Recording and uploading do
 * not depend on AI and lead to the same record page, while the clips and captions rows appear as
 * the community's AI answer allows them.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { creatorReelsQuery } from '@/core/queries/reels';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { ModeOverride } from '@/kit/theme/themeScopes';

import { useAiVideo } from './reelCalls';

interface NewReelSheetProps {
  communityId: string;
  communityName: string;
  onClose: () => void;
}

const REELS = '/(app)/community/[id]/reels';

/** The ways to a new reel. */
export function NewReelSheet({ communityId, communityName, onClose }: NewReelSheetProps) {
  const router = useRouter();
  const words = useStrings().aiVideo;
  const ai = useAiVideo(communityId).data;
  const reels = useQuery(creatorReelsQuery(communityId)).data?.reels;
  const params = { id: communityId };
  const record = () => router.push({ pathname: `${REELS}/record`, params });
  // AI captions need a reel id, so the first reel in the creator's list is taken. An empty list
  // leads to recording instead, as there is nothing to caption yet.
  function caption() {
    // Its list of reels waits, and says when it failed.
    if (!reels) return router.push({ pathname: `${REELS}/captions`, params });
    const [first] = reels;
    return first
      ? router.push({ pathname: `${REELS}/ai-captions`, params: { ...params, reelId: first.id } })
      : record();
  }
  const row = (title: string, meta: string, open: () => void) => (
    <Row
      chevron
      title={title}
      meta={meta}
      onPress={() => {
        // Closes first, so the sheet is not left open over the page that is pushed next.
        onClose();
        open();
      }}
    />
  );
  return (
    <ModeOverride value="dark">
      <Sheet open title={words.newReel} subtitle={words.newReelSub(communityName)} onClose={onClose}>
        <Card kind="list" divided style={{ marginBottom: 16 }}>
          {row(words.record, words.recordMeta, record)}
          {row(words.upload, words.uploadMeta, record)}
          {ai?.clips
            ? row(words.clips, words.clipsMeta, () => router.push({ pathname: `${REELS}/ai-clips`, params }))
            : null}
          {ai?.captions ? row(words.captions, words.captionsMeta, caption) : null}
        </Card>
      </Sheet>
    </ModeOverride>
  );
}
