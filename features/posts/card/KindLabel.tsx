/*
 * Puts an icon and a word above a post, looked up by its kind.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { postKind } from '@/core/posts/postKinds';
import { CardLabel } from '@/kit/cards/CardLabel';

import { useChatColours } from '@/kit/chat/useChatColours';

/** What kind of thing a post is; nothing for plain words and files. */
export function KindLabel({ kind }: Pick<GroupMessage, 'kind'>) {
  const { gammaChat } = useStrings();
  const { tintInk } = useChatColours();
  // The offer's word comes last and so wins over one in the card words. A kind without a word or
  // icon draws nothing.
  const words: Partial<Record<string, string>> = { ...gammaChat.card, offer: gammaChat.kind.offer };
  const [icon, text] = [postKind(kind).icon, words[kind]];
  return icon && text ? <CardLabel icon={icon} text={text} tone={tintInk} /> : null;
}
