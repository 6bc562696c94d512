/*
 * Loads the community given by the route and builds its topic page. Until the data is there, the
 * page frame holds a load state. After that come a row that leads to the answers, if the topic has
 * a question for members, and the form that changes the topic.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { PageLoad } from '@/kit/states/PageLoad';
import { Row } from '@/kit/rows/Row';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { usePreset } from '@/shell/niche/usePreset';

import { NicheForm } from './NicheForm';

/** What a community is about, and what that sets up. */
export function CommunityNiche() {
  const { id } = useCommunityParams();
  const router = useRouter();
  const words = useStrings().manageTab.nichePage;
  const query = useQuery(communityQuery(id));
  // Hooks must run on every render, so this one is also called before the community has loaded,
  // with an undefined topic.
  const question = usePreset(query.data?.niche)?.memberQuestion;
  // The form is mounted only once this is set: it copies the current topic into its own state on
  // first render and would otherwise start from nothing.
  const { data: community } = query;
  return (
    <ManagePage title={words.title} section={words.section} purpose={words.purpose} communityId={id}>
      {community ? null : <PageLoad query={query} communityId={id} />}
      {community ? (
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
  );
}
