import { useQuery } from '@tanstack/react-query';
import { Stack as Route } from 'expo-router';
import { type ReactNode, useState } from 'react';

import { isNotAllowed } from '@/core/api/isNotAllowed';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import {
  accessRequestsQuery,
  communityReportsQuery,
  moderationAppealsQuery,
  moderationQueueQuery,
} from '@/core/queries/studio';
import { useScreenPoll } from '@/core/realtime/polling';
import { BesideTools } from '@/features/studio/BesideTools';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { CreatorFilterChips } from '@/kit/creatorTools/CreatorFilterChips';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { StillRows } from '@/kit/press/StillRows';
import { NoRight } from '@/kit/states/NoRight';
import { usePaneBack } from '@/shell/usePaneBack';

import { AppealsLane } from './appeals/AppealsLane';
import { HeldLane } from './held/HeldLane';
import { type DeskLane, moderationLanes, tabFromParam } from './lanes';
import { ReportsLane } from './reports/ReportsLane';
import { OrdersLane } from './requests/OrdersLane';
import { begunIn, type ReplyDrafts } from './requests/replyDrafts';
import { RequestsLane } from './requests/RequestsLane';
import { Reviewed } from './Reviewed';
import { PhrasesLane } from './rules/PhrasesLane';
import { ruleLines } from './rules/ruleDrafts';
import { RulesLane } from './rules/RulesLane';
import { useRuleDrafts } from './rules/useRuleDrafts';

export interface ModerationQueueProps {
  communityId: string;
  /** The lane that the address asks for. */
  tab?: string;
  /** Draws the lanes into a page of its own; without it the desk is a tool's page. */
  frame?: (lanes: ReactNode, onRules?: () => void) => ReactNode;
}

/** The first one that a person may work on is open from the start. */
const LANES: readonly DeskLane[] = ['queue', 'requests', 'rules', 'help'];

/** What colleagues decide makes no news. */
const POLL_MS = 30_000;

/** Everything that waits for the team of one community. */
export function ModerationQueueBody({ communityId, tab, frame }: ModerationQueueProps) {
  const {
    convModeration,
    manageTab: { held },
    modq,
  } = useStrings();
  const may = useMay(communityId);
  const leave = usePaneBack();
  const reviews = may('moderation.review');
  const letsIn = may('members.manage');
  const mayRule = may('moderation.rules');
  const opens = {
    queue: reviews,
    appeals: reviews,
    reports: reviews,
    requests: letsIn,
    rules: mayRule,
    phrases: mayRule,
    help: may('orders.manage'),
  } satisfies Record<DeskLane, boolean>;
  const first = LANES.find((each) => opens[each]) ?? 'queue';
  const [chosen, setLane] = useState(tabFromParam(tab) ?? first);
  const lane = opens[chosen] ? chosen : first;
  const rules = useRuleDrafts(communityId, mayRule);
  const [drafts, setDrafts] = useState<ReplyDrafts>({});
  useLeaveGuard(rules.isChanged && rules.drafts, { unsaved: begunIn(drafts).length > 0 });
  const refetchInterval = useScreenPoll(POLL_MS);
  const queue = useQuery({ ...moderationQueueQuery(communityId), enabled: reviews, refetchInterval });
  const appeals = useQuery({ ...moderationAppealsQuery(communityId), enabled: reviews, refetchInterval });
  const reports = useQuery({ ...communityReportsQuery(communityId), enabled: reviews, refetchInterval });
  const requests = useQuery({ ...accessRequestsQuery(communityId), enabled: letsIn, refetchInterval });

  const over: Partial<Record<DeskLane, () => ReactNode>> = {
    rules: () => <RulesLane {...{ communityId, rules }} onPhrases={() => setLane('phrases')} />,
    phrases: () => <PhrasesLane communityId={communityId} />,
    help: () => <OrdersLane {...{ communityId, drafts, setDrafts }} />,
  };
  const back: Partial<Record<DeskLane, DeskLane>> = { phrases: 'rules', help: 'requests' };
  const behind = back[lane] ?? first;
  const step = opens[behind] && behind !== lane ? () => setLane(behind) : undefined;
  const above = over[lane]?.();
  // On the tab it stands above the person's other tools, unless it lies over something.
  if (above && !(frame && !step))
    return (
      <BesideTools communityId={frame ? null : communityId}>
        {frame ? null : <Route.Screen options={{ headerShown: false }} />}
        <Reviewed communityId={communityId} onStep={step} onLeave={leave}>
          {above}
        </Reviewed>
      </BesideTools>
    );

  const onRules = mayRule ? () => setLane('rules') : undefined;
  const lines = mayRule && rules.drafts ? ruleLines(rules.drafts, held) : [];
  const shown: Partial<Record<DeskLane, ReactNode>> = {
    queue: reviews && <HeldLane {...{ communityId, onRules }} rules={lines} />,
    appeals: reviews && <AppealsLane communityId={communityId} />,
    reports: reviews && <ReportsLane communityId={communityId} />,
    requests: letsIn && <RequestsLane {...{ communityId, drafts }} onOrders={() => setLane('help')} />,
  };
  const rows: Partial<Record<DeskLane, string[]>> = {
    queue: queue.data?.map(({ decision }) => decision.id),
    appeals: appeals.data?.map(({ id }) => id),
    reports: reports.data?.map(({ targetId }) => targetId),
    requests: requests.data?.map(({ id }) => id),
  };
  const chips = moderationLanes(
    {
      held: held.noteHeld,
      appeals: held.noteAppeals,
      reports: held.noteReports,
      requests: modq.joinsShort,
    },
    {
      held: queue.data?.length,
      appeals: appeals.data?.length,
      reports: reports.data?.filter(({ message }) => message).length,
      requests: requests.data?.length,
    },
    { reports: isNotAllowed(reports.error) || !reviews, requests: isNotAllowed(requests.error) || !letsIn },
  );
  const open = chips.filter(({ key }) => opens[key]);
  const lanes = (
    <Stack>
      {open.length > 0 ? <CreatorFilterChips options={open} value={lane} onChange={setLane} /> : null}
      {shown[lane] ? (
        <StillRows key={lane} rows={rows[lane]}>
          {shown[lane]}
        </StillRows>
      ) : (
        above || (frame ? null : <NoRight />)
      )}
    </Stack>
  );
  if (frame) return frame(lanes, onRules);
  return (
    <ManagePage
      title={modq.title}
      communityId={communityId}
      right={
        onRules && (
          <TopButton
            kitIcon="sliders"
            label={convModeration.manageSafe11.labelOpenSafety}
            onPress={onRules}
          />
        )
      }
    >
      {lanes}
    </ManagePage>
  );
}
