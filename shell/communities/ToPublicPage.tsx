import { Redirect } from 'expo-router';

/** Leads people who are not in a community to what everyone may see of it, and why they are not. */
export const ToPublicPage = ({ communityId }: { communityId: string }) => (
  <Redirect href={{ pathname: '/(app)/discover/[handle]', params: { handle: communityId } }} />
);
