/*
 * Lists a community's reels for its team, with search, shortcuts to making, captions and clips,
 * and a row for an upcoming live session. One query feeds the grid, the search and the menu;
 * picking a tile stores its id, which opens ReelSheet. Search, picked reel and the sheet for a new
 * reel are each a piece of local state, and closing one resets it. With no reels to show,
 * ListState takes the place of the grid and gets the query itself.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Reel } from '@/contract/reels';
import { useMine } from '@/core/communities/useMine';
import { holdsWords } from '@/contract/agreed/holdsWords';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useLiveSessions } from '@/features/live/liveReads';
import { upcomingLive } from '@/features/live/upcomingLive';
import { VendorNote } from '@/features/live/VendorNote';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { SearchField } from '@/kit/fields/SearchField';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { useWideKind } from '@/kit/layout/windowKind';
import { FirstRows } from '@/kit/list/FirstRows';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { useCreatorReels, useReelProviders } from '../reelReads';
import { NewReelSheet } from './NewReelSheet';
import { ReelSheet } from './ReelSheet';
import { ReelTile } from './ReelTile';

/**
 * Each cell has half of this as padding and the grid has the same half as a negative margin. Two
 * neighbours make 5 + 5 = 10 between them, while the outer edges stay in line with the page.
 */
const GAP = 10;

