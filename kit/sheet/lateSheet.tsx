import { type ComponentType, Suspense, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useStrings } from '@/core/locale/useStrings';
import { useSettled } from '@/core/launch/useSettled';

import { FadeInScrim } from '../dialogs/FadeInScrim';
import { ModalWindow } from '../dialogs/ModalWindow';
import { Press } from '../press/Press';
import { useSheetFocusCalm } from './useSheetFocusCalm';

interface SheetControl {
  open?: boolean;
  onClose: () => void;
}

/** Until then a press has an answer all the same. */
const SOON_MS = 250;

/**
 * A sheet whose code comes once the page has come to rest, or when it is opened before that. From then on it stays,
 * with what was chosen in it.
 */
export function lateSheet<Props extends SheetControl>(
  load: () => Promise<ComponentType<Props>>,
  isOpen: (props: Props) => boolean = (props) => props.open === true,
) {
  const loadPart = async () => ({ Sheet: await load() });
  return function LateSheet(props: Props) {
    const open = isOpen(props);
    const isSettled = useSettled(true);
    const part = useLoadedPart(isSettled || open, loadPart);
    // Noted here, too: behind the waiting window no field has the focus any more.
    useSheetFocusCalm(open);
    if (part)
      return (
        <Suspense>
          <part.Sheet {...props} />
        </Suspense>
      );
    return open ? <OnItsWay onClose={props.onClose} /> : null;
  };
}

/** Says on a slow network that the sheet is coming; it can be closed like the sheet itself. */
function OnItsWay({ onClose }: Pick<SheetControl, 'onClose'>) {
  const { cancel } = useStrings().common;
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLong, SOON_MS, true);
    return () => clearTimeout(timer);
  }, []);
  return isLong ? (
    <ModalWindow open onClose={onClose}>
      <FadeInScrim style={[StyleSheet.absoluteFill, styles.scrim]} />
      <Press role="button" aria-label={cancel} feel="none" onPress={onClose} style={styles.middle}>
        <ActivityIndicator size="large" color="#FFFFFF" />
      </Press>
    </ModalWindow>
  ) : null;
}

const styles = StyleSheet.create({
  scrim: { backgroundColor: 'rgba(5,8,20,0.45)' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
