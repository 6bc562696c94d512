/*
 * Loads and lists the people who have seen one post, in a sheet that is open while there is a
 * `messageId`. The query runs only with an id, and its answer feeds both the subtitle's count and
 * the rows. While there are no people to list, `ListState` takes over with the query, a skeleton
 * and the words for an empty list. The note at the bottom is there in either case.
 */
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { feedKey } from '@/core/queries/keys';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { FirstRows } from '@/kit/list/FirstRows';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { ListState } from '@/kit/states/ListState';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface SeenSheetProps {
  communityId: string;
  groupId: string;
  /**
   * Null closes the sheet, so the parent opens it by setting an id and should clear it in
   * `onClose`.
   */
  messageId: string | null;
  onClose: () => void;
}

/** Who has read a group up to one post. */
export function SeenSheet({ communityId, groupId, messageId, onClose }: SeenSheetProps) {
  const { c } = useTheme();
  const { chat } = useStrings();
  const { seen } = chat;
  // The key starts with the group's feed key, so invalidating that key as a prefix reaches this
  // list too. The `!` on `messageId` relies on `enabled`, which keeps the query from running while
  // it is null.
  const query = useQuery({
    queryKey: [...feedKey(groupId), messageId, 'seen'],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/seen', {
          params: { path: { communityId, groupId, messageId: messageId! } },
        }),
      ),
    enabled: messageId !== null,
  });
  if (messageId === null) return null;
  const { data } = query;
  // Empty both before the answer and when nobody has seen the post; `ListState` gets the query to
  // tell these apart.
  const people = data?.people ?? [];
  return (
    <Sheet open onClose={onClose} title={seen.title} subtitle={data && seen.sub(data.count)}>
      <View style={{ gap: 14 }}>
        {people.length ? (
          <FirstRows rows={people}>
            {(shown) => (
              <Card kind="list" divided>
                {shown.map(({ membershipId, displayName, alias, avatarKey }) => (
                  <Row
                    key={membershipId}
                    leading={
                      <PersonPhoto name={displayName || alias} uri={publicAssetUrl(avatarKey)} size={36} />
                    }
                    title={displayName || alias}
                    meta={displayName ? alias : undefined}
                  />
                ))}
              </Card>
            )}
          </FirstRows>
        ) : (
          <ListState
            bare
            query={query}
            skeleton={<SkeletonRows count={2} circle />}
            empty={<Text style={[typeStyle('meta'), { color: c.meta }]}>{seen.empty}</Text>}
          />
        )}
        <Note kitIcon="info" text={seen.note} />
      </View>
    </Sheet>
  );
}
