/*
 * Opens course management inside the tab for the chosen community, which the provider hands down
 * by id. Plain members are sent to that community's course page instead.
 */
import { Redirect } from 'expo-router';

import { useChosen } from '@/core/communities/useCurrent';
import { ManageCourses } from '@/features/courses/manage/ManageCourses';
import { Screen } from '@/kit/page/Screen';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { CommunityIdProvider } from '@/shell/communities/CommunityIdProvider';
import { toHref } from '@/shell/toHref';

export default function CoursesTab() {
  const { current } = useChosen();
  // Called before the early returns, as hooks must run on every render, so it also gets an absent
  // community.
  useCommunityTheme(current);
  if (!current) return <Screen />;
  if (current.role === 'member') return <Redirect href={toHref(`/community/${current.id}/courses`)} />;
  return (
    <CommunityIdProvider id={current.id}>
      <ManageCourses embedded />
    </CommunityIdProvider>
  );
}
