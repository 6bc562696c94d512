/*
 * Renders one moderation appeal as a card: the member, the action taken against them, its reason
 * if there is one, the member's own text and the escalation date. The card holds no state and
 * sends nothing. Each button passes the appeal and a fixed outcome to `onDecide`, so the caller
 * owns the request and whatever follows it.
 */
import { View } from 'react-native';

import type { ModerationAppeal } from '@/contract/moderation';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { decisionReasonText } from '@/features/moderation/decisionReasonText';
import { nameOf } from '@/features/moderation/nameOf';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';

import { deskCard } from '../deskCard';
import type { AppealOutcome } from './useDecideAppeal';

interface AppealCardProps {
  appeal: ModerationAppeal;
  /**
   * Receives the appeal as it was shown, not just its id, because the mutation in useDecideAppeal
   * compares the post body that was read with a fresh one.
   */
  onDecide: (appeal: ModerationAppeal, outcome: AppealOutcome) => void;
}

/** An appeal beside the list that it was picked from. */
export function AppealCard({ appeal, onDecide }: AppealCardProps) {
  const { moderation, modq: words } = useStrings();
  const { decision, text, escalateAt, member } = appeal;
  // Typed as a plain string map so that an action without a translation can still be looked up;
  // the tag then shows the raw action code.
  const actions: Record<string, string> = moderation.action;
  return (
    <Card role="article">
      <View style={deskCard.head}>
        <PersonPhoto name={nameOf(member)} size={32} />
        <Text weight="semibold" numberOfLines={1} style={deskCard.name}>
          {nameOf(member)}
        </Text>
        <Tag tone="line" label={actions[decision.action] ?? decision.action} />
      </View>
      {decision.reason ? (
        <Text variant="body" tone="meta">
          {decisionReasonText(decision.reason, words)}
        </Text>
      ) : null}
      <Text variant="body">{text}</Text>
      <Text variant="caption" tone="meta">
        {words.escalates(shortDate(escalateAt))}
      </Text>
      <View style={deskCard.buttons}>
        <Button
          small
          full={false}
          icon="rotate-ccw"
          title={words.reverse}
          onPress={() => onDecide(appeal, 'reverse')}
        />
        <Button
          small
          full={false}
          variant="secondary"
          title={words.uphold}
          onPress={() => onDecide(appeal, 'uphold')}
        />
      </View>
    </Card>
  );
}
