/*
 * Offers three lengths of quiet for a group and hands the chosen one to onPick as a string. The
 * two timed rows give an ISO time, the last one the word "always". Nothing is saved here and the
 * sheet does not close itself on a pick: the caller does both.
 */
import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';

const HOUR = 3_600_000;

interface GroupMuteSheetProps {
  open: boolean;
  onClose: () => void;
  /** An ISO time, or "always". */
  onPick: (until: string) => void;
}

/** For how long a group stays quiet. */
export function GroupMuteSheet({ open, onClose, onPick }: GroupMuteSheetProps) {
  const words = useStrings().chat.about;
  // The inner function runs on the press, so the hours count from then and not from when the sheet
  // was drawn. For 8 it adds 28,800,000 ms to platformTime().
  const inHours = (hours: number) => () => onPick(new Date(platformTime() + hours * HOUR).toISOString());
  return (
    <Sheet canvas open={open} onClose={onClose} title={words.muteTitle} subtitle={words.muteSub}>
      <SheetList
        items={[
          { key: '8h', label: words.mute8h, meta: words.mute8hMeta, icon: 'clock', onPress: inHours(8) },
          { key: '1w', label: words.mute1w, meta: words.mute1wMeta, icon: 'cal', onPress: inHours(7 * 24) },
          {
            key: 'always',
            label: words.muteAlways,
            meta: words.muteAlwaysMeta,
            icon: 'bell',
            onPress: () => onPick('always'),
          },
        ]}
      />
    </Sheet>
  );
}
