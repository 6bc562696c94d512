/*
 * Loads one alert and shows a skeleton, a failure or the alert itself. For a loaded alert, the
 * right to post in its group decides between the detail body for staff and the member's page. One
 * set of actions is created here and handed to the top buttons, the footer, the staff body and the
 * deal menu, so they share the same pending states. While the viewer reads the group, its realtime
 * channel invalidates the community's alerts and thereby refreshes the open page.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { AlertPost } from '@/contract/alertPosts';
import { ApiError } from '@/core/api/api';
import { useMine } from '@/core/communities/useMine';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { deadlineOf } from '@/core/posts/deadlineOf';
import { alertQuery, alertsKey } from '@/core/queries/alertPosts';
import { channels } from '@/core/realtime/channels';
import { useChannelInvalidation } from '@/core/realtime/useChannel';
import { TopButton } from '@/kit/buttons/TopButton';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { useNow } from '@/kit/useNow';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';

import { useAlertKinds, useCanPostAlerts } from '../alertKinds';
import { useAlertActions } from '../useAlertActions';
import { useReadsGroup } from '../useReadsGroup';
import { AlertDetailBody } from './AlertDetailBody';
import { AlertFooter, hasFooter } from './AlertFooter';
import { AlertMemberPage } from './AlertMemberPage';
import { DealMenu } from './DealMenu';

interface AlertScreenProps {
  communityId: string;
  messageId: string;
}

/** One alert: for members something to act on, for those who post alerts something to look after. */
export function AlertScreen({ communityId, messageId }: AlertScreenProps) {
  const back = usePaneBack();
  const { title } = useAlertKinds(communityId);
  const { data: alert, error, refetch } = useQuery(alertQuery(communityId, messageId));
  // A failed refetch leaves the earlier data in the query, so data and error can both be set. A
  // 404 overrides that data and shows the failure, while any other error keeps the alert on
  // screen.
  const isGone = error instanceof ApiError && error.status === 404;
  if (alert && !isGone) return <OpenAlert alert={alert} communityId={communityId} />;
  return (
    <ProgramActionScreen top={<SubTop title={title} onBack={back} />}>
      {error ? (
        <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
      ) : (
        <SkeletonList variant="row" count={4} />
      )}
    </ProgramActionScreen>
  );
}

/**
 * Kept apart from AlertScreen so that its hooks run only with a loaded alert and can use its
 * groupId without checks.
 */
function OpenAlert({ alert, communityId }: { alert: AlertPost; communityId: string }) {
  const back = usePaneBack();
  const words = useStrings().alertPosts;
  const staff = useCanPostAlerts(communityId, alert.groupId);
  // What is over cannot be taken any more, though nobody has closed it.
  const isOver = deadlineOf(alert.expiresAt, useNow()).unit === 'closed';
  const communityName = useMine(communityId)?.name ?? '';
  const act = useAlertActions(communityId, alert);
  // Gates the save button, the footer and the live updates; without it, null is given in place of
  // a channel. The footer has a further condition: once an alert is over, members lose it unless
  // it is a job alert, while staff keep it. An expired deal thus has no footer for a member, and
  // an expired job still does.
  const reads = useReadsGroup(communityId, alert.groupId);
  // Held here because the footer opens the menu, while the menu itself is rendered beside the
  // screen and not inside the footer.
  const [isMenuOpen, setMenuOpen] = useState(false);
  // Its price, its end and its result reach those who have it open.
  useChannelInvalidation(reads ? channels.group(alert.groupId) : null, [alertsKey(communityId)]);
  const { kind, saved, groupName } = alert;
  // Translates the alert's kind into the key of its title, so 'job_alert' leads to
  // words.anatomy.jobOpening. The const assertion keeps the values as literal types, which the
  // lookup in words.anatomy relies on; a new kind needs an entry here.
  const names = { job_alert: 'jobOpening', market_note: 'marketNote', deal: 'deal' } as const;
  const view = { alert, communityId, act };
  return (
    <>
      <ProgramActionScreen
        top={
          <SubTop
            title={words.anatomy[names[kind]]}
            subtitle={dotted(groupName, communityName)}
            onBack={back}
            right={
              <>
                {reads ? (
                  <TopButton
                    kitIcon="bookmark"
                    tint={saved}
                    label={saved ? words.unsave : words.save}
                    onPress={act.save.mutate}
                  />
                ) : null}
                {act.share ? (
                  <TopButton kitIcon="shareArrow" label={words.share} onPress={act.share} />
                ) : null}
              </>
            }
          />
        }
        bar={
          reads && hasFooter(alert) && (staff || !isOver || kind === 'job_alert') ? (
            <AlertFooter
              alert={alert}
              isOver={isOver}
              staff={staff}
              act={act}
              onDealMenu={() => setMenuOpen(true)}
            />
          ) : null
        }
      >
        {staff ? (
          <AlertDetailBody {...view} staff communityName={communityName} />
        ) : (
          <AlertMemberPage alert={alert} communityId={communityId} />
        )}
      </ProgramActionScreen>
      {staff && alert.deal ? (
        <DealMenu alert={alert} act={act} open={isMenuOpen} onClose={() => setMenuOpen(false)} />
      ) : null}
    </>
  );
}
