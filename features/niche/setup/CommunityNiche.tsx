import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { EmptyState } from '@/kit/states/EmptyState';
import { PageLoad } from '@/kit/states/PageLoad';
import { Row } from '@/kit/rows/Row';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';
import { usePreset } from '@/shell/niche/usePreset';

import { NicheForm } from './NicheForm';

/** What a community is about, and what that sets up. */
export function CommunityNiche() {
  const { id } = useCommunityParams();
  const router = useRouter();
  const { nichePage: words, settings } = useStrings();
  const isAllowed = useMay(id)('settings.manage');
  const query = useQuery({ ...communityQuery(id), enabled: isAllowed });
  const question = usePreset(query.data?.niche)?.memberQuestion;
  const { data: community } = query;
  return (
    <TeamPage communityId={id}>
      <ManagePage title={words.title} section={words.section} purpose={words.purpose} communityId={id}>
        {isAllowed ? null : (
          <EmptyState kitIcon="lock" title={settings.roleCant} body={settings.roleCantBody} />
        )}
        {isAllowed && !community ? <PageLoad query={query} communityId={id} /> : null}
        {isAllowed && community ? (
          <>
            {question ? (
              <Card kind="list">
                <Row
                  chevron
                  title={words.answersTitle}
                  meta={question.prompt}
                  onPress={() => router.push(`/(app)/community/${id}/niche/answers`)}
                />
              </Card>
            ) : null}
            <NicheForm
              communityId={id}
              current={community.niche}
              about={`${community.name} ${community.description ?? ''}`}
            />
          </>
        ) : null}
      </ManagePage>
    </TeamPage>
  );
}
