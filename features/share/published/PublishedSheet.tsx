/*
 * Follows up a publication with a sheet of two views: the picture with the ways to share it, and
 * the list of groups to post it in. The new thing is read by its slug and id; title, link, card
 * and text are made from it, with the current community filling in for what is not there. Posting
 * goes to all chosen groups at once, reports by toast and leads back to the first view, while
 * onDone ends the whole sheet. The choice of groups is held here, not in the list, so it outlasts
 * a change of view.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { liveGroups } from '@/core/communities/liveGroups';
import { useCurrent } from '@/core/communities/useCurrent';
import { WEB_URL } from '@/core/api/webUrl';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { usePictureLook } from '@/media/sharing/cards/pictureLook';
import { shareCardUrl } from '@/media/sharing/cards/shareCardUrl';
import { shortShareUrl } from '@/media/sharing/shortLinks';

import { itemShareRequest } from '../itemShareRequest';
import { sharedItemQuery } from '@/core/queries/sharedItem';
import { AppRow } from '../sheet/AppRow';
import { cardNow } from '../sheet/cardNow';
import { useShareText } from '../sheet/useShareText';
import { useSharing } from '../sheet/useSharing';
import { CloseX } from './CloseX';
import { DrawnTick } from './DrawnTick';
import { GroupList } from './GroupList';
import { LookPick } from './LookPick';
import { Picture } from './Picture';
import { postItemToGroups } from './postItemToGroups';
import type { PublishedShareRequest } from './showPublished';

interface PublishedSheetProps {
  req: PublishedShareRequest;
  onDone: () => void;
}

/** Something new is out: its picture, the ways to spread it, and the groups that should hear of it. */
export function PublishedSheet({
  req: { slug, id, groupId: hostId, postedIn, membersOnly },
  onDone,
}: PublishedSheetProps) {
  const { c } = useTheme();
  const { shareKit, shareNL, shareItem, uiKit } = useStrings();
  const locale = useLocale();
  const { current } = useCurrent();
  const { look, set: setLook } = usePictureLook();
  // A cached copy counts as out of date at once, so the item is read anew. A failure is not
  // retried: the fallbacks below then stand, and the picture is asked for with what they give.
  const read = useQuery({ ...sharedItemQuery(slug, id), retry: false, staleTime: 0 });
  const item = read.data;
  // Empty while neither the item nor a current community is known; the groups query stays off
  // until there is an id.
  const communityId = item?.community.id ?? current?.id ?? '';
  const handle = item?.community.handle ?? current?.handle ?? '';
  const all = liveGroups(useQuery({ ...groupsQuery(communityId), enabled: !!communityId }).data, true);
  // A thing that belongs to one group is offered to that group alone, and the group that tells of
  // it already drops out. When both are the same group, nothing is left and the way to the groups
  // is not shown.
  const groups = all.filter((group) => (!hostId || group.id === hostId) && group.id !== postedIn);
  // What only some may open gets no picture and no row of apps; its title stands where the others
  // are invited to spread it.
  const isInside = membersOnly || !!hostId;
  const [view, setView] = useState<'share' | 'groups'>('share');
  const [chosen, setChosen] = useState<string[]>([]);
  const [isPosting, setPosting] = useState(false);
  // A window 390 wide gives 350, of which the picture gets 290 beside the look buttons; from 480
  // on it stays at 440.
  const room = Math.min(useWindowDimensions().width, 480) - 40;

  const title = item?.title ?? current?.name ?? '';
  const request = itemShareRequest({
    webUrl: WEB_URL,
    handle,
    share: { slug, id, title },
    message: shareItem.message(title, item?.creator.displayName ?? current?.creatorName),
    itemKind: shareNL.kinds.item,
  });
  const { url } = request;
  const card = cardNow(request.card, item);
  // A browser lets a press copy and open only at once: the short link must be there by then.
  useEffect(() => void (item && shortShareUrl(url)), [item, url]);
  const text = useShareText(request, item);
  // Gets the same card as the picture below, in place of the request's own.
  const sharing = useSharing({ ...request, card }, text, () => undefined);

  // Groups that refuse the post do not throw: each comes back as a result with its error. The
  // catch is left for what goes wrong outside of them.
  async function post() {
    setPosting(true);
    try {
      // The text is used only for kinds that have no card of their own in a group; the others are
      // posted as a card.
      const results = await postItemToGroups({
        slug,
        id,
        communityId,
        groupIds: chosen,
        text: text.textFor('more'),
      });
      // With three groups and one failure the toast names that one and does not mention the two
      // that worked.
      const failed = results.filter(({ error }) => error !== null);
      const nameOf = (groupId: string) => groups.find((group) => group.id === groupId)?.name ?? '';
      if (failed.length) {
        const names = failed.map(({ groupId }) => nameOf(groupId)).join(', ');
        showToast(shareKit.postFailed(names), { tone: 'failed' });
      } else if (results.length) {
        showToast(shareKit.posted(results.length), { icon: 'check' });
      }
      // Reached after a partial failure too, so the list starts without a choice when it is opened
      // again.
      setChosen([]);
      setView('share');
    } catch (error) {
      // The choice stays, so that one press tries again.
      showToast(error as Error, { tone: 'failed' });
    }
    // Runs after success and failure alike, because the catch does not throw on; without it the
    // button would keep loading.
    setPosting(false);
  }

  // Stands below all the hooks: a return between them would change how many run from one render to
  // the next.
  if (view === 'groups') {
    return (
      <Sheet
        open
        tall
        onClose={onDone}
        title={shareKit.inGroups}
        footer={
          <Button
            // Not the one that led here: a window that loses that one is heard anew.
            key="post"
            title={shareKit.postIn(chosen.length)}
            disabled={!chosen.length}
            loading={isPosting}
            onPress={() => void post()}
          />
        }
      >
        <GroupList groups={groups} chosen={chosen} onChange={setChosen} />
      </Sheet>
    );
  }
  // The footer is the only way to the other view, and it is there only when some group is left to
  // post in.
  return (
    <Sheet
      open
      tall
      label={shareKit.published}
      onClose={onDone}
      closeButton={false}
      footer={
        groups.length ? (
          <Button title={shareKit.inGroups} kitIcon="groups" onPress={() => setView('groups')} />
        ) : null
      }
    >
      <View style={styles.close}>
        <CloseX label={uiKit.close} onPress={onDone} />
      </View>
      <View style={styles.parts}>
        <View style={styles.head}>
          <DrawnTick label={shareKit.published} />
          <Text role="heading" style={[typeStyle('title'), { color: c.ink }]}>
            {shareKit.published}
          </Text>
          <Text style={[typeStyle('sheetSub'), styles.centred, { color: c.meta }]}>
            {isInside ? title : shareKit.spread}
          </Text>
        </View>
        {isInside ? null : (
          <>
            <View style={styles.picture}>
              <Picture
                uri={
                  handle && !read.isLoading ? shareCardUrl(card, 'portrait', locale, undefined, look) : null
                }
                size="portrait"
                room={room - 60}
                label={shareNL.preview}
                making={shareNL.making}
                fallback={{ imageUrl: publicAssetUrl(item?.imageKey), title }}
                onLongPress={() => void sharing.act('download')}
              />
              <LookPick look={look} onLook={setLook} />
            </View>
            <AppRow onApp={(app) => void sharing.open(app)} />
          </>
        )}
      </View>
    </Sheet>
  );
}

/**
 * The close button is 34 high and pulls what follows up by as much, so it takes no height of its
 * own; zIndex keeps it above the heading that then lies beside it.
 */
const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', zIndex: 1, marginBottom: -34 },
  parts: { gap: 22 },
  head: { alignItems: 'center', gap: 6 },
  centred: { textAlign: 'center' },
  picture: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
});
