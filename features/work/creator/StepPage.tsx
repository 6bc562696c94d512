import { Redirect, useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';

import type { WorkCan, WorkRequest } from '@/contract/workRequests';
import { showToast } from '@/kit/dialogs/showToast';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';

import type { RequestPageProps } from '../request/RequestPageProps';
import { useWorkStep } from '../request/useWorkStep';
import { requestHref, type StepRoute } from './requestHref';

interface StepPageProps extends StepRoute {
  title: string;
  /** What the creator must be able to do at the moment. */
  can: keyof WorkCan;
  children: (props: RequestPageProps) => ReactNode;
}

/** Opens a form on the request as it is now. What was done already, or is not due yet, leads to the request. */
export function StepPage({ title, can, children, ...route }: StepPageProps) {
  const { communityId, requestId } = route;
  const askToVerify = useAskToVerify(communityId);
  const step = useWorkStep(communityId, requestId, (error) => {
    if (isUnverifiedError(error)) askToVerify();
  });
  const { data, error, isFetching, refetch } = step.read;
  // The form stays as it was opened while its own step changes the request.
  const [request, setRequest] = useState<WorkRequest | null>(null);
  if (!request && data && !isFetching) setRequest(data);
  if (!request)
    return (
      <ManagePageLoading
        title={title}
        communityId={communityId}
        error={data ? null : error}
        onRetry={() => void refetch()}
      />
    );
  if (request.viewer !== 'creator' || !request.can[can]) return <Redirect href={requestHref(route)} />;
  return children({ communityId, request, step });
}

/** Leaves a form whose step was taken for the page that it was opened from. */
export function useStepDone(route: StepRoute) {
  const router = useRouter();
  return (told: string) => {
    showToast(told, { icon: 'check' });
    if (router.canGoBack()) router.back();
    else router.replace(requestHref(route));
  };
}
