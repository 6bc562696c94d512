/*
 * Leads the team from a member's sheet through the matching question to the act itself. `asked`
 * holds who is meant and which step is open, and `layer` is drawn from it, so that one dialog
 * shows at a time. `run` closes the layer and starts the mutation, which goes through warnMember
 * for a warning and through changeMember for the rest. A toast tells how it ended, and the
 * community's members are then read again.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';

import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { membersKey } from '@/core/queries/members';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

import { changeMember } from '../acts/changeMember';
import { warnMember } from '../acts/warnMember';
import { BanDialog, RemoveMemberDialog, WarnDialog } from './MemberDialogs';
import { MemberMoreSheet, type MemberPick } from './MemberMoreSheet';

export interface ActedOn {
  membershipId: string;
  name: string;
  heldCount: number;
  /** The post that it is for. */
  messageId?: string;
  /** Runs once the member is out of the community. */
  onGone?: () => void;
}

interface Asked extends ActedOn {
  /**
   * Mute is missing, because it runs straight from the sheet.
   */
  step: 'sheet' | Exclude<MemberPick, 'mute'>;
  /** What a warning said that could not be sent. */
  text?: string;
}

/**
 * Leads from an act to the words that say it is done: `ban` gives `words.banned(name)`.
 */
const DONE = { mute: 'muted', warn: 'warned', remove: 'removed', ban: 'banned' } as const;

/** What the team can do with one member, asked step by step. Draw `layer` on the page. */
export function useMemberActs(communityId: string) {
  const client = useQueryClient();
  const words = useStrings().manageTab.held;
  const community = useMine(communityId);
  const [asked, setAsked] = useState<Asked | null>(null);
  const close = () => setAsked(null);

  const act = useMutation({
    async mutationFn({ who, action, text }: { who: ActedOn; action: MemberPick; text?: string }) {
      // `||` and not `??`: a warning that was emptied goes out with the standard words.
      if (action === 'warn') await warnMember(communityId, who.membershipId, text || words.warnStart);
      else await changeMember(communityId, who.membershipId, action, { messageId: who.messageId });
    },
    onSuccess(_, { who, action }) {
      showToast(words[DONE[action]](who.name), { icon: 'check' });
      // After a mute or a warning the member is still there, so `onGone` doesn't run.
      if (action === 'ban' || action === 'remove') who.onGone?.();
    },
    onError(error, { who, action, text }) {
      showToast(error, { tone: 'failed' });
      // The dialog closed before sending, so its text would be lost. It opens again with that
      // text, unless something else has been opened meanwhile, which `??` leaves in place.
      if (action === 'warn') setAsked((open) => open ?? { ...who, step: 'warn', text });
    },
    // Also after a failure: the change may have arrived although its answer did not.
    onSettled: () => void client.invalidateQueries({ queryKey: membersKey(communityId) }),
  });
  // Closes before it sends, so that the same dialog can't send twice.
  function run(who: ActedOn, action: MemberPick, text?: string) {
    close();
    act.mutate({ who, action, text });
  }

  let layer: ReactNode = null;
  if (asked?.step === 'sheet')
    layer = (
      <MemberMoreSheet
        {...asked}
        communityId={communityId}
        communityName={community?.name ?? ''}
        onClose={close}
        onPick={(action) => (action === 'mute' ? run(asked, action) : setAsked({ ...asked, step: action }))}
      />
    );
  if (asked?.step === 'warn')
    layer = (
      <WarnDialog
        name={asked.name}
        initial={asked.text ?? words.warnStart}
        onSend={(text) => run(asked, 'warn', text)}
        onCancel={close}
      />
    );
  if (asked?.step === 'remove')
    layer = (
      <RemoveMemberDialog
        name={asked.name}
        communityName={community?.name ?? ''}
        onRemove={() => run(asked, 'remove')}
        onCancel={close}
      />
    );
  if (asked?.step === 'ban')
    layer = (
      <BanDialog
        name={asked.name}
        onBan={() => run(asked, 'ban')}
        onRemove={() => run(asked, 'remove')}
        onCancel={close}
      />
    );
  return {
    layer,
    open: (who: ActedOn) => setAsked({ ...who, step: 'sheet' }),
    // Skips the sheet and starts with the question about the ban.
    askBan: (who: ActedOn) => setAsked({ ...who, step: 'ban' }),
  };
}
