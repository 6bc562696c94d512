/*
 * Lists a community's reels so that one can be chosen for captions, and hands its id to onPick,
 * which decides what happens next. The second line of a row tells whether the reel has caption
 * lines already. Without rows, ListState takes over with the query and an empty view whose button
 * leads to the community's reels page.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { FirstRows } from '@/kit/list/FirstRows';
import { Screen } from '@/kit/page/Screen';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';
import { usePaneBack } from '@/shell/usePaneBack';

import { useCreatorReels } from '../reelReads';

interface CaptionsPickerProps {
  communityId: string;
  onPick: (reelId: string) => void;
}

/** The reels to which captions can be written. */
export function CaptionsPicker({ communityId, onPick }: CaptionsPickerProps) {
  const router = useRouter();
  const words = useStrings().reels;
  const query = useCreatorReels(communityId);
  // An empty array stands in for missing data, so loading, failure and a truly empty list all
  // reach the ListState branch, which gets the query to tell them apart.
  const reels = query.data?.reels ?? [];
  const empty = (
    <>
      <Text tone="muted">{words.empty}</Text>
      <Button
        variant="secondary"
        title={words.title}
        onPress={() =>
          router.replace({ pathname: '/(app)/community/[id]/reels', params: { id: communityId } })
        }
      />
    </>
  );
  // Rows are drawn from what FirstRows passes to its child function, not from the full array. A
  // caption of blanks trims to an empty string and so gets the untitled label.
  return (
    <Screen
      bar={<SubTop title={words.captions.title} onBack={usePaneBack()} />}
      style={{ gap: 12, paddingTop: 12 }}
    >
      {reels.length ? (
        <>
          <Text variant="overline" tone="muted">
            {words.captions.pick}
          </Text>
          <FirstRows rows={reels}>
            {(shown) => (
              <Card kind="list" divided>
                {shown.map(({ id, caption, captionLines }) => (
                  <Row
                    key={id}
                    chevron
                    leading={<KitIcon name="video" />}
                    title={caption?.trim() || words.captions.untitled}
                    meta={captionLines.length ? words.captions.captioned : words.captions.notYet}
                    onPress={() => onPick(id)}
                  />
                ))}
              </Card>
            )}
          </FirstRows>
        </>
      ) : (
        <ListState query={query} empty={empty} />
      )}
    </Screen>
  );
}
