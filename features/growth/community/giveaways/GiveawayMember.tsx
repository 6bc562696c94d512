import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { GiveawayInfo } from '@/contract/giveaways';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { nextStep } from '@/features/cards/giveaways/giveawayRules';
import type { useGiveawayEntry } from '@/features/cards/giveaways/useGiveawayEntry';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { useNow } from '@/kit/useNow';
import { giveawayWhen } from '@/features/cards/giveaways/giveawayRules';

import { GiveawayMemberState, type MemberState } from './GiveawayMemberState';

interface GiveawayMemberProps {
  communityId: string;
  d: GiveawayInfo;
  entry: ReturnType<typeof useGiveawayEntry>;
  onBack: () => void;
}

/** A member's way into a giveaway, and what became of it. */
export function GiveawayMember({ communityId, d, entry, onBack }: GiveawayMemberProps) {
  const { community } = useStrings();
  const { give, giveMember: words } = community;
  const now = useNow();
  const groups = useQuery(groupsQuery(communityId)).data;
  const [answer, setAnswer] = useState('');
  useLeaveGuard(answer.trim(), { disabled: Boolean(d.myEntry) });
  const [seesDraw, setSeesDraw] = useState(false);
  const { busy, error, enter, share } = entry;

  const step = nextStep(d, false, now);
  const outside = groups && groups.find(({ id }) => id === d.groupId)?.membership !== 'active';
  let state: MemberState = d.drawnAt ? 'drawn' : step === 'over' ? 'over' : 'open';
  if (outside && state === 'open') state = 'join';

  const bar = () => {
    if (state !== 'open') return null;
    if (step === 'share')
      return (
        <Button
          kitIcon="send"
          title={give.shareForMore}
          loading={busy}
          disabled={busy}
          onPress={() => {
            share();
            void enter(true);
          }}
        />
      );
    if (step === 'view') return null;
    const missing = step === 'answer' && !answer.trim();
    return (
      <Button
        kitIcon="gift"
        title={give.enter}
        loading={busy}
        disabled={busy || missing}
        onPress={() => void enter(false, answer || undefined)}
      />
    );
  };
  const question = d.entryMethods.answer?.question;
  return (
    <>
      <GiveawayMemberState
        {...{ state, d, communityId, onBack }}
        onSeeDraw={() => setSeesDraw(true)}
        bar={bar()}
      >
        {d.myEntry && d.status === 'open' ? (
          <Note kitIcon="check" tone="mint" title={words.youAreIn} text={give.youHave(d.myEntry.entries)} />
        ) : null}
        {question && state === 'open' && step === 'answer' ? (
          <FormCard>
            <FormRow label={question}>
              <RowInput
                multiline
                aria-label={question}
                placeholder={words.yourAnswer}
                value={answer}
                onChangeText={setAnswer}
                maxLength={500}
              />
            </FormRow>
          </FormCard>
        ) : null}
        {question && d.myEntry?.answer ? (
          <Card kind="list">
            <Row wrap title={question} meta={d.myEntry.answer} />
          </Card>
        ) : null}
        {error ? (
          <Text role="alert" variant="caption" tone="danger">
            {error}
          </Text>
        ) : null}
      </GiveawayMemberState>
      <Sheet open={seesDraw} title={words.seeDraw} onClose={() => setSeesDraw(false)}>
        <Text>{give.howDrawn}</Text>
        <Row wrap title={words.drawnAt} meta={d.drawnAt && giveawayWhen(d.drawnAt)} />
        <Row wrap title={words.inTheDraw} meta={String(d.totalEntries)} />
        <Row wrap title={words.seed} meta={d.drawSeed} />
      </Sheet>
    </>
  );
}
