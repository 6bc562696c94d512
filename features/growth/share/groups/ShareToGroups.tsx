/*
 * Shows a preview of one item with a message field, and posts it into the groups ticked in a
 * sheet. The item and the groups are read by separate queries; the footer button that opens the
 * sheet appears only once the item is there. Pressing the sheet's button sends the ticked ids
 * through one mutation, whose results go to a report function that sets the notes on the page and
 * closes the sheet. The message, the ticks and both notes live in this component's state.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { WEB_URL } from '@/core/api/webUrl';
import { liveGroups } from '@/core/communities/liveGroups';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { itemShareRequest } from '@/features/share/itemShareRequest';
import { type GroupPostResult, postItemToGroups } from '@/features/share/published/postItemToGroups';
import { sharedItemQuery } from '@/core/queries/sharedItem';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { TextField } from '@/kit/fields/TextField';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';

import { ItemShareCard } from './ItemShareCard';
import { MultiOption } from './MultiOption';

interface ShareToGroupsProps {
  communityId: string;
  /** The item's kind, as links spell it. */
  slug: string;
  id: string;
  /** The one group that may open it. */
  onlyIn?: string;
}

/** Posts one item into several groups at once. */
export function ShareToGroups({ communityId, slug, id, onlyIn }: ShareToGroupsProps) {
  const { growth, shareItem, shareKit, shareNL } = useStrings();
  const words = growth.share;
  const read = useQuery(sharedItemQuery(slug, id));
  // Below, the item is tested before the error, so a refetch that fails while earlier data is
  // still held leaves the page and the typed message in place. The error state shows only when
  // there is nothing to display.
  const item = read.data;
  // With onlyIn set, the list shrinks to that one group, or to none if it is not among the live
  // ones.
  const groups = liveGroups(useQuery(groupsQuery(communityId)).data, true).filter(
    (group) => !onlyIn || group.id === onlyIn,
  );
  const [message, setMessage] = useState('');
  const [picking, setPicking] = useState(false);
  // Holds group ids in the order they were ticked.
  const [ticked, setTicked] = useState<string[]>([]);
  const [done, setDone] = useState<string | null>(null);
  const [failed, setFailed] = useState<string | null>(null);
  // The key carries the item's id, so that a text kept for one item does not turn up under
  // another. The callback puts the kept message back into the field.
  useKeptForm(`share.${id}`, { message }, (kept) => setMessage(kept.message));
  // Trimmed, so a message of nothing but spaces counts as empty.
  useLeaveGuard(message.trim());

  const title = item?.title ?? '';
  // Built on each render, also before the item has loaded; the empty title and handle only fill
  // that gap, since the card and the button that opens the sheet both wait for the item.
  const request = itemShareRequest({
    webUrl: WEB_URL,
    handle: item?.community.handle ?? '',
    share: { slug, id, title },
    message: shareItem.message(title, item?.creator.displayName),
    itemKind: shareNL.kinds.item,
  });

  // Some groups can refuse while others accept, so both notes may show together. With three
  // results and one refusal, the red note names that group, the mint note counts two and the
  // message stays for another try. With no refusal the red note goes and the field is emptied.
  function report(results: GroupPostResult[]) {
    const refused = results.filter(({ error }) => error !== null);
    const nameOf = (groupId: string) => groups.find((group) => group.id === groupId)?.name ?? '';
    const names = refused.map(({ groupId }) => nameOf(groupId)).join(', ');
    setFailed(refused.length > 0 ? words.groupsFailed(names) : null);
    const posted = results.length - refused.length;
    if (posted > 0) setDone(words.groupsDone(posted));
    // What was said once is not said again with the next item.
    if (refused.length === 0) setMessage('');
    // The ticks go after a partial refusal too, so the refused groups have to be ticked again.
    setTicked([]);
    setPicking(false);
  }

  const shareToGroups = useMutation({
    mutationFn: (groupIds: string[]) => {
      const own = message.trim();
      // Empty parts are left out before joining, so a blank message gives no empty first line:
      // "Look" gives three lines, nothing typed gives two.
      const text = [own, request.message, request.url].filter(Boolean).join('\n');
      // The user's own words also travel separately, and are left undefined when blank.
      return postItemToGroups({ slug, id, communityId, groupIds, text, message: own || undefined });
    },
    onSuccess: report,
  });

  return (
    <ManagePage
      title={words.title}
      purpose={words.purpose}
      communityId={communityId}
      footer={
        item ? (
          <ActionBar>
            <Button kitIcon="groups" title={words.choose} onPress={() => setPicking(true)} />
          </ActionBar>
        ) : null
      }
    >
      {item ? (
        <View style={styles.page}>
          <ItemShareCard item={item} url={item.forAll ? request.url : null} />
          {done ? <Note tone="mint" text={done} /> : null}
          {failed ? <Note tone="red" text={failed} /> : null}
          <TextField
            multiline
            label={words.message}
            placeholder={words.messageHint}
            value={message}
            onChangeText={setMessage}
            maxLength={2000}
          />
        </View>
      ) : read.isError ? (
        <ReadFailed error={read.error} onRetry={read.refetch} />
      ) : (
        <SkeletonList count={3} />
      )}
      <Sheet
        open={picking}
        tall
        onClose={() => setPicking(false)}
        title={words.choose}
        footer={
          <Button
            title={shareKit.postIn(ticked.length)}
            disabled={ticked.length === 0}
            loading={shareToGroups.isPending}
            onPress={() => shareToGroups.mutate(ticked)}
          />
        }
      >
        <View style={styles.groups}>
          {groups.map((group) => {
            // Decides both the tick and what a press does: a ticked id is filtered out, another is
            // appended, so an id stands in the list at most once.
            const on = ticked.includes(group.id);
            return (
              <MultiOption
                key={group.id}
                title={group.name}
                meta={group.type === 'broadcast' ? shareKit.onlyYouPost : shareKit.members(group.memberCount)}
                on={on}
                onPress={() =>
                  setTicked(on ? ticked.filter((each) => each !== group.id) : [...ticked, group.id])
                }
              />
            );
          })}
        </View>
      </Sheet>
    </ManagePage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, marginTop: 4 },
  groups: { gap: 8, paddingBottom: 16 },
});
