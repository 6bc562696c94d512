/*
 * Draws a notification settings screen for the time when the phone itself holds alerts back. A
 * card says so and offers a button to the phone's settings; below it four switches show the
 * choices made so far, dimmed and closed to touch. MeSet24 spreads one record into the header, the
 * card and the form, and each reads its own fields. The values are drawn as given, and no part
 * keeps state of its own.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { TILE_TONES } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

type Switch = (on: boolean) => void;

interface Switches {
  repliesAndMessagesOn?: boolean;
  onToggleRepliesAndMessages?: Switch;
  classesAndLivesOn?: boolean;
  /** How long before they begin. */
  classesAndLivesValue?: string;
  onToggleClassesAndLives?: Switch;
  ordersAndPaymentsOn?: boolean;
  onToggleOrdersAndPayments?: Switch;
  newPostsOn?: boolean;
  onToggleNewPosts?: Switch;
}

/**
 * The key 'onOpenPhoneSettings' is written both here and in the buttonOf call of MeSet24Card, so a
 * rename has to touch both.
 */
interface Blocked extends DesignButtons<'onOpenPhoneSettings'> {
  /** What keeps the alerts away. */
  m?: string;
}

export interface MeSet24Record extends Switches, Blocked {
  onBack?: () => void;
}

const useWords = () => useStrings().convNotifs.meSet24;

export function MeSet24Header({ onBack }: Pick<MeSet24Record, 'onBack'>) {
  const words = useWords();
  return <SubTop title={words.titleNotifications} subtitle={words.subSettingsMe} onBack={onBack} />;
}

export function MeSet24Card(props: Blocked) {
  const { mode } = useTheme();
  const words = useWords();
  // Ground and icon colour come as a pair from the same tone and theme mode; taking them from
  // different entries could cost the bell its contrast.
  const { tint, ink } = TILE_TONES[mode].red;
  // What buttonOf returns is spread last, so a prop it holds wins over the small and title set
  // before it.
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <View style={[styles.tile, { backgroundColor: tint }]}>
          <KitIcon name="bell" size="s" color={ink} />
        </View>
        <View style={styles.words}>
          <Text variant="h" numberOfLines={1}>
            {words.hOffOnThis}
          </Text>
          <Text variant="m" numberOfLines={1}>
            {props.m}
          </Text>
        </View>
      </View>
      <Text variant="m">{words.mYouLlMissReplies}</Text>
      <Button small title={words.actionOpenPhoneSettings} {...buttonOf(props, 'onOpenPhoneSettings')} />
    </Card>
  );
}

export const MeSet24Block3 = () => <SectionLabel text={useWords().sectionWhatYouDGet} />;

/** The switches stay out of reach until the phone lets alerts through. */
export function MeSet24Form(props: Switches) {
  const words = useWords();
  // The value comes before the state in the argument order, and a missing state counts as off.
  // Three rows take their value from the fixed words; only the one for classes and lives takes it
  // from the record, as with '15 minutes before' in the demo.
  const row = (label: string, value?: string, on = false, onToggle?: Switch) => (
    <SwitchFormRow label={label} value={value} on={on} onToggle={onToggle} />
  );
  // One View around the card dims the rows and stops their touches together. The toggle callbacks
  // are still wired to the rows, so it is styles.off alone that keeps a touch from reaching them.
  return (
    <View style={styles.off}>
      <FormCard>
        {row(
          words.labelRepliesAndMessages,
          words.valueFromCreatorsAnd,
          props.repliesAndMessagesOn,
          props.onToggleRepliesAndMessages,
        )}
        {row(
          words.labelClassesAndLives,
          props.classesAndLivesValue,
          props.classesAndLivesOn,
          props.onToggleClassesAndLives,
        )}
        {row(
          words.labelOrdersAndPayments,
          words.valueEveryChange,
          props.ordersAndPaymentsOn,
          props.onToggleOrdersAndPayments,
        )}
        {row(words.labelNewPosts, words.valueOnceADay, props.newPostsOn, props.onToggleNewPosts)}
      </FormCard>
    </View>
  );
}

/** What the phone would tell about, were it allowed to. */
export const MeSet24 = (record: MeSet24Record) => (
  <>
    <MeSet24Header {...record} />
    <MeSet24Card {...record} />
    <MeSet24Block3 />
    <MeSet24Form {...record} />
  </>
);

/**
 * Three switches are on and one is off, so both states can be seen under the dimming.
 */
export const meSet24Demo: MeSet24Record = {
  m: 'Blocked in the phone’s settings',
  repliesAndMessagesOn: true,
  classesAndLivesOn: true,
  classesAndLivesValue: '15 minutes before',
  ordersAndPaymentsOn: true,
  newPostsOn: false,
};

/**
 * In words, flex 1 takes the width beside the tile, and minWidth 0 lets the column grow narrower
 * than its text, so that long lines are cut to one line. In off, pointerEvents 'none' covers the
 * View and what is inside it.
 */
const styles = StyleSheet.create({
  card: { padding: 14, borderRadius: 18 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: { width: 36, height: 36, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  off: { opacity: 0.5, pointerEvents: 'none' },
});
