/*
 * Picks the words of a warning pill for a post that is held back, by who holds it and whose post
 * it is.
 */
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { useMine } from '@/core/communities/useMine';
import { useAiHold } from '../useAiHold';
import { EventPill } from '@/kit/marks/EventPill';

interface HeldPillProps {
  communityId?: string;
  mine: boolean;
  messageId: string;
}

/** Says why a post is not out yet. */
export function HeldPill({ communityId, mine, messageId }: HeldPillProps) {
  const strings = useStrings();
  const byModel = useAiHold(communityId, messageId, mine);
  const community = useMine(communityId);
  const creator = mine ? firstName(community?.creatorName) : '';
  // The model's hold goes first. Another's post leaves the name empty, so it falls to the general
  // text.
  const text = byModel
    ? strings.chatLines.held.member.pill
    : creator
      ? strings.chatLines.trust.heldPill(creator)
      : strings.postLines.held;
  return <EventPill warn icon="clock" text={text} />;
}
