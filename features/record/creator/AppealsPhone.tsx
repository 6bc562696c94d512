/*
 * Draws the decisions made about a creator as cards, and under a card either nothing, a button
 * that opens the appeal form, or the form itself. It keeps no state: which form is open, the typed
 * text and the sending flags come from the parent, and presses and typing go back through
 * callbacks. Both the form and the button depend on `appealable`, so a card loses them once its
 * decision carries an appeal. With no decisions, a skeleton or an empty state takes the place of
 * the cards.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ModerationDecision } from '@/contract/moderation';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { evidenceText } from '@/features/moderation/mutedWhyOf';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Tag } from '@/kit/marks/Tag';
import { Stack } from '@/kit/page/Stack';
import { StepLine } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { appealable } from '../appealable';
import { AppealForm } from '../AppealForm';
import { actionWord, appealSteps } from '../appealSteps';

interface AppealsPhoneProps {
  communityId: string;
  decisions: readonly ModerationDecision[];
  /** The decision whose form is open. */
  form: string | null;
  text: string;
  setText: (text: string) => void;
  /**
   * Asks the parent to open the form under this decision; nothing changes here until `form` comes
   * back with that id.
   */
  setAppealing: (decisionId: string) => void;
  appeal: (decisionId: string, text: string) => void;
  isSending: boolean;
  /** The last one arrived. */
  sent: boolean;
  error: string | null;
  /**
   * Looked at only while `decisions` is empty, so a refetch over a filled list shows no skeleton.
   */
  loading: boolean;
}

/** What was decided about a creator, each with its own way to ask again. */
export function AppealsPhone(props: AppealsPhoneProps) {
  // What is left in `typed` is `text`, `setText` and `error`, which go to the form as they are. A
  // new prop that isn't picked out here would reach `AppealForm` too.
  const { communityId, decisions, form, loading, setAppealing, appeal, isSending, sent, ...typed } = props;
  const { moderation } = useStrings();
  const words = moderation.page;
  return (
    <ManagePage purpose={words.purpose} communityId={communityId}>
      <Stack>
        {sent ? <Note tone="mint" kitIcon="check" text={words.sent} /> : null}
        {decisions.map((decision) => (
          <DecisionCard key={decision.id} decision={decision}>
            {!appealable(decision) ? null : form === decision.id ? (
              <AppealForm {...typed} isPending={isSending} onSend={(said) => appeal(decision.id, said)} />
            ) : (
              <Button
                variant="mini"
                miniTone="soft"
                full={false}
                title={moderation.appeal}
                onPress={() => setAppealing(decision.id)}
              />
            )}
          </DecisionCard>
        ))}
        {decisions.length > 0 ? null : loading ? (
          <SkeletonList />
        ) : (
          <EmptyState kitIcon="shield" title={words.none} body={words.noneBody} />
        )}
      </Stack>
    </ManagePage>
  );
}

interface DecisionCardProps {
  decision: ModerationDecision;
  /**
   * Null when the decision can't be appealed; the card then ends with its steps.
   */
  children: ReactNode;
}

/**
 * An appeal without `decidedAt` gets the tag for being in review. `sentAppeal` leaves that date
 * null, so the tag also shows for an appeal still on its way.
 */
function DecisionCard({ decision, children }: DecisionCardProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const { what, subjects, page } = strings.moderation;
  const { subjectKind, createdAt, appeal } = decision;
  // A kind with no word in the strings is shown by its raw name rather than as undefined.
  const subject = (subjects as Record<string, string>)[subjectKind] ?? subjectKind;
  const evidence = evidenceText(decision);
  return (
    <Card role="article" style={styles.card}>
      <View style={styles.head}>
        <View style={styles.words}>
          <Text style={[typeStyle('row'), { color: c.ink }]}>
            {what(actionWord(decision, strings), subject, shortDate(createdAt))}
          </Text>
          {evidence ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{evidence}</Text> : null}
        </View>
        {appeal && !appeal.decidedAt ? <Tag tone="gold" label={page.inReview} /> : null}
      </View>
      <StepLine flushEnd steps={appealSteps(decision, strings)} />
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
