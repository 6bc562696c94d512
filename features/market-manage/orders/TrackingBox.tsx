/*
 * Shows a parcel's courier and number with buttons to copy, share or change them. The copy button
 * turns into a tick for a moment, driven by the copied flag and a timer that resets it. Whoever
 * renders the box decides through onChange whether the number can be edited.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MarketOrder } from '@/contract/marketOrders';
import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

/**
 * How long the tick stays, in milliseconds.
 */
const COPIED_MS = 1800;

interface TrackingBoxProps {
  order: MarketOrder;
  onChange?: () => void;
  /** Stands beside its buttons. */
  undo?: ReactNode;
}

export function TrackingBox({ order, onChange, undo }: TrackingBoxProps) {
  const { uiKit, market, community } = useStrings();
  const texts = community.sell.order;
  const [copied, setCopied] = useState(false);
  // The cleanup stops the timer when the box goes away. A second copy while the tick shows leaves
  // the flag true, so the timer is not restarted: copying again after 1000 ms still ends the tick
  // at 1800.
  useEffect(() => {
    if (!copied) return;
    const timer = setTimeout(() => setCopied(false), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copied]);

  const number = order.tracking?.number;
  // With nothing to show and nothing to edit the whole box is left out, and undo with it.
  if (!number && !onChange) return null;
  // A missing courier leaves the number alone, without a stray dot. Sharing sends this whole line,
  // while copying takes only the number.
  const line = [order.tracking?.courier, number].filter(Boolean).join(' · ');
  return (
    <View style={styles.box}>
      {number ? <Text variant="caption">{line}</Text> : null}
      <View style={styles.buttons}>
        {number ? (
          <>
            <Button
              variant="mini"
              icon={copied ? 'check' : 'copy'}
              title={copied ? uiKit.copied : uiKit.copy}
              onPress={() => void copyText(number).then(setCopied)}
            />
            <Button
              variant="mini"
              icon="share-2"
              title={uiKit.share}
              onPress={() => void shareOrCopy({ message: line, title: market.tracking })}
            />
          </>
        ) : null}
        {onChange ? (
          <Button
            variant="mini"
            title={number ? texts.changeTracking : texts.addTracking}
            onPress={onChange}
          />
        ) : null}
        {undo}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, marginTop: 6 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
