import { useQuery } from '@tanstack/react-query';

import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { teamCoursesQuery } from '@/core/queries/courses';
import { groupsQuery } from '@/core/queries/groups';
import { integrationQuery } from '@/core/queries/sales';
import { ManagePage } from '@/features/studio/ManagePage';
import { Note } from '@/kit/cards/Note';
import { ListState } from '@/kit/states/ListState';
import { NoRight } from '@/kit/states/NoRight';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { draftOf } from './mappings';
import { MappingsEditor } from './MappingsEditor';

/** What members get here whose plan is billed by an app of the creator's own. */
export function PlanMapping() {
  useKeepTabBar('studio');
  const { id } = useCommunityParams();
  const { manageTab } = useStrings();
  const words = manageTab.planGroups;
  const may = useMay(id);
  return (
    <ManagePage communityId={id} title={words.title} section={words.section} purpose={words.purpose}>
      {may('settings.manage') ? <Body communityId={id} /> : <NoRight />}
    </ManagePage>
  );
}

function Body({ communityId }: { communityId: string }) {
  const { integrations } = useStrings();
  const setup = useQuery(integrationQuery(communityId));
  const groups = useQuery(groupsQuery(communityId)).data ?? [];
  const courses = useQuery(teamCoursesQuery(communityId)).data ?? [];
  if (!setup.data) {
    return (
      <ListState query={setup} empty={<Note kitIcon="info" tone="meta" text={integrations.noPlans} />} />
    );
  }
  const { mappings, graceDays } = setup.data;
  return (
    <MappingsEditor
      key={`${mappings.length} ${graceDays}`}
      communityId={communityId}
      initial={mappings.map(draftOf)}
      graceDays={graceDays}
      groups={groups}
      courses={courses.map(({ id, title }) => ({ id, name: title }))}
    />
  );
}
