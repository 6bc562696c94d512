/*
 * Shows the creator-side cautions of a chat as one gold note with a single button. A caution about
 * a missing registration number keeps the note up and sends the person to add one; otherwise the
 * note stays only until its tip is dismissed.
 */
import { useRouter } from 'expo-router';

import type { ComplianceNotice } from '@/contract/compliance';
import { useStrings } from '@/core/locale/useStrings';
import { SEBI_RULE } from '@/core/posts/postKinds';
import { useAuth } from '@/core/session/useAuth';
import { useTip } from '../writing/useTip';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { toHref } from '@/shell/toHref';

import { cautionsOfChat } from './noticeRules';
import { useNoticeText } from './useNoticeText';

interface ChatCautionsProps {
  communityId: string;
  notices: readonly ComplianceNotice[];
}

/** Tells those who write for the creator once what they must mind, and for as long as a registration is missing. */
export function ChatCautions({ communityId, notices }: ChatCautionsProps) {
  const router = useRouter();
  const { add, gotIt } = useStrings().postNotices;
  const textOf = useNoticeText();
  const accountId = useAuth(({ session }) => session?.account.id) ?? 'guest';
  // The key holds both community and account, so dismissing the note in one community leaves it up
  // in another.
  const tip = useTip(`disclaimer.${communityId}.${accountId}`);
  const cautions = cautionsOfChat(notices);
  const isMissing = cautions.some(({ rule, params }) => rule === SEBI_RULE && !params.number);
  // A missing number outweighs a dismissed tip. The hooks stand above this return, so they run in
  // the same order on each render.
  if (!cautions.length || !(isMissing || tip.shown)) return null;
  const answer = isMissing ? () => router.push(toHref('/credentials/new?type=sebi_ra')) : tip.dismiss;
  return (
    <Note
      tone="gold"
      kitIcon="shield"
      text={cautions.map(textOf).join(' ')}
      action={
        <Button variant="mini" miniTone="w" full={false} title={isMissing ? add : gotIt} onPress={answer} />
      }
    />
  );
}
