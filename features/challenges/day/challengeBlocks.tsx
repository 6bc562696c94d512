/*
 * Holds the blocks that the member's and the creator's pages of a challenge have in common. Each
 * takes the whole challenge and picks out what it needs, and most draw nothing when their part is
 * empty, so the pages can place them without asking first. The block for today does the most: it
 * orders the check-ins, shows what came with each and lets the right people delete them. Deleting
 * refreshes the community's challenges through the query cache, from which new props then arrive.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Challenge, ChallengeCheckin } from '@/contract/challenge';
import { useMay } from '@/core/communities/useMay';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { challengesKey } from '@/core/queries/challenges';
import { useMutation } from '@/core/writes/useMutation';
import { CheckinRow } from '@/features/chat/challenge/CheckinRow';
import { Button } from '@/kit/buttons/Button';
import { tapSlop } from '@/kit/buttons/tapSlop';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Press } from '@/kit/press/Press';
import { Img } from '@/kit/pictures/Img';
import { RichDetails } from '@/kit/richText/RichDetails';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { assetContentPath } from '@/media/private/PrivatePhoto';
import { PrivatePhotos } from '@/media/private/PrivatePhotos';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { toHref } from '@/shell/toHref';

import { deleteCheckin } from '../challengeCalls';
import { dropLatePhoto } from '../waitingCheckins';
import { BoardRows } from './BoardRows';

/**
 * The number of leaderboard rows shown here; the rest is behind the heading's action.
 */
const ON_PAGE = 5;
/** Each may come with a photo. */
const AT_FIRST = 20;

interface BlockProps {
  challenge: Challenge;
}

/**
 * Without an address for the cover there is no empty frame, just nothing.
 */
export function Cover({ challenge: { coverAssetId } }: BlockProps) {
  const uri = publicAssetUrl(coverAssetId);
  return uri ? <Img uri={uri} h={110} style={styles.cover} /> : null;
}

/**
 * Rules are shown as plain text that can be selected, while details go through the rich text view.
 * Either may be missing without affecting the other.
 */
export function Rules({ challenge: { rules, details } }: BlockProps) {
  const { c } = useTheme();
  const words = useStrings().growth.challenge;
  return (
    <Stack>
      {rules ? (
        <Card>
          <Text style={[typeStyle('row'), { color: c.ink }]}>{words.rules}</Text>
          <Text selectable style={[typeStyle('body'), { color: c.ink2 }]}>
            {rules}
          </Text>
        </Card>
      ) : null}
      {details ? <RichDetails source={details} /> : null}
    </Stack>
  );
}

/**
 * Takes the first rows as they come, so the order of leaderboard is the order on the page.
 */
export function Board({ challenge }: BlockProps) {
  const router = useRouter();
  const words = useStrings().growth.challenge;
  const { communityId, groupId, id, leaderboard } = challenge;
  if (leaderboard.length === 0) return null;
  const all = () =>
    router.push(toHref(`/community/${communityId}/groups/${groupId}/challenges/${id}/leaderboard`));
  return (
    <>
      <SectionLabel text={words.board} action={words.seeAll} onAction={all} />
      <BoardRows board={leaderboard.slice(0, ON_PAGE)} />
    </>
  );
}

/** The way to what a member has earned, also in an earlier run. */
export function CertificateButton({ challenge: { communityId, groupId, id, me } }: BlockProps) {
  const router = useRouter();
  const words = useStrings().growth.challenge;
  // Depends on the certificate alone and not on the phase of the challenge, so the button stays
  // while a later run is under way.
  if (!me.certificate) return null;
  return (
    <Button
      variant="secondary"
      kitIcon="certificate"
      title={words.certificate}
      onPress={() =>
        router.push(toHref(`/community/${communityId}/groups/${groupId}/challenges/${id}/certificate`))
      }
    />
  );
}

