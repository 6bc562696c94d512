import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RecipePayload, RecipeStep } from '@/contract/structuredPosts';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { FilledTick } from './FilledTick';
import { amountText } from './quantities';
import { recipeItems, servesOf } from './recipeOf';
import { ServesStepper } from './ServesStepper';
import { stepWithoutTimer } from './stepTimes';
import { TimerPill } from './TimerPill';
import { useStepTimer } from './useStepTimer';

interface CookingProps {
  recipe: RecipePayload;
  /** For how many. */
  chosen: number;
  onChoose: (serves: number) => void;
}

/** What a cook works through: the ingredients for as many as will eat, then the steps. */
export function Cooking({ recipe, chosen, onChoose }: CookingProps) {
  const { c } = useTheme();
  const { lightKinds, alertPosts } = useStrings();
  const words = lightKinds.recipe;
  const { ingredients, steps } = recipeItems(recipe);
  const serves = servesOf(recipe);
  return (
    <>
      {ingredients.length ? (
        <>
          <SectionLabel text={alertPosts.anatomy.ingredients} />
          <Card style={styles.card}>
            <View style={[styles.serves, { borderColor: c.hairline }]}>
              <Text style={[typeStyle('row'), styles.grow, { color: c.ink }]}>{words.cookingFor}</Text>
              <ServesStepper value={chosen} onChange={onChoose} />
            </View>
            {ingredients.map((item, at) => (
              <TickLine key={at} text={item.name} amount={amountText(item, serves, serves)}>
                <Text style={[typeStyle('itemStrong'), { color: c.ink }]}>
                  {amountText(item, serves, chosen)}
                </Text>
              </TickLine>
            ))}
          </Card>
        </>
      ) : null}
      {steps.length ? (
        <>
          <SectionLabel text={words.steps} />
          <Card style={styles.card}>
            {steps.map((step, at) => (
              <StepRow key={at} step={step} at={at} />
            ))}
          </Card>
        </>
      ) : null}
    </>
  );
}

/** Each step has its own timer: the dough rests while the dal boils. */
function StepRow({ step: { text, timerSeconds = 0 }, at }: { step: RecipeStep; at: number }) {
  const timer = useStepTimer(at, timerSeconds);
  if (timerSeconds <= 0) return <TickLine text={`${at + 1}. ${text}`} />;
  return (
    <View style={styles.timed}>
      <View style={styles.grow}>
        <TickLine text={`${at + 1}. ${stepWithoutTimer(text)}`} />
      </View>
      <TimerPill timer={timer} total={timerSeconds} />
    </View>
  );
}

/** A line that is corrected while somebody cooks is open again: nobody has done what it says now. */
function TickLine({ text, amount = '', children }: { text: string; amount?: string; children?: ReactNode }) {
  const { c } = useTheme();
  const [done, setDone] = useState<string | null>(null);
  const line = `${amount} ${text}`;
  const on = done === line;
  return (
    <Press
      role="checkbox"
      feel="wide"
      accessibilityState={{ checked: on }}
      onPress={() => setDone(on ? null : line)}
      style={styles.line}
    >
      <FilledTick on={on} />
      <Text style={[typeStyle('body'), styles.grow, { color: on ? c.meta : c.ink }]}>{text}</Text>
      {children}
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingVertical: 8 },
  serves: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 4,
    paddingBottom: 12,
    marginBottom: 4,
    borderBottomWidth: 1,
  },
  timed: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 46, paddingVertical: 8 },
  grow: { flex: 1, minWidth: 0 },
});
