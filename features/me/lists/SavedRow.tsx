/*
 * Draws one saved item as a row with a picture, a title, a line of facts and a bookmark button. A
 * tap on the row calls onOpen, while the button and a long press both call onMenu, each with the
 * item. Because of memo, a row is skipped when its props are unchanged, which helps only as long
 * as the parent passes the same functions again.
 */
import { memo } from 'react';

import type { SavedItem } from '@/contract/saves';
import { useDay } from '@/core/clock/useTimely';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { chatTime } from '@/core/format/chatTime';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import { KitIcon } from '@/kit/icons/KitIcon';
import { GroupMark } from '@/kit/people/GroupMark';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { logoOf, toneOf } from '@/shell/communities/communityLook';

interface SavedRowProps {
  item: SavedItem;
  /** Says that its time is that of the saving. */
  first: boolean;
  /**
   * Missing when the item's community is not found among those of the person; the row then depends
   * on what the item itself carries.
   */
  community?: MyCommunity;
  onOpen: (item: SavedItem) => void;
  onMenu: (item: SavedItem) => void;
}

/** Something that was put aside, with whose it is and where it lives. */
export const SavedRow = memo(function SavedRow({ item, first, community, onOpen, onMenu }: SavedRowProps) {
  const { c } = useTheme();
  const { chatMedia, shell } = useStrings();
  const { saved } = shell;
  const { kind, id, where, groupId, pricePaise } = item;
  const title = localPreview(item.title, chatMedia) ?? '';
  // The name on the item wins over that of the community. It also decides the picture: with a name
  // the row shows a photo, without one the mark of the group.
  const creator = item.creatorName ?? community?.creatorName;
  const time = chatTime(item.savedAt, undefined, useDay());
  // Parts that are missing drop out before the join, so no stray dot remains: without creator and
  // price, the line is just the place and the time. The price is compared with null and not tested
  // for truth, so a price of 0 is still shown.
  const meta = [
    creator && firstName(creator),
    where,
    pricePaise !== null && rupees(pricePaise),
    first ? saved.savedOn(time) : time,
  ];
  return (
    <Row
      big
      wrap
      leading={
        creator ? (
          <PersonPhoto name={creator} uri={publicAssetUrl(item.creatorAvatarKey)} size={48} />
        ) : (
          <GroupMark
            name={where}
            size={48}
            tone={toneOf(groupId ?? id)}
            badgeUri={community && logoOf(community)}
          />
        )
      }
      title={kind === 'consult' ? saved.chatWith(title) : title}
      meta={meta.filter(Boolean).join(' · ')}
      right={
        <Press role="button" aria-label={saved.more(title)} hitSlop={8} onPress={() => onMenu(item)}>
          <KitIcon name="bookmark" size={22} color={c.ink} />
        </Press>
      }
      onPress={() => onOpen(item)}
      onLongPress={() => onMenu(item)}
    />
  );
});
