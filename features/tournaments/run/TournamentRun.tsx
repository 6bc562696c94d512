/*
 * Holds the editing state of the creator's page and picks the layout that draws it. The action bar
 * is built here once and handed to either layout.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';

import type { Tournament } from '@/contract/tournaments';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { useWideKind } from '@/kit/layout/windowKind';
import { toHref } from '@/shell/toHref';

import { TournamentManagePhone } from './TournamentManagePhone';
import { TournamentWide } from './TournamentWide';
import { useRunning } from './useRunning';

interface TournamentRunProps {
  communityId: string;
  t: Tournament;
  top: ReactNode;
}

/** The creator's page. What was typed outlives a window that changes its size. */
export function TournamentRun({ communityId, t, top }: TournamentRunProps) {
  const router = useRouter();
  const { run } = useStrings().tournaments;
  // Called above the layouts, so its state stays when one of them is swapped for the other.
  const running = useRunning(communityId, t);
  // The two are different component types, so crossing the width unmounts one and mounts the
  // other. State kept inside them, such as a half-typed reason for a disqualification, is lost
  // then.
  const Page = useWideKind() === 'phone' ? TournamentManagePhone : TournamentWide;
  return (
    <Page
      communityId={communityId}
      t={t}
      top={top}
      running={running}
      bar={
        <ButtonRow>
          <Button
            variant="secondary"
            title={run.edit}
            onPress={() => router.push(toHref(`/community/${communityId}/tournaments/new?edit=${t.id}`))}
          />
          <Button
            title={run.save}
            loading={running.isSaving}
            disabled={!running.isChanged}
            whyNot={running.whyNot}
            onPress={running.save}
          />
        </ButtonRow>
      }
    />
  );
}
