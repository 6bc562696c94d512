import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { PracticeWish } from '@/contract/tests';
import { useStrings } from '@/core/locale/useStrings';
import { testDetailQuery } from '@/core/queries/tests';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { num } from '../frame/testLabels';
import { TestsBar } from '../frame/TestsBar';
import { TestsFailed } from '../frame/TestsFailed';
import { practiceCount } from './practiceCount';

interface PracticePickerProps {
  communityId: string;
  testId: string;
}

/** What to practise, and how. */
export function PracticePicker({ communityId, testId }: PracticePickerProps) {
  const router = useRouter();
  const { tests: words, nicheA } = useStrings();
  const texts = words.practice;
  const query = useQuery(testDetailQuery(communityId, testId));
  const [only, setOnly] = useState<PracticeWish['only']>('all');
  const [chosen, setChosen] = useState<string[]>([]);
  const [timed, setTimed] = useState(false);
  const [reveal, setReveal] = useState(true);
  const test = query.data;
  const first = test?.myAttempts.find(({ attemptNo }) => attemptNo === 1);
  const bar = <TestsBar title={!test || first ? texts.title : texts.firstTitle} section={test?.title} />;
  if (!test)
    return (
      <ProgramActionScreen top={bar}>
        {query.error ? (
          <TestsFailed error={query.error} onRetry={query.refetch} />
        ) : (
          <SkeletonList variant="row" count={3} />
        )}
      </ProgramActionScreen>
    );
  const count = practiceCount(test.subjects, chosen);
  const start = () => {
    const wish = new URLSearchParams({
      practice: '1',
      whole: '1',
      only,
      ...(chosen.length > 0 && { subjects: chosen.join('|') }),
      timed: timed ? '1' : '0',
      ...(reveal && test.answersOpen && { reveal: '1' }),
    });
    router.replace(toHref(`/community/${communityId}/tests/${testId}/take?${wish}`));
  };
  const toggle = (subject: string) =>
    setChosen((all) => (all.includes(subject) ? all.filter((each) => each !== subject) : [...all, subject]));
  const kinds = ['all', 'wrong', 'skipped'] as const;
  return (
    <ProgramActionScreen
      top={bar}
      bar={<Button send title={only === 'all' ? texts.start(count) : texts.startPlain} onPress={start} />}
    >
      <PurposeLine
        text={
          first
            ? nicheA.practisePurpose(first.score === null ? null : num(first.score), first.rank)
            : texts.purpose
        }
      />
      {first ? <SectionLabel text={texts.what} /> : null}
      {first ? (
        <ChooseOne>
          {kinds.map((kind) => (
            <Option
              key={kind}
              title={texts.only[kind]}
              meta={texts.onlyMeta[kind]}
              on={kind === only}
              onPress={() => setOnly(kind)}
            />
          ))}
        </ChooseOne>
      ) : null}
      {test.subjects.length > 1 ? <SectionLabel text={texts.subjects} /> : null}
      {test.subjects.length > 1 ? (
        <ToolChips
          variant="choice"
          options={test.subjects.map(({ subject, questions }) => ({
            key: subject,
            label: `${subject} ${questions}`,
          }))}
          isOn={(subject) => chosen.includes(subject)}
          onPick={toggle}
        />
      ) : null}
      <FormCard>
        <SwitchFormRow label={texts.timer} on={timed} onToggle={setTimed} />
        {test.answersOpen ? <SwitchFormRow label={texts.reveal} on={reveal} onToggle={setReveal} /> : null}
      </FormCard>
    </ProgramActionScreen>
  );
}
