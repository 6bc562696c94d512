/*
 * Redirects this path to the same community's made-to-order page, so links to either address end
 * there.
 */
import { Redirect } from 'expo-router';

import { useCommunityParams } from '@/shell/communities/communityParams';
import { toHref } from '@/shell/toHref';

export default function CommissionPageRedirect() {
  const { id } = useCommunityParams();
  return <Redirect href={toHref(`/(app)/community/${id}/made-to-order`)} />;
}