/** Who was there today, with what they sent. */
export function Today({ challenge }: BlockProps) {
  // The heading shows checkedInToday as it was given; it isn't counted from todayCheckins.
  const { communityId, groupId, id, measure, todayCheckins, checkedInToday } = challenge;
  const { c } = useTheme();
  const { common, growth } = useStrings();
  const words = growth.challenge;
  const may = useMay(communityId, groupId);
  const client = useQueryClient();
  // The whole check-in is passed in, not just its id, because the first step needs to know whose
  // it is and whether it has a photo.
  const remove = useMutation({
    mutationFn(checkin: ChallengeCheckin) {
      // A check-in of the reader's own without a photo may have one still waiting to be sent. That
      // one is dropped before the delete call, or the photo could turn up after its words are
      // gone.
      if (checkin.isMe && !checkin.photoAssetId) dropLatePhoto(challenge, checkin);
      return deleteCheckin({ communityId, challengeId: id, checkinId: checkin.id });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
    // Fetches anew after a failure as well, so the list shows what the server has in either case.
    onSettled: () => client.invalidateQueries({ queryKey: challengesKey(communityId) }),
  });
  // The check-in is held by the callback, so the one that was asked about is the one deleted, even
  // if the list changes while the dialog is open.
  const askRemove = (checkin: ChallengeCheckin) =>
    confirmAction({
      title: words.deleteAsk,
      message: words.deleteBody,
      confirmLabel: words.deleteIt,
      cancelLabel: common.cancel,
      onConfirm: () => remove.mutate(checkin),
    });
  // This return has to stay below the hooks, which must run in the same order on every render.
  if (todayCheckins.length === 0) return null;
  // Whoever has sent a wrong photo finds it, and the newest are new to everybody.
  const mineFirst = todayCheckins.toReversed().toSorted((a, b) => Number(b.isMe) - Number(a.isMe));
  // Both calls above copy, so the cached list isn't changed. The sort is stable and keeps the
  // reversed order within each group: a, mine1, b, mine2 becomes mine2, mine1, b, a.
  return (
    <>
      <SectionLabel text={words.todayHere} count={checkedInToday} />
      <FirstRows first={AT_FIRST} rows={mineFirst}>
        {(shown) => (
          <Card>
            {shown.map((checkin) => {
              const { amount, aiLabelled, photoAssetId, alias } = checkin;
              // The amount is compared with null, so a 0 is still told, but without a measure it
              // is left out. An amount of 5 with the measure km reads "5 km".
              const told = dotted(
                amount !== null && measure ? `${amount} ${measure}` : null,
                aiLabelled ? words.madeWithAi : null,
              );
              // Readers may delete their own; for anybody else's, either of the two permissions in
              // this group is enough. This only decides whether the button is drawn.
              const mayDelete = checkin.isMe || may('posts.manage') || may('moderation.review');
              return (
                <View key={checkin.id}>
                  <CheckinRow whole communityId={communityId} challengeId={id} checkin={checkin} />
                  {told || mayDelete ? (
                    <View style={styles.told}>
                      {told ? <Text style={[typeStyle('metaTight'), { color: c.meta }]}>{told}</Text> : null}
                      {mayDelete ? (
                        <Press
                          role="button"
                          accessibilityLabel={`${words.deleteIt}: ${alias}`}
                          hitSlop={tapSlop(48, 18)}
                          onPress={() => askRemove(checkin)}
                        >
                          <Text style={[typeStyle('metaTight'), { color: c.ink2 }]}>{words.deleteIt}</Text>
                        </Press>
                      ) : null}
                    </View>
                  ) : null}
                  {photoAssetId ? (
                    <View style={styles.photo}>
                      <PrivatePhotos
                        height={160}
                        caption={alias}
                        photos={[{ uploadId: photoAssetId, url: assetContentPath(photoAssetId), slot: null }]}
                      />
                    </View>
                  ) : null}
                </View>
              );
            })}
          </Card>
        )}
      </FirstRows>
    </>
  );
}

/**
 * Leads to the group the challenge belongs to, and names it beneath the title.
 */
export function Posts({ challenge: { communityId, groupId, groupName } }: BlockProps) {
  const router = useRouter();
  const words = useStrings().growth.challenge;
  return (
    <Card kind="list">
      <Row
        chevron
        title={words.seePosts}
        meta={groupName}
        onPress={() => router.push(toHref(`/community/${communityId}/groups/${groupId}`))}
      />
    </Card>
  );
}

/**
 * The left margin of 40 is shared by the line of details and the photo, so both line up under the
 * words of the row and not under its picture.
 */
const styles = StyleSheet.create({
  cover: { width: '100%', height: 110, borderRadius: 18 },
  // Beneath the words of the row, beside its photo of 30.
  told: { flexDirection: 'row', gap: 12, marginLeft: 40, marginTop: -4, marginBottom: 7 },
  photo: { marginLeft: 40, marginBottom: 10 },
});
