import { useQuery, useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { teamCoursesQuery } from '@/core/queries/courses';
import { groupsQuery } from '@/core/queries/groups';
import { integrationQuery } from '@/core/queries/sales';
import { useMutation } from '@/core/writes/useMutation';
import { copyText } from '@/device/links/clipboard';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { externalSubscribersQuery } from './externalSubscribersQuery';
import { draftOf, unlistedPlans } from './mappings';
import { MappingsEditor } from './MappingsEditor';

/** What members get here whose plan is billed by an app of the creator's own. */
export function PlanMapping() {
  useKeepTabBar('studio');
  const { id } = useCommunityParams();
  const { manageTab } = useStrings();
  const words = manageTab.planGroups;
  return (
    <ManagePage communityId={id} title={words.title} section={manageTab.home.money} purpose={words.purpose}>
      <PlanMappingBody communityId={id} />
    </ManagePage>
  );
}

/** The plans of the creator's own website, and the address that it calls. */
export function PlanMappingBody({ communityId }: { communityId: string }) {
  const client = useQueryClient();
  const { integrations: words } = useStrings();
  const setup = useQuery(integrationQuery(communityId));
  const groups = useQuery(groupsQuery(communityId)).data ?? [];
  const courses = useQuery(teamCoursesQuery(communityId)).data ?? [];
  const payers = useQuery(externalSubscribersQuery(communityId)).data ?? [];
  const begin = useMutation({
    mutationFn: () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/integrations/subscription-api/setup', {
          params: { path: { communityId } },
        }),
      ),
    onSuccess: (made) => client.setQueryData(integrationQuery(communityId).queryKey, made),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  if (!setup.data) {
    return (
      <ListState
        query={setup}
        empty={
          <Stack>
            <Note kitIcon="info" tone="meta" text={words.noPlans} />
            <Button
              variant="secondary"
              kitIcon="link"
              title={words.setUp}
              loading={begin.isPending}
              onPress={() => begin.mutate()}
            />
          </Stack>
        }
      />
    );
  }
  const { mappings, graceDays, webhookUrl } = setup.data;
  const copy = () =>
    void copyText(webhookUrl).then((isCopied) => isCopied && showToast(words.hookCopied, { icon: 'link' }));
  return (
    <Stack>
      <Card kind="list">
        <Row
          title={words.hook}
          meta={webhookUrl}
          right={<Button variant="mini" miniTone="soft" title={words.copyHook} onPress={copy} />}
        />
      </Card>
      <MappingsEditor
        communityId={communityId}
        initial={mappings.map(draftOf)}
        unlisted={unlistedPlans(mappings, payers)}
        graceDays={graceDays}
        groups={groups}
        courses={courses.map(({ id, title }) => ({ id, name: title }))}
      />
    </Stack>
  );
}
