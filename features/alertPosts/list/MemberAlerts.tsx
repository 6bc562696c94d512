import { useRef } from 'react';

import type { AlertKind } from '@/contract/alertPosts';
import { useMine } from '@/core/communities/useMine';
import { firstName } from '@/core/format/firstName';
import { hideToast, showToast, useToasts } from '@/kit/dialogs/showToast';
import { SubTop } from '@/kit/top/SubTop';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';

import { AlertsMemberList, type ListToast } from './AlertsMemberList';

interface MemberAlertsProps {
  communityId: string;
  kind: AlertKind;
  /** The community's. */
  name: string;
  title: string;
}

/** A member's page of the alerts of a community that posts one kind. */
export function MemberAlerts({ communityId, kind, name, title }: MemberAlertsProps) {
  const back = usePaneBack();
  const creator = useMine(communityId)?.creatorName;
  const mine = useRef<string | null>(null);
  function show(toast: ListToast | null) {
    // Notices of others stay where they are.
    if (!toast && mine.current !== null && useToasts.getState().shown?.text === mine.current) hideToast();
    mine.current = toast?.text ?? null;
    if (toast)
      showToast(toast.text, {
        icon: 'bell',
        tone: 'done',
        action: { label: toast.action, run: toast.onAction },
      });
  }
  return (
    <ProgramActionScreen top={<SubTop title={title} subtitle={name} onBack={back} />}>
      <AlertsMemberList
        communityId={communityId}
        kind={kind}
        creatorName={firstName(creator ?? name)}
        onToast={show}
      />
    </ProgramActionScreen>
  );
}
