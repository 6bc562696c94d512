/*
 * Shows a community's rules before joining and lets the join go ahead once they are accepted. The
 * community's public page is read while the sheet is open, and until rules are there the body
 * shows the state of that read. The sheet doesn't join by itself: onJoin does, and busy reports
 * its progress.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { AcceptRules } from '@/auth/join/AcceptRules';
import { ruleLines, ruleParts } from '@/auth/join/rules';
import type { WhatsOnCard } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { StepLine } from '@/kit/rows/StepLine';
import { Sheet } from '@/kit/sheet/Sheet';
import { ListState } from '@/kit/states/ListState';

interface RulesBeforeJoinSheetProps {
  open: boolean;
  community: WhatsOnCard['community'];
  busy: boolean;
  onJoin: () => void;
  onClose: () => void;
}

export function RulesBeforeJoinSheet({ open, community, busy, onJoin, onClose }: RulesBeforeJoinSheetProps) {
  const { discover, whatsOn } = useStrings();
  const page = useQuery({ ...publicCommunityQuery(community.handle), enabled: open });
  // Kept for as long as the component stays mounted, so closing and reopening leaves it as it was.
  // The key given in useJoinFlow starts it afresh for another community.
  const [accepted, setAccepted] = useState(false);
  const [missed, setMissed] = useState(false);
  const rules = ruleLines(page.data?.rules);
  // Without rules there is nothing to accept, and the button joins directly. With rules
  // unaccepted, the press only sets missed, which AcceptRules receives. The button itself appears
  // once the page has been read, so nobody can join before it is known whether there are rules.
  const mustAccept = rules.length > 0 && !accepted;
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={whatsOn.joinTitle(community.name)}
      subtitle={rules.length > 0 ? discover.rules : undefined}
      footer={
        page.data && (
          <Button
            title={discover.join}
            loading={busy}
            onPress={mustAccept ? () => setMissed(true) : onJoin}
          />
        )
      }
    >
      {rules.length > 0 ? (
        <>
          <StepLine steps={rules.map((rule) => ({ ...ruleParts(rule), state: 'next' }))} />
          <AcceptRules accepted={accepted} missed={missed} onChange={setAccepted} />
        </>
      ) : (
        <ListState query={page} bare />
      )}
    </Sheet>
  );
}
