/*
 * Asks in a sheet whether the creator may see the member's number, with that number and three
 * reasons in view. It keeps no state: the parent holds open and acts on the answer.
 */
import { StyleSheet, View } from 'react-native';

import { spacedPhone } from '@/core/format/spacedPhone';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Hair } from '@/kit/rows/Hair';
import { Sheet } from '@/kit/sheet/Sheet';
import { useTheme } from '@/kit/theme/useTheme';

import { FactRow } from '../facts/FactRow';

interface ShareNumberSheetProps {
  open: boolean;
  /**
   * Kept apart from onSkip, so the parent has to settle what closing the sheet without an answer
   * means.
   */
  onClose: () => void;
  creator: string;
  /**
   * Spaces for reading are put in by the row, so the number comes without them.
   */
  phone: string;
  /**
   * The button calls this alone and not onClose, so the parent has to set open to false itself.
   * The same goes for onSkip.
   */
  onShare: () => void;
  onSkip: () => void;
}

/** Asks before a phone call whether the creator may see my number. It sends nothing itself. */
export function ShareNumberSheet({ open, onClose, creator, phone, onShare, onSkip }: ShareNumberSheetProps) {
  const { number } = useStrings().community.one;
  const { c } = useTheme();
  // A plain function called while rendering, not a component: defined in here as a component, it
  // would be a new type on each render and its rows would be mounted afresh.
  const reason = (icon: KitIconName, title: string, meta: string) => (
    <FactRow
      icon={icon}
      leading={<KitIcon name={icon} size="s" color={c.primary} />}
      title={title}
      meta={meta}
    />
  );
  return (
    <Sheet open={open} onClose={onClose} title={number.title} subtitle={number.sub(creator)}>
      <FormCard>
        <FormRow label={number.yours} value={spacedPhone(phone)} hint={number.fromAccount} chevron={false} />
      </FormCard>
      <View style={styles.reasons}>
        {reason('eye', number.onlyYou(creator), number.notOthers)}
        <Hair />
        {reason('clock', number.thisBooking, number.hiddenAfter)}
        <Hair />
        {reason('x', number.stopAny, number.fromBooking)}
      </View>
      <ButtonRow>
        <Button variant="quiet" title={number.notNow} onPress={() => onSkip()} />
        <Button title={number.share} onPress={() => onShare()} />
      </ButtonRow>
    </Sheet>
  );
}

const styles = StyleSheet.create({ reasons: { gap: 10, paddingVertical: 16, paddingHorizontal: 4 } });
