/*
 * Lists the public address of the person and of each community, with sharing where an address
 * exists. For a person without a handle it fetches a suggestion, shows the address that would
 * result, and offers to claim it; a failed claim is explained below that row. Nothing is drawn
 * until the profile is there, communities included, though they arrive as a prop.
 */
import { useQuery } from '@tanstack/react-query';
import { Fragment } from 'react';
import { View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { profileQuery } from '@/core/queries/me';
import { useAuth } from '@/core/session/useAuth';
import { Card } from '@/kit/cards/Card';
import { Avatar } from '@/kit/people/Avatar';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { pageUrlOf } from '@/shell/menu/linkPage';

import { LinkLineRow } from './LinkLine';
import { useClaimHandle, useHandleSuggestion } from './useHandle';

/**
 * Callers need just an id and a name; a community without a handle is still listed, but with no
 * address to share.
 */
type ShownCommunity = Pick<MyCommunity, 'id' | 'name'> &
  Partial<Pick<MyCommunity, 'handle' | 'avatarKey' | 'theme' | 'niche'>>;

interface YourLinksCardProps {
  communities: ShownCommunity[];
  /** With the person's own page. */
  withSelf?: boolean;
}

/** The public addresses of a person and their communities. */
export function YourLinksCard({ communities, withSelf = true }: YourLinksCardProps) {
  const { c } = useTheme();
  const { linkPage } = useStrings();
  const explain = useErrorText();
  const profile = useQuery(profileQuery()).data;
  const account = useAuth((auth) => auth.session?.account);
  // Using || skips empty strings too, so a blank profile name gives way to the account's.
  const name = profile?.displayName || account?.displayName || '';
  // An unloaded profile does not count as lacking a handle. Otherwise a suggestion would be
  // requested for people who already have one.
  const isNobodys = profile !== undefined && !profile.handle;
  // The second argument holds back the suggestion unless the person's own row is shown and a
  // handle is really missing.
  const suggestion = useHandleSuggestion(name, withSelf && isNobodys);
  const claim = useClaimHandle();
  if (!profile) return null;
  const suggested = suggestion.data;
  // This may be an address that is only suggested, which is why the share message below also
  // requires profile.handle: nobody should send out a link that is not yet theirs.
  const url = pageUrlOf(profile.handle || suggested);
  return (
    <Card kind="list">
      {withSelf ? (
        <LinkLineRow
          lead={<CreatorAvatar name={name} uri={publicAssetUrl(profile.avatarKey)} size={36} />}
          title={linkPage.you}
          url={url}
          shareMessage={profile.handle && url ? linkPage.shareMine(url) : null}
          claim={
            isNobodys
              ? {
                  ready: Boolean(suggested),
                  busy: claim.isPending || suggestion.isFetching,
                  // Does nothing until a suggestion has arrived, matching ready above.
                  onPress: () => suggested && claim.mutate(suggested),
                }
              : null
          }
        />
      ) : null}
      {claim.error ? (
        <Text
          role="alert"
          variant="caption"
          tone="danger"
          style={{ paddingHorizontal: 14, paddingBottom: 12 }}
        >
          {explain(claim.error)}
        </Text>
      ) : null}
      {communities.map((community, at) => {
        // Without an address the row gets a claim that is never ready and does nothing when
        // pressed, as a community's handle cannot be claimed here.
        const address = pageUrlOf(community.handle);
        // A line is drawn above each community except one that opens the card: with withSelf off,
        // the first has nothing to be parted from.
        return (
          <Fragment key={community.id}>
            {withSelf || at > 0 ? <View style={{ height: 1, backgroundColor: c.hairline }} /> : null}
            <LinkLineRow
              lead={
                <Avatar
                  uri={publicAssetUrl(community.avatarKey)}
                  name={community.name}
                  niche={community.niche}
                  hue={community.theme}
                  size={36}
                />
              }
              title={community.name}
              url={address}
              shareMessage={address && linkPage.shareCommunity(community.name, address)}
              claim={address ? null : { ready: false, busy: false, onPress: () => undefined }}
            />
          </Fragment>
        );
      })}
    </Card>
  );
}
