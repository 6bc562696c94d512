/*
 * Shows how the answers to a topic's question are spread. The outer component draws the page
 * frame, and the inner one reads three things in turn: the community for its topic, the presets
 * for that topic's question, and then the summary of answers. What is still missing decides
 * whether a load state, a note or the bars are drawn.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { PageLoad } from '@/kit/states/PageLoad';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { optionLabel } from '@/shell/niche/memberQuestion';
import { useMemberCount } from '@/shell/niche/nicheWords';
import { useNichePresets } from '@/shell/niche/usePreset';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { grouped } from '@/strings/grouped';

import { AnswerBar } from './AnswerBar';
import { answersSummaryQuery } from './answersSummary';
import { ManageSet07Card as QuestionCard, ManageSet07Note as AnswersNote } from './ManageSet07';

/** What new members answered to the question of the community's topic. */
export function JoinAnswers() {
  const { id } = useCommunityParams();
  useKeepTabBar('studio');
  const words = useStrings().manageTab.nichePage;
  return (
    <ManagePage
      title={words.answersTitle}
      section={words.section}
      purpose={words.answersPurpose}
      communityId={id}
    >
      <Answers communityId={id} />
    </ManagePage>
  );
}

/**
 * Kept apart from the page frame, so the title and purpose stay in place while this part moves
 * through its load states.
 */
function Answers({ communityId }: { communityId: string }) {
  const {
    manageTab: { nichePage: words },
    niche: nicheWords,
  } = useStrings();
  const community = useQuery(communityQuery(communityId));
  const { byNiche, settled } = useNichePresets();
  const countOf = useMemberCount();
  const niche = community.data?.niche;
  const question = niche ? byNiche[niche]?.memberQuestion : undefined;
  // Waits for a question, because without one there is nothing to sum up and no request is made.
  const summary = useQuery({ ...answersSummaryQuery(communityId), enabled: question !== undefined });
  // The community may have come while the presets are still on their way. Its data is blanked here
  // so that the load state isn't handed a query that looks finished.
  if (!community.data || !settled)
    return <PageLoad query={{ ...community, data: undefined }} {...{ communityId }} />;
  // Reached only after the presets have settled, so a missing question here is a result and not a
  // matter of waiting.
  if (!niche || !question) return <Note kitIcon="user" text={nicheWords.summary.none} />;

  const { data } = summary;
  // Stays 0 until the summary arrives. Shares are counted against those who answered, not against
  // all members: 36 of 80 answers gives 0.45. The divisor is at least 1, so no answers can't lead
  // to a division by zero.
  const answered = data?.answered ?? 0;
  const line = answered
    ? words.answeredOf(answered, countOf(niche, data?.members ?? 0))
    : nicheWords.summary.empty;
  return (
    <Stack>
      <QuestionCard h={question.prompt} m={data ? line : ''} />
      {data ? (
        <>
          <SectionLabel text={words.answersHead} />
          {data.values.length > 0 ? (
            <Card style={{ gap: 16 }}>
              {data.values.map(({ value, count }) => (
                <AnswerBar
                  key={value}
                  label={optionLabel(question, value)}
                  count={grouped(count)}
                  share={count / Math.max(1, answered)}
                />
              ))}
            </Card>
          ) : null}
          <AnswersNote />
        </>
      ) : (
        <PageLoad query={summary} communityId={communityId} />
      )}
    </Stack>
  );
}
