import type { ConsultSession } from '@/contract/consults';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { threadHref } from '@/features/inbox/inboxHrefs';
import { openThreadWith } from '@/features/inbox/tools/useMessageMember';
import { inboxDraftKey } from '@/features/posts/writing/textDrafts';
import { addToField, useFieldText, useTypedText } from '@/features/posts/writing/useTypedText';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { useRouterHere } from '@/shell/useRouterHere';

export const adviserWordsKey = (sessionId: string) => `consult.${sessionId}`;

interface UnsentWordsProps {
  communityId: string;
  session: ConsultSession;
  /** The member's first name. */
  first: string;
}

/** The adviser was still writing when the chat ended: the words may go to the member's inbox thread instead. */
export function UnsentWords({ communityId, session, first }: UnsentWordsProps) {
  const { chatLines, convConsult } = useStrings();
  const router = useRouterHere();
  const mayWrite = useMay(communityId)('inbox.manage');
  const typed = useTypedText(adviserWordsKey(session.id));
  const text = useFieldText(typed).trim();
  const { membershipId } = session.member;
  const write = useMutation({
    async mutationFn(to: string) {
      const { threadId } = await openThreadWith(communityId, to);
      await addToField(inboxDraftKey(threadId), text);
      return threadId;
    },
    onSuccess(threadId) {
      typed.set('');
      router.push(threadHref(communityId, threadId));
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  if (!text) return null;
  return (
    <Note
      tone="gold"
      kitIcon="edit"
      title={chatLines.chatStates.notSentTitle}
      text={text}
      action={
        membershipId && mayWrite ? (
          <Button
            variant="mini"
            title={convConsult.chat.place(first)}
            loading={write.isPending}
            onPress={() => write.mutate(membershipId)}
          />
        ) : undefined
      }
    />
  );
}
