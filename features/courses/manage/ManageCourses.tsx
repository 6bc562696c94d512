/*
 * Lists a community's courses for its team, grouped by standing, either on a management page or
 * inside a tab. The community comes from the route, and its id feeds the query, the permission
 * check and the links. The `courses.manage` permission decides whether a new course can be begun
 * and where a press on a course leads: to its editor, or else to its students. List and button are
 * built once and then set into one of the two frames.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { standingOf } from '@/core/format/courseStanding';
import { useStrings } from '@/core/locale/useStrings';
import { teamCoursesQuery } from '@/core/queries/courses';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { gap } from '@/kit/theme/sizes';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { TabSubtitle, TabTop } from '@/kit/top/TabTop';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useNicheNew } from '@/shell/create/useNicheNew';
import { TabScroll } from '@/shell/tabPage/TabScroll';

import { courseHref } from '../courseHref';
import { CourseSummary } from '../editor/CourseSummary';

/**
 * Also the order of the sections. A course whose standing is not named here would not be listed at
 * all.
 */
const GROUPS = ['published', 'draft', 'ended', 'archived'] as const;

/** All courses of a community, for its team. `embedded`: it stands in the tab instead of on a page of its own. */
export function ManageCourses({ embedded = false }: { embedded?: boolean }) {
  const router = useRouter();
  const { courseEditor, courseForm } = useStrings();
  const words = courseEditor.list;
  const { id: communityId } = useCommunityParams();
  const community = useMine(communityId);
  useCommunityTheme(community);
  const mayWrite = useMay(communityId)('courses.manage');
  const openNew = useNicheNew(communityId, community?.niche, 'courses');
  const courses = useQuery(teamCoursesQuery(communityId));
  // Until the query has data every group is empty and dropped, so the list below falls back to
  // `ListState`.
  const groups = GROUPS.map((status) => ({
    status,
    rows: (courses.data ?? []).filter((course) => standingOf(course) === status),
  })).filter(({ rows }) => rows.length > 0);

  const empty = (
    <EmptyState
      kitIcon="book"
      title={words.none}
      action={mayWrite ? courseForm.newTitle : null}
      onAction={openNew}
    />
  );
  // Having no groups does not yet mean having no courses, so `ListState` gets the query itself
  // along with the view for an empty list.
  const list =
    groups.length === 0 ? (
      <ListState query={courses} empty={empty} />
    ) : (
      groups.map(({ status, rows }, place) => (
        <View key={status}>
          <SectionLabel first={place === 0} text={words.groups[status]} count={rows.length} />
          <View style={{ gap: gap.gutter }}>
            {rows.map((course) => (
              <CourseSummary
                key={course.id}
                communityId={communityId}
                course={course}
                onPress={() =>
                  router.push(courseHref(communityId, course.id, mayWrite ? '/edit' : '/students'))
                }
              />
            ))}
          </View>
        </View>
      ))
    );
  const add = mayWrite ? (
    <TopButton solid kitIcon="plus" label={courseForm.newTitle} onPress={openNew} />
  ) : null;
  // Must stay below the hooks, which have to run in the same order in both frames.
  if (!embedded)
    return (
      <ManagePage title={words.title} communityId={communityId} purpose={words.purpose} right={add}>
        {list}
      </ManagePage>
    );
  return (
    <TabScroll onRefresh={courses.refetch}>
      <TabTop title={words.title} right={add} />
      <TabSubtitle text={community?.name ?? ''} />
      <View style={{ marginTop: gap.block }}>{list}</View>
    </TabScroll>
  );
}
