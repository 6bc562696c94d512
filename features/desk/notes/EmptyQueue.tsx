/*
 * Fills the held lane when nothing waits, in one of two forms. Without the automatic check it
 * lists the rules with their state, so the team sees what would be held; with the check it shows
 * the figures of the week. Both offer a button to the rules only if a handler is given, and both
 * leave out their lower part when there is nothing to put in it.
 */
import { View } from 'react-native';

import type { ModerationSummary } from '@/contract/moderation';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { StatTiles } from '@/kit/cards/StatTiles';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import type { TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

/** One rule in a line. */
export interface RuleLine {
  /**
   * Tells the rows apart in the list, so it must be unique among the rules.
   */
  key: string;
  icon: KitIconName;
  tone: TileTone;
  title: string;
  meta: string;
  /**
   * A rule that is off is still listed, with a grey word instead of a green one.
   */
  on: boolean;
}

interface EmptyQueueProps {
  /**
   * Already formatted for reading; it is put into the sentence as it stands.
   */
  lastCleared?: string | null;
  /** For those who may change the rules. */
  onRules?: () => void;
  rules: readonly RuleLine[];
}

/** Nothing is held: what would be. */
export function EmptyQueue({ lastCleared, onRules, rules }: EmptyQueueProps) {
  const { c } = useTheme();
  const words = useStrings().manageTab.held;
  // The sentence about the last clearing is added only if there is a date; null, undefined and an
  // empty text all leave the plain body.
  const body = lastCleared ? `${words.emptyBody} ${words.clearedOn(lastCleared)}` : words.emptyBody;
  // Without a handler the label is undefined as well, so label and handler come and go together.
  return (
    <View>
      <EmptyState
        kitIcon="shield"
        title={words.emptyTitle}
        body={body}
        action={onRules && words.checkRules}
        actionSize="sm"
        onAction={onRules}
      />
      {rules.length > 0 ? (
        <>
          <SectionLabel text={words.rulesNow} />
          <Card kind="list" divided>
            {rules.map(({ key, icon, tone, title, meta, on }) => (
              <Row
                key={key}
                leading={<KitTile icon={icon} tone={tone} />}
                title={title}
                meta={meta}
                right={
                  <Text
                    style={[typeStyle('meta'), { fontFamily: font.rn.bold, color: on ? c.mint.ink : c.meta }]}
                  >
                    {on ? words.on : words.off}
                  </Text>
                }
              />
            ))}
          </Card>
        </>
      ) : null}
    </View>
  );
}

interface EmptyAiQueueProps {
  /**
   * Missing until the summary has a week to tell of; the tiles and their heading then stay away.
   */
  week?: ModerationSummary['week'];
  /** For those who may change the rules. */
  onRules?: () => void;
}

/** Nothing is held while the automatic check reads along: how its week went. */
export function EmptyAiQueue({ week, onRules }: EmptyAiQueueProps) {
  const words = useStrings().manageTab.held;
  // The figures become text, so a week without holds shows "0" in its tile. Only a missing week
  // hides the tiles, not a week of zeros.
  return (
    <View>
      <EmptyState
        kitIcon="shield"
        title={words.emptyAiTitle}
        body={words.emptyAiBody}
        action={onRules && words.seeRules}
        actionSize="sm"
        onAction={onRules}
      />
      {week ? (
        <>
          <SectionLabel text={words.thisWeek} />
          <StatTiles
            stats={[
              { value: String(week.checked), label: words.statChecked },
              { value: String(week.held), label: words.statHeld },
              { value: String(week.appeals), label: words.statAppeals },
            ]}
          />
        </>
      ) : null}
    </View>
  );
}