/** A community's reels as its team sees them: what is out, planned and waiting, and the way to more. */
export function ReelsTab({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { reels: words, aiVideo, common } = useStrings();
  const query = useCreatorReels(communityId);
  const providers = useReelProviders(communityId).data;
  // Empty until the community is known, as the sheet for a new reel is given a string either way.
  const name = useMine(communityId)?.name ?? '';
  // The first entry of the upcoming sessions, or undefined if there is none, which leaves its row
  // out.
  const next = upcomingLive(useLiveSessions(communityId).data, useNow())[0];
  // Null means that the search is closed, and '' that it is open with nothing typed yet. Testing
  // for truthiness would mix up the two.
  const [text, setText] = useState<string | null>(null);
  // An id and not the reel itself, so that after a change the menu shows the reel from the current
  // list.
  const [picked, setPicked] = useState<string | null>(null);
  const [isMaking, setMaking] = useState(false);
  const columns = useWideKind() === 'phone' ? 3 : 4;

  // An empty list stands for loading, failure and no reels alike; ListState below gets the query
  // to tell them apart.
  const reels = query.data?.reels ?? [];
  // Searches captions only. This can be empty while `reels` is not, which is why the grid has a
  // "none found" state of its own.
  const found = reels.filter(({ caption }) => holdsWords([caption], text ?? ''));
  const params = { id: communityId };
  // A published reel shows its joins, or its likes if nobody joined: joins 0 and likes 12 give the
  // likes line with 12. Any other reel shows its planned date if it has one, else the word for its
  // status, or the raw status if there is no word.
  const subOf = ({ status, joins, likes, scheduledAt }: Reel) => {
    if (status === 'published') return joins ? words.joined(joins) : words.likes(likes);
    return scheduledAt ? shortDate(scheduledAt) : (words.status[status] ?? status);
  };
  // The search button needs at least one reel. The card with the live session and "watch all"
  // gives way while the search is open, and otherwise needs a coming session or a published reel.
  // The 48 passed to FirstRows divides by 3 and by 4, so it makes 16 full rows on a phone and 12
  // on wider windows. ReelSheet gets undefined, and so is closed, when nothing is picked or the
  // picked id has left the list. NewReelSheet is mounted only while in use, so it starts afresh
  // each time.
  return (
    <ManagePage
      communityId={communityId}
      title={words.title}
      right={
        reels.length ? (
          <TopButton
            kitIcon={text === null ? 'search' : 'x'}
            label={text === null ? words.search : words.closeSearch}
            onPress={() => setText(text === null ? '' : null)}
          />
        ) : null
      }
    >
      <View style={styles.actions}>
        <ActionTile icon="plus" label={aiVideo.newReel} onPress={() => setMaking(true)} />
        <ActionTile
          icon="type"
          label={words.captions.title}
          onPress={() => router.push({ pathname: '/(app)/community/[id]/reels/captions', params })}
        />
        <ActionTile
          icon="zap"
          label={words.clips.title}
          onPress={() => router.push({ pathname: '/(app)/community/[id]/reels/clips', params })}
        />
      </View>
      {text === null ? null : (
        <View style={styles.search}>
          <SearchField autoFocus placeholder={words.search} value={text} onChangeText={setText} />
        </View>
      )}
      {text === null && (next || reels.some(({ status }) => status === 'published')) ? (
        <Card kind="list" divided style={styles.rows}>
          {next ? (
            <Row
              chevron
              leading={<KitIcon name="video" />}
              title={next.title}
              meta={words.liveNext}
              onPress={() =>
                router.push({
                  pathname: '/(app)/community/[id]/live/[sessionId]',
                  params: { ...params, sessionId: next.id },
                })
              }
            />
          ) : null}
          <Row
            chevron
            leading={<KitIcon name="playfill" />}
            title={words.watchAll}
            onPress={() => router.push({ pathname: '/(app)/(tabs)/reels', params: { communityId } })}
          />
        </Card>
      ) : null}
      {reels.length ? (
        <FirstRows first={48} rows={found}>
          {(shown) => (
            <View style={styles.grid}>
              {shown.map((reel) => (
                <View key={reel.id} style={{ width: `${100 / columns}%`, padding: GAP / 2 }}>
                  <ReelTile
                    reel={reel}
                    selected={reel.id === picked}
                    thumbW={150}
                    sub={subOf(reel)}
                    onPick={setPicked}
                  />
                </View>
              ))}
              {shown.length ? null : (
                <View style={styles.none}>
                  <EmptyState
                    bare
                    kitIcon="search"
                    title={words.noneFound}
                    action={common.back}
                    onAction={() => setText(null)}
                  />
                </View>
              )}
            </View>
          )}
        </FirstRows>
      ) : (
        <ListState
          query={query}
          empty={
            <EmptyState
              kitIcon="reel"
              title={words.empty}
              body={words.emptyBody}
              action={aiVideo.newReel}
              onAction={() => setMaking(true)}
            />
          }
        />
      )}
      <ReelSheet reel={reels.find(({ id }) => id === picked)} onClose={() => setPicked(null)} />
      {isMaking ? (
        <NewReelSheet communityId={communityId} communityName={name} onClose={() => setMaking(false)} />
      ) : null}
      <VendorNote what="reels" provider={providers?.video} />
    </ManagePage>
  );
}

/**
 * One of the shortcuts at the top of the page. Its background changes while it is pressed, and
 * dark mode takes the stronger primary colour for the icon.
 */
function ActionTile({ icon, label, onPress }: { icon: KitIconName; label: string; onPress: () => void }) {
  const { c } = useTheme();
  return (
    <Press
      role="button"
      feel="wide"
      onPress={onPress}
      style={({ pressed }) => [styles.action, { backgroundColor: pressed ? c.inset : c.sheet }]}
    >
      <KitIcon name={icon} size={24} color={c.mode === 'dark' ? c.primaryStrong : c.primary} />
      <Text numberOfLines={1} variant="rowSub">
        {label}
      </Text>
    </Press>
  );
}

/**
 * In `action`, flex 1 shares the row equally, and minWidth 0 lets a tile get narrower than its
 * label, which is then cut to one line instead of pushing its neighbours aside. In `grid`, the
 * negative margin belongs with the cell padding of GAP / 2; change them together. `none` takes the
 * full width because it sits in the same wrapping row as the tiles.
 */
const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: GAP, marginBottom: 14 },
  action: {
    flex: 1,
    minWidth: 0,
    alignItems: 'center',
    gap: 6,
    paddingVertical: 14,
    paddingHorizontal: 6,
    borderRadius: radius.lg,
  },
  search: { marginBottom: 14 },
  rows: { marginBottom: 14 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -GAP / 2 },
  none: { width: '100%', paddingVertical: 24 },
});
