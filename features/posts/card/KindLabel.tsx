import type { GroupMessage, MessageKind } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { CardLabel } from '@/kit/cards/nicheCard';

import { useChatColours } from '@/kit/chat/useChatColours';

const icons: Partial<Record<MessageKind, KitIconName>> = {
  topic: 'chat',
  look: 'sparkle',
  recipe: 'utensils',
  itinerary: 'map',
  horoscope: 'moon',
  challenge: 'trophy',
  job_alert: 'briefcase',
  market_note: 'chart',
  deal: 'tag',
  offer: 'ticket',
};

/** What kind of thing a post is; nothing for plain words and files. */
export function KindLabel({ kind }: Pick<GroupMessage, 'kind'>) {
  const { gammaChat } = useStrings();
  const { tintInk } = useChatColours();
  const words: Partial<Record<string, string>> = { ...gammaChat.card, offer: gammaChat.kind.offer };
  const [icon, text] = [icons[kind], words[kind]];
  return icon && text ? <CardLabel icon={icon} text={text} tone={tintInk} /> : null;
}
