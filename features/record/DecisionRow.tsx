import { StyleSheet, View } from 'react-native';

import type { ModerationDecision } from '@/contract/moderation';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { decisionReasonText } from '@/features/moderation/decisionReasonText';
import { evidenceText, whyOf } from '@/features/moderation/mutedWhyOf';
import { Button } from '@/kit/buttons/Button';
import { KitTile, type KitTileProps } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { actionWord } from './appealSteps';

const TAKEN: Pick<KitTileProps, 'icon' | 'tone'> = { icon: 'flag', tone: 'red' };
const TILES: Record<string, Pick<KitTileProps, 'icon' | 'tone'>> = {
  mute: { icon: 'clock', tone: 'gold' },
  warn: { icon: 'alert', tone: 'blue' },
  allow: { icon: 'check', tone: undefined },
  unmute: { icon: 'check', tone: undefined },
};

interface DecisionRowProps {
  decision: ModerationDecision;
  creatorFirst: string;
  /** How long a mute lasts, where that is known. */
  muteHours?: number | null;
  /** Without it the row neither asks nor opens anything. */
  onAppeal?: () => void;
  onView?: () => void;
}

/** One decision about the reader, why it was made, and what came of asking again. */
export function DecisionRow({ decision, creatorFirst, muteHours, onAppeal, onView }: DecisionRowProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const { trust } = strings.community;
  const { action, subjectKind, decidedBy, strikeNumber, overturned, appeal } = decision;
  const reason = decisionReasonText(decision.reason, strings.modq);

  function title() {
    if (action === 'mute' && muteHours) return trust.mutedFor(muteHours);
    if (action === 'warn' && decidedBy !== 'model' && creatorFirst) return trust.warnFrom(creatorFirst);
    const acts: Record<string, string> = trust.act;
    const isExpelled = action === 'remove' && subjectKind === 'member';
    return (isExpelled ? trust.act.expel : acts[action]) ?? actionWord(decision, strings);
  }
  const states: Record<string, string> = trust.appealState;
  const meta = [typeStyle('meta'), { color: c.meta }];
  const bold = { fontFamily: font.rn.bold, color: c.ink2 };
  const why = whyOf({ ...decision, reason });
  return (
    <Row
      wrap
      topAligned
      leading={<KitTile size={40} {...(TILES[action] ?? TAKEN)} />}
      title={strikeNumber ? trust.withStrike(title(), strikeNumber) : title()}
      meta={
        <View style={styles.lines}>
          <Text style={meta}>{[shortDate(decision.createdAt), why].filter(Boolean).join(' · ')}</Text>
          {evidenceText(decision) && reason ? <Text style={meta}>{reason}</Text> : null}
          {action === 'warn' ? <Text style={meta}>{trust.noStrike}</Text> : null}
          {overturned ? (
            <Text style={[meta, bold]}>{trust.reversed}</Text>
          ) : appeal ? (
            <Text style={meta}>
              <Text style={bold}>{states[appeal.status] ?? appeal.status}</Text>
              {appeal.status === 'open'
                ? ` · ${trust.answersBy(creatorFirst, shortDate(appeal.escalateAt))}`
                : null}
            </Text>
          ) : null}
          {onAppeal ? (
            <View style={styles.ask}>
              <Button
                variant="mini"
                miniTone="soft"
                full={false}
                title={strings.moderation.appeal}
                aria-label={`${strings.moderation.appeal}, ${title()}`}
                onPress={onAppeal}
              />
            </View>
          ) : null}
        </View>
      }
      chevron={Boolean(appeal && onView)}
      onPress={appeal ? onView : undefined}
    />
  );
}

const styles = StyleSheet.create({
  lines: { gap: 2 },
  ask: { flexDirection: 'row', marginTop: 8 },
});
