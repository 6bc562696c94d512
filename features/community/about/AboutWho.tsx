/*
 * Heads the about page: the community's logo, name, handle and credentials, then an AboutCard with
 * its description and its creator. The page given as a prop is enough to draw everything at once.
 * Two further reads, the community for its creation date and the creator's public profile, only
 * refine the lines of the card, and their absence is covered by a fallback or a shorter line.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { creatorRecordLine } from '@/auth/community/creatorRecordLine';
import { publicCreatorQuery } from '@/auth/community/publicCommunity';
import { useOwnProfile } from '@/auth/community/useOwnProfile';
import type { PublicCommunityPage } from '@/contract/join';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { CommunityCredentialBadges } from '@/features/verification/CredentialBadges';
import { Logo } from '@/kit/marks/Logo';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { toHref } from '@/shell/toHref';

import { AboutCard } from './AboutCard';
import { sinceWords } from './sinceWords';

/** Which community this is, what it is about and who runs it. */
export function AboutWho({ page }: { page: PublicCommunityPage }) {
  const { id, name, handle, creator } = page;
  const router = useRouter();
  const { c } = useTheme();
  const strings = useStrings();
  const words = strings.communityAbout;
  const { isMe, openMe } = useOwnProfile();
  // Undefined until the read succeeds. sinceWords then gives null and the facts line goes without
  // the date.
  const createdAt = useCommunity(id).data?.createdAt;
  const profile = useQuery(publicCreatorQuery(creator.handle)).data;
  // Missing profile fields go in as null, or undefined for the city, so this can run before the
  // profile arrives. Where no record line comes back, the card falls to words.creator.
  const record = creatorRecordLine(strings, profile?.tagline ?? null, profile?.experienceYears ?? null, {
    teaching: page.niche === 'exam_prep' || page.niche === 'languages',
    city: profile?.city ?? undefined,
  });
  // A hidden count becomes null, not 0, and is filtered out before the facts are joined. With both
  // parts the line reads as members, ' · ', since; with one, there is no separator.
  const members = page.memberCountHidden ? null : strings.shell.home.members(page.memberCount);
  // The action for someone else's profile. It is used only when the creator is not me and has a
  // handle, because the route is built from that handle. My own profile opens through openMe, and
  // without either the card has no button.
  const theirs = {
    title: words.seeProfile,
    onPress: () => router.push(toHref(`/discover/creator/${creator.handle}?via=${id}`)),
  };
  return (
    <View>
      <View style={styles.head}>
        <Logo name={name} uri={publicAssetUrl(page.avatarKey)} of={page} size={66} />
        <View style={styles.words}>
          <Text role="heading" style={[typeStyle('title'), { color: c.ink }]}>
            {name}
          </Text>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>@{handle}</Text>
          <CommunityCredentialBadges communityId={id} style={styles.badges} />
        </View>
      </View>
      <AboutCard
        about={page.description}
        facts={[members, sinceWords(createdAt, words.since)].filter(Boolean).join(' · ')}
        mark={<CreatorAvatar name={creator.displayName} uri={publicAssetUrl(creator.avatarKey)} size={52} />}
        name={creator.displayName}
        verified={creator.verified}
        meta={record ?? words.creator}
        action={
          isMe(creator.id) ? { title: words.myProfile, onPress: openMe } : creator.handle ? theirs : undefined
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 14, marginBottom: 16, paddingHorizontal: 4 },
  words: { flex: 1, minWidth: 0 },
  badges: { marginTop: 6 },
});
