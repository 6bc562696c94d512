/*
 * Draws the buttons that a brand deal's stage allows: one step forward, a counter-offer and a
 * decline. It changes nothing itself; each press goes to a callback, and the new stage comes back
 * in through `status`.
 */
import { StyleSheet, View } from 'react-native';

import type { BrandDealStage } from '@/contract/brands';
import { useStrings } from '@/core/locale/useStrings';
import { Button, type ButtonProps } from '@/kit/buttons/Button';

/**
 * Without `onCounter`, a new deal has no counter button.
 */
interface DealStageButtonsProps {
  status: BrandDealStage;
  onMove: (to: BrandDealStage) => void;
  onDecline: () => void;
  onCounter?: () => void;
  small?: boolean;
}

/**
 * 'done' and 'declined' have no entry, as no step follows them.
 */
const FORWARD = {
  new: { to: 'negotiating', word: 'accept' },
  negotiating: { to: 'live', word: 'markAgreed' },
  live: { to: 'done', word: 'markDone' },
} as const;

/** The moves that a deal's stage offers. */
export function DealStageButtons({
  status,
  onMove,
  onDecline,
  onCounter,
  small = false,
}: DealStageButtonsProps) {
  const { brand } = useStrings().growth;
  // From 'new' this finds 'negotiating' with the word 'accept'. At a stage without an entry the
  // whole row is left out, the decline included.
  const next = Object.entries(FORWARD).find(([stage]) => stage === status)?.[1];
  if (!next) return null;
  const { to, word } = next;
  const lead: Partial<ButtonProps> = small
    ? { variant: 'mini', accent: true, kitIcon: 'check' }
    : { small: true };
  const other: Partial<ButtonProps> = small ? { variant: 'mini' } : { variant: 'secondary', small: true };
  // The small form of a new deal has no decline. A negotiating deal has one in both sizes, a live
  // one in neither.
  const canDecline = status === 'negotiating' || (status === 'new' && !small);
  return (
    <View style={styles.row}>
      <View style={!small && styles.grow}>
        <Button {...lead} full={!small} title={brand.deals[word]} onPress={() => onMove(to)} />
      </View>
      {status === 'new' && onCounter ? (
        <Button {...other} full={false} title={brand.deals.counter} onPress={onCounter} />
      ) : null}
      {canDecline ? <Button {...other} full={false} title={brand.decline} onPress={onDecline} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  grow: { flexGrow: 1 },
});
