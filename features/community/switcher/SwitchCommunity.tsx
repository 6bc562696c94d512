/*
 * Lets a person change to another of their communities, look for new ones or start one, in a
 * floating panel or in a sheet. A pick closes the switcher and, unless the community is suspended,
 * writes its id to the shared store of the current community. What follows depends on where the
 * switcher stands: beside a chat the newest group is opened, in place the store alone is enough,
 * and elsewhere the page is replaced by the other community's.
 */
import { useRouter } from 'expo-router';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import { unreadOf } from '@/core/communities/unreadOf';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { usePasses } from '@/features/events/passes/usePasses';
import { Button } from '@/kit/buttons/Button';
import { useWideKind } from '@/kit/layout/windowKind';
import { Sheet } from '@/kit/sheet/Sheet';
import { logoOf } from '@/shell/communities/communityLook';
import type { Spot } from '@/shell/covers/CoverSwitch';
import { useFindCommunities } from '@/shell/tabPage/EmptyNote';
import { toHref } from '@/shell/toHref';
import { InCommunityPane } from '@/shell/wide/wideWindow';

import { AnchoredPanel } from './AnchoredPanel';
import { openBeside } from './openBeside';
import { MANY_COMMUNITIES, SwitchList } from './SwitchList';
import { SwitchRows } from './SwitchRows';
import { useSecondLine } from './useSecondLine';

function SwitchCards(props: { currentId: string; onPick: (id: string) => void; onStart?: () => void }) {
  const { qa1 } = useStrings();
  const { all } = useMyCommunities();
  const lineOf = useSecondLine();
  // `toSorted` makes a copy, so the shared array keeps its order. With the earliest start first,
  // the `find` below gives each community its earliest pass.
  const passes = usePasses().passes.toSorted((a, b) => Date.parse(a.startsAt) - Date.parse(b.startsAt));
  const items = all.map((community) => {
    const { id, name, theme, niche } = community;
    const pass = passes.find(({ communityId }) => communityId === id);
    // Stays undefined without a pass, and the row then leaves the line out. Only a pass with a
    // code has its start put through `asInIndia` before it is formatted.
    const next =
      pass && qa1.switchNext(pass.title, shortDateTime(pass.code ? asInIndia(pass.startsAt) : pass.startsAt));
    const [meta, unread] = [lineOf(community), unreadOf(community)];
    return { id, name, avatarUri: logoOf(community), hue: theme, niche, meta, unread, next };
  });
  return <SwitchRows items={items} {...props} />;
}

interface SwitchCommunityProps {
  open: boolean;
  onClose: () => void;
  currentId: string;
  /** The other community's page opens at the same one. */
  section?: string;
  /** Small, and under its opener on every window. */
  dropdown?: boolean;
  /**
   * Used by the floating form only; null puts the panel in the middle.
   */
  anchor: Spot | null;
  /** The page stands in the tab or beside a chat, and follows the current community. */
  inPlace: boolean;
}

/** My communities. The one that is picked becomes the current one. */
export function SwitchCommunity(props: SwitchCommunityProps) {
  const { open, onClose, currentId, section = 'chats', dropdown = false, anchor, inPlace } = props;
  const { switchCommunity, shell } = useStrings();
  const router = useRouter();
  const findCommunities = useFindCommunities();
  const { all } = useMyCommunities();
  const isBeside = use(InCommunityPane);
  const floats = useWideKind() !== 'phone' || dropdown;

  // Closing comes first on every path, so picking the community that is already open just
  // dismisses the switcher. The check for a suspended one comes before the store is written, so a
  // pick here does not make it current.
  function pick(id: string) {
    onClose();
    // The tab skips a suspended community: its own page says why.
    if (all.some((each) => each.id === id && each.communityStatus === 'suspended')) {
      // Pushed, unlike the replace below, so the person can go back to the page they came from.
      if (id !== currentId) router.push(toHref(`/(app)/community/${id}`));
      return;
    }
    // Must come before `openBeside`, which compares the store's id with its own after loading the
    // groups and gives up if they differ.
    useCurrentCommunity.getState().set(id);
    if (id === currentId) return;
    // The promise is not waited for, as nothing here follows it. On the other path 'chats' is the
    // default and adds nothing to the address, while a section such as 'events' adds
    // "?show=events".
    if (isBeside) void openBeside(id);
    else if (!inPlace)
      router.replace(toHref(`/(app)/community/${id}${section === 'chats' ? '' : `?show=${section}`}`));
  }
  function find() {
    onClose();
    findCommunities();
  }
  function start() {
    onClose();
    router.push('/(app)/create-community');
  }

  const list = (
    <SwitchList communities={all} currentId={currentId} small={dropdown} onPick={pick} onFind={find} />
  );
  // The panel is unmounted when closed, so text typed into the list's search is gone the next
  // time. The sheet below stays mounted and is told by `open`.
  if (floats)
    return open ? (
      <AnchoredPanel
        label={switchCommunity.title}
        anchor={anchor}
        width={dropdown ? 340 : 400}
        onClose={onClose}
      >
        {list}
      </AnchoredPanel>
    ) : null;
  // Only someone who runs a community already gets the row for starting another, and only among
  // the cards; the long list has no such row.
  const runsOne = all.some(({ role }) => role === 'creator');
  return (
    <Sheet tall open={open} title={switchCommunity.title} onClose={onClose}>
      {all.length >= MANY_COMMUNITIES ? (
        list
      ) : (
        <View style={styles.cards}>
          <SwitchCards currentId={currentId} onPick={pick} onStart={runsOne ? start : undefined} />
          <Button small variant="quiet" kitIcon="search" title={shell.five.find} onPress={find} />
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ cards: { gap: 12 } });
