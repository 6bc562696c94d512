/*
 * Draws a job alert as a card with two ways out: opening it leads to the alert's own page, and
 * applying opens the job's address in the browser. `JobPost` gets the spec from `useJobAlertHub`
 * and gives it to `CardOrPlain`, which draws the plain post when the spec is null.
 */
import { router } from 'expo-router';

import type { GroupMessage } from '@/contract/groupMessage';
import { api } from '@/core/api/api';
import { weekdayDay } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { alertViewOf } from '@/core/posts/alertViewOf';
import { openInBrowser } from '@/device/links/openInBrowser';
import { useNow } from '@/kit/useNow';

import type { HubCardSpec } from '../frame/HubCardSpec';
import type { PostBodyProps } from '../PostBody';
import { CardOrPlain } from './CardOrPlain';

export const openAlert = (communityId: string, messageId: string) =>
  router.push({
    pathname: '/(app)/community/[id]/alerts/[messageId]',
    params: { id: communityId, messageId },
  });

/** The platform warns whoever went on, should the job turn out to be false. */
function apply(communityId: string, messageId: string, url: string) {
  // Neither call is awaited, so the browser does not wait for the server to note the visit.
  void openInBrowser(url);
  void api.POST('/v1/communities/{communityId}/alerts/{messageId}/go', {
    params: { path: { communityId, messageId } },
  });
}

/**
 * Null without a job alert or a community id, as both ways out need that id. The hooks stand above
 * this return so that they run on each render.
 */
export function useJobAlertHub(post: GroupMessage, communityId: string | null): HubCardSpec | null {
  const { applyBy } = useStrings().widgetCard.job;
  const alert = alertViewOf(post, useNow());
  if (!alert?.jobAlert || !communityId) return null;
  const { role, company, location, jobType, experience, salary, deadline, applyUrl } = alert.jobAlert;
  const closed = alert.state === 'closed';
  // A closed job shows no last day; the null is then dropped from the chips.
  const lastDay = deadline && !closed ? applyBy(weekdayDay(deadline)) : null;
  return {
    kind: 'job',
    label: role,
    onOpen: () => openAlert(communityId, post.id),
    data: {
      role,
      company,
      location,
      chips: [jobType, experience, salary, lastDay].flatMap((chip) => chip || []),
      closed,
      onApply: () => apply(communityId, post.id, applyUrl),
    },
  };
}

export const JobPost = (props: PostBodyProps) => (
  <CardOrPlain {...props} card={useJobAlertHub(props.post, props.communityId)} />
);
