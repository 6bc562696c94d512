/*
 * Lays out a paid question with a title, a description and a foot that opens it. Title, texts and
 * price come from the data, but the face comes from the community the card is shown in. The two
 * are matched by community id before that face is used, and otherwise a chat icon fills the same
 * 52-point space.
 */
import { useStrings } from '@/core/locale/useStrings';
import { PersonPhoto } from '@/kit/people/PersonPhoto';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubThumb } from '../../kit/pictures/HubThumb';
import { HubMeta } from '../../kit/text/HubHead';
import { HubTop } from '../../kit/text/HubTop';
import { useHubCommunityId, useHubCreator } from '../../kit/useHubCreator';
import { V7Foot } from '../../kit/v7/V7Blocks';

export interface ConsultData {
  communityId: string;
  title: string;
  description?: string | null;
  line?: string | null;
  price?: string | null;
}

/** A paid question to the creator. The face shows only at home: a link may lead to another community's creator. */
export function ConsultChannel({ data, onOpen }: HubBodyProps<ConsultData>) {
  const words = useStrings().offers.hubV7B;
  const { name, photo } = useHubCreator();
  // False as well while the current community is unknown, since no id then equals the card's. A
  // matching community without a creator name also falls back to the icon.
  const atHome = useHubCommunityId() === data.communityId;
  return (
    <>
      <HubTop
        head={{ kicker: words.consult, title: data.title, line: data.line }}
        gap={10}
        thumb={
          atHome && name ? (
            <PersonPhoto name={name} uri={photo} size={52} />
          ) : (
            <HubThumb icon="chat" size={52} />
          )
        }
      >
        <HubMeta text={data.description} lines={3} />
      </HubTop>
      <V7Foot price={data.price} action={{ title: words.startConsult, icon: 'chat', onPress: onOpen }} />
    </>
  );
}
