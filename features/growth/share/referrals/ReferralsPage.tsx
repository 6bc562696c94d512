/*
 * Gives a member their own join link to copy, preview or share, and says what bringing others
 * earns. The community read supplies the name, theme and reward, while a separate query supplies
 * the link, so the page can stand with its title before the link has come. Whoever may manage
 * settings also gets Programs below, which narrows its controls further to the creator.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { joinUrl } from '@/core/api/webUrl';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMay } from '@/core/communities/useMay';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { myReferralQuery } from '@/core/queries/referrals';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { useTheme } from '@/kit/theme/useTheme';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { shownUrl } from '@/shell/menu/linkPage';
import { SubPage } from '@/shell/SubPage';

import { previewLink } from '../../link-page/previewLink';
import { useCopy } from '../../link-page/useCopy';
import { Programs } from './Programs';

/** One's own link into a community, and for its team what bringing others is worth. */
export function ReferralsPage({ communityId }: { communityId: string }) {
  const { c } = useTheme();
  const { referrals: words, linkPage } = useStrings();
  // One permission check asked for two different rights: being the creator hides the offer, and
  // managing settings opens the programmes.
  const may = useMay(communityId);
  // Undefined until the community is read, so the uses below allow for a missing name and reward.
  const community = useCommunity(communityId).data;
  useCommunityTheme(community);
  const mine = useQuery(myReferralQuery(communityId));
  const [copied, copy] = useCopy();
  // Its creator pays for it.
  const reward = may('creator') ? null : community?.referralReward;
  // The general wording stands in for the creator, for a community without a reward and while the
  // community is still loading. The cap and the end are passed on as they are, and a missing end
  // goes in as null.
  const purpose = reward
    ? words.offer(
        reward.joinRewardCredits,
        reward.qualifyAfterDays,
        reward.refereeCredits,
        reward.capPerReferrer,
        reward.endsAt ? shortDate(reward.endsAt) : null,
      )
    : words.purpose;
  // Stays undefined until the link is read, and the card below hangs on it. A link already held
  // wins over a later error; without one, an error offers a retry and anything else shows the
  // skeleton.
  const url = mine.data && joinUrl(mine.data.link.code);
  // Only the text on the card uses the form from shownUrl; copying, previewing and sharing all
  // take the whole url. A rejected share is swallowed, so it shows no message and leaves no
  // unhandled rejection.
  return (
    <SubPage title={words.title} subtitle={community?.name} purpose={purpose}>
      {url ? (
        <Card>
          <Text style={[typeStyle('type'), { color: c.meta }]}>{words.mine}</Text>
          <Text selectable numberOfLines={2} style={[typeStyle('name'), { color: c.ink }]}>
            {shownUrl(url)}
          </Text>
          <ButtonRow>
            <Button
              small
              variant="secondary"
              title={copied ? linkPage.copied : words.copy}
              onPress={() => void copy(url)}
            />
            <Button
              small
              variant="secondary"
              title={words.preview}
              onPress={() => previewLink(url, c.sheet)}
            />
            <Button
              small
              title={words.share}
              onPress={() =>
                void shareOrCopy({ message: words.message(community?.name ?? ''), url }).catch(
                  () => undefined,
                )
              }
            />
          </ButtonRow>
        </Card>
      ) : mine.isError ? (
        <ReadFailed error={mine.error} onRetry={mine.refetch} />
      ) : (
        <SkeletonList count={1} />
      )}
      {may('settings.manage') ? (
        <View style={styles.below}>
          <Programs communityId={communityId} />
        </View>
      ) : null}
    </SubPage>
  );
}

const styles = StyleSheet.create({ below: { marginTop: 28 } });
