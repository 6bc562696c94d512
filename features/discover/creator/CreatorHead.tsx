/*
 * Draws the top of a person's page: photo, name, buttons and figures. `CreatorHead` lays out what
 * the profile holds, with the line of purpose for creators only and the figures only when there
 * are `numbers`. `Actions` looks for a community through which the viewer can write to the person,
 * and offers the page's address for sharing.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useOwnProfile } from '@/auth/community/useOwnProfile';
import type { CreatorPublicProfile } from '@/contract/creator';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { monthSince } from '@/core/format/monthSince';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { StatTiles } from '@/kit/cards/StatTiles';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { pageUrlOf } from '@/shell/menu/linkPage';
import { toHref } from '@/shell/toHref';
import { grouped } from '@/strings/grouped';

import { shortName } from './profileWords';

export interface CreatorHeadProps {
  creator: CreatorPublicProfile;
  /** The community from which one came: messages go through that one. */
  via?: string;
  /**
   * Leaves out the buttons for writing and sharing.
   */
  isPreview: boolean;
}

/** Who it is, what they can be asked, and what they have done so far. */
export function CreatorHead({ creator, via, isPreview }: CreatorHeadProps) {
  const { c } = useTheme();
  const { creatorProfile: texts } = useStrings();
  const { handle, kind, avatarKey, profile, numbers } = creator;
  // `||` and not `??`, so an empty display name also gives way to the handle. The result is used
  // for the photo, the heading and the buttons' texts, which therefore never meet an empty name.
  const name = profile.displayName || `@${handle}`;
  // For other kinds the line under the name is the bare handle, and the line of purpose is left
  // out.
  const isCreator = kind === 'creator';
  const meta = [typeStyle('meta'), styles.centre, { color: c.meta }];
  // Without a rating the third tile stays, with a dash, so the row keeps three tiles. Reply hours
  // that are missing or 0 are dropped, and the line then tells only since when.
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} size={96} />
        <View style={styles.line}>
          <Text role="heading" style={[typeStyle('hero'), styles.name]}>
            {name}
          </Text>
          {profile.verified ? <VerifiedTick /> : null}
        </View>
        <Text style={meta}>{isCreator ? texts.sub(handle) : `@${handle}`}</Text>
        {isCreator ? (
          <Text style={[styles.centre, { color: c.ink2 }]}>{texts.purpose(shortName(name))}</Text>
        ) : null}
      </View>
      {isPreview ? null : <Actions creator={creator} via={via} name={name} />}
      {numbers ? (
        <View style={styles.numbers}>
          <StatTiles
            centred
            stats={[
              { label: texts.trustMembers, value: grouped(numbers.members) },
              { label: texts.trustHeld, value: grouped(numbers.held) },
              numbers.rating
                ? { label: texts.trustRating, value: `★ ${numbers.rating.average}` }
                : { label: texts.trustNoRating, value: '–' },
            ]}
          />
          <Text style={meta}>{texts.trustLine}</Text>
          <Text style={meta}>
            {[numbers.replyHours && texts.replies(numbers.replyHours), texts.since(monthSince(numbers.since))]
              .filter(Boolean)
              .join(' · ')}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

interface ActionsProps extends Pick<CreatorHeadProps, 'creator' | 'via'> {
  /**
   * Already resolved by `CreatorHead`, so it may be the handle with its @.
   */
  name: string;
}

function Actions({ creator, via, name }: ActionsProps) {
  const router = useRouter();
  const { creatorProfile: texts } = useStrings();
  const { all } = useMyCommunities();
  const { runs } = useOwnProfile();
  const url = pageUrlOf(creator.handle)!;
  // Messages go through a community that both are in.
  const shared = creator.communities.filter(({ id }) => !runs(id) && all.some((mine) => mine.id === id));
  // The community one came from is preferred, but only if it is among the shared ones. With a and
  // b shared, `via` b gives b, while `via` c or none gives a. Communities that the viewer runs
  // were filtered out before, so they cannot be chosen even through `via`. With nothing shared,
  // `place` is undefined and the message button is not drawn.
  const place = shared.find(({ id }) => id === via) ?? shared[0];
  // A rejected share is swallowed on purpose of the empty `catch`: nothing is shown, and no
  // unhandled rejection is left behind.
  return (
    <>
      <ButtonRow>
        {place ? (
          <Button
            small
            kitIcon="chat"
            title={texts.message(shortName(name))}
            onPress={() => router.push(toHref(`/(app)/community/${place.id}/dm`))}
          />
        ) : null}
        <Button
          small
          variant="secondary"
          kitIcon="shareArrow"
          title={texts.share}
          onPress={() =>
            void shareOrCopy({ message: `${texts.shareText(name)}\n${url}`, url }).catch(() => undefined)
          }
        />
      </ButtonRow>
    </>
  );
}

/**
 * `name` may shrink inside its row, so a long name wraps and the tick keeps its place.
 */
const styles = StyleSheet.create({
  page: { gap: 20 },
  head: { alignItems: 'center', gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, textAlign: 'center' },
  centre: { textAlign: 'center' },
  numbers: { gap: 10 },
});
