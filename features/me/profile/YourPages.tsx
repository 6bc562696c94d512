/*
 * Lists the public pages of a creator with buttons to preview each, make a card of it or share it.
 * The creator's page and the communities are first brought into one shape, so a single piece of
 * markup draws them all. A page without a handle has no address and is left out.
 */
import { StyleSheet, View } from 'react-native';

import type { MyProfile } from '@/contract/profile';
import { WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { previewLink } from '@/features/growth/link-page/previewLink';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Avatar } from '@/kit/people/Avatar';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { shownUrl } from '@/shell/menu/linkPage';
import { toHref } from '@/shell/toHref';

/**
 * The caller supplies `name` separately, because a page's own display name can be missing and the
 * account's then takes its place.
 */
interface YourPagesProps {
  pages: { name: string } & Pick<MyProfile, 'handle' | 'avatarKey' | 'communities'>;
}

/** Every page that strangers can open: the creator's own, then those of the communities. */
export function YourPages({ pages }: YourPagesProps) {
  const { c } = useTheme();
  const router = useWarmRouter();
  const { home, profile } = useStrings();
  // Drops one slash from the end of the base, so that a base with or without it gives a single
  // slash before the handle.
  const addressOf = (handle: string) => `${WEB_URL.replace(/\/$/, '')}/${handle}`;
  // Spreading an empty list, or returning one from flatMap, leaves no gap for a page without a
  // handle: a creator with a handle and two communities, one of them without, gets two entries.
  // `key` does double duty, as React's key and as the `target` of the share card, so 'profile' and
  // the community ids are also values that route receives.
  const entries = [
    ...(pages.handle
      ? [
          {
            key: 'profile',
            title: profile.profilePage,
            name: pages.name,
            address: addressOf(pages.handle),
            avatarKey: pages.avatarKey,
            shape: 'disc' as const,
            hue: null,
            meta: null,
          },
        ]
      : []),
    ...pages.communities.flatMap(({ id, name, handle, memberCount, avatarKey, theme }) =>
      handle
        ? [
            {
              key: id,
              title: name,
              name,
              address: addressOf(handle),
              avatarKey,
              shape: 'tile' as const,
              hue: theme,
              meta: home.members(memberCount),
            },
          ]
        : [],
    ),
  ];
  // With no entries the heading goes too, so it never stands over an empty card.
  if (entries.length === 0) return null;
  // The hairline is drawn above each entry but the first. `meta` is null for the creator's own
  // page, and filtering it out avoids a dot with nothing after it. The button titles repeat in
  // each entry, so their labels add the page's title for screen readers. A share that is rejected
  // is dropped without a message; the catch keeps it from becoming an unhandled rejection.
  return (
    <View style={{ gap: 8 }}>
      <Text role="heading" style={[typeStyle('micro'), { color: c.ink3 }]}>
        {profile.pages}
      </Text>
      <Card kind="list">
        {entries.map(({ key, title, name, address, avatarKey, shape, hue, meta }, at) => (
          <View key={key}>
            {at > 0 ? <Hair /> : null}
            <View style={styles.entry}>
              <View style={styles.line}>
                <Avatar
                  name={name}
                  uri={publicAssetUrl(avatarKey)}
                  size={38}
                  shape={shape}
                  hue={hue}
                  primary
                />
                <View style={styles.words}>
                  <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
                    {title}
                  </Text>
                  <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
                    {[shownUrl(address), meta].filter(Boolean).join(' · ')}
                  </Text>
                </View>
              </View>
              <View style={styles.buttons}>
                <Button
                  variant="mini"
                  icon="eye"
                  title={profile.preview}
                  aria-label={`${profile.preview}, ${title}`}
                  onPress={() => previewLink(address, c.sheet)}
                />
                <Button
                  variant="mini"
                  icon="image"
                  title={profile.pageCard}
                  aria-label={`${profile.pageCard}, ${title}`}
                  onPress={() => router.push(toHref(`/(app)/growth/share-card?target=${key}`))}
                />
                <Button
                  variant="mini"
                  icon="share-2"
                  title={profile.pageShare}
                  aria-label={`${profile.pageShare}, ${title}`}
                  onPress={() =>
                    void shareOrCopy({
                      message: home.shareMessage(name, address),
                      url: address,
                      title: name,
                    }).catch(() => undefined)
                  }
                />
              </View>
            </View>
          </View>
        ))}
      </Card>
    </View>
  );
}

/**
 * The words may shrink below their natural width, so long titles and addresses are cut to one
 * line. The three buttons wrap onto a second line where the card is narrow.
 */
const styles = StyleSheet.create({
  entry: { padding: 14, gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
