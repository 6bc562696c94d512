import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import type { Palette } from '../theme/palette';
import { useTheme } from '../theme/useTheme';

/** One step of a list of steps. */
export interface StepItem {
  title: string;
  /** Drawn in the place of the title. */
  titleNode?: ReactNode;
  meta?: string | null;
  /** The meta holds what people take to a courier or a bank: a number, an address. */
  selectable?: boolean;
  state?: 'done' | 'now' | 'next';
  /** The step's number, where it is not its place in the list. */
  n?: number | string;
  mark?: 'check';
  /** A done step keeps its number instead of a tick. */
  keepNumber?: boolean;
  /** Under the step's words. */
  extra?: ReactNode;
  oneLine?: boolean;
  /** For a step that a press ticks and unticks: a screen reader then hears a checkbox. */
  checked?: boolean;
  onPress?: () => void;
}

interface StepLineProps {
  steps: readonly StepItem[];
  /** The size of the marks. */
  size?: number;
  big?: boolean;
  /** No room under the last step. */
  flushEnd?: boolean;
  /** The current step's title is in colour. */
  accentNow?: boolean;
  /** "brief": closer together. "request": plain dots instead of numbers. */
  look?: 'brief' | 'request';
}

/** Steps from the first to the last, joined by a line. */
export function StepLine({
  steps,
  size,
  big = false,
  flushEnd = false,
  accentNow = false,
  look,
}: StepLineProps) {
  const side = size ?? (look === 'request' ? 18 : big ? 32 : 26);
  return (
    <View role="list">
      {steps.map((step, at) => (
        <Step
          key={`${at} ${step.title}`}
          step={step}
          number={step.n ?? at + 1}
          side={side}
          big={big}
          accentNow={accentNow}
          plain={look === 'request'}
          last={at === steps.length - 1}
          room={at === steps.length - 1 && flushEnd ? 0 : look === 'brief' ? 12 : big ? 24 : 18}
        />
      ))}
    </View>
  );
}

interface StepProps {
  step: StepItem;
  number: number | string;
  side: number;
  big: boolean;
  accentNow: boolean;
  plain: boolean;
  last: boolean;
  room: number;
}

function markLook(c: Palette, state: StepItem['state']) {
  if (state === 'done') return { fill: c.primarySolid, ink: '#FFFFFF', edge: c.primarySolid };
  if (state === 'now') return { fill: c.primarySoft, ink: c.primaryStrong, edge: c.primary };
  return { fill: 'transparent', ink: c.meta, edge: c.track };
}

function Step({ step, number, side, big, accentNow, plain, last, room }: StepProps) {
  const { c } = useTheme();
  const { state = 'next', meta, extra, checked, onPress } = step;
  const { fill, ink, edge } = markLook(c, state);
  const ticked = step.mark === 'check' || (state === 'done' && !step.keepNumber);
  const lines = step.oneLine ? 1 : undefined;
  const title = accentNow && state === 'now' ? c.primary : state === 'next' ? c.ink2 : c.ink;
  const line = (
    <>
      <View style={styles.side}>
        <View style={[styles.mark, { width: side, height: side, backgroundColor: fill, borderColor: edge }]}>
          {ticked ? <KitIcon name="check" size={side * 0.54} stroke={2.4} color={ink} /> : null}
          {ticked || plain ? null : <Text style={[typeStyle('count'), { color: ink }]}>{number}</Text>}
        </View>
        {last ? null : (
          <View style={[styles.line, { backgroundColor: state === 'done' ? c.primarySolid : c.track }]} />
        )}
      </View>
      <View style={[styles.words, { paddingTop: Math.max(0, (side - 21) / 2), paddingBottom: room }]}>
        {step.titleNode ?? (
          <Text numberOfLines={lines} style={[typeStyle(big ? 'heading' : 'row'), { color: title }]}>
            {step.title}
          </Text>
        )}
        {meta ? (
          <Text
            selectable={step.selectable}
            numberOfLines={lines}
            style={[typeStyle('meta'), { color: c.meta }]}
          >
            {meta}
          </Text>
        ) : null}
        {extra}
      </View>
    </>
  );
  if (!onPress) {
    return (
      <View role="listitem" style={styles.step}>
        {line}
      </View>
    );
  }
  return (
    <Press
      role={checked === undefined ? 'button' : 'checkbox'}
      accessibilityState={{ checked }}
      onPress={onPress}
      style={styles.step}
    >
      {line}
    </Press>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 12 },
  side: { alignItems: 'center', gap: 4 },
  mark: { borderRadius: 99, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  line: { flex: 1, width: 2, minHeight: 8, borderRadius: 1, marginBottom: 4 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
