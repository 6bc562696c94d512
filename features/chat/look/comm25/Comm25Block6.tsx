import { useStrings } from '@/core/locale/useStrings';

import { WriteBar } from '../WriteBar';
import type { Comm25Record } from './Comm25Record';

export function Comm25Block6({ onHeaderPlus, onHeaderClock }: Comm25Record) {
  const words = useStrings().convGroupFeed.comm25;
  return (
    <WriteBar
      field={words.fieldPostToThe}
      add={{ kitIcon: 'plus', label: words.labelAdd, onPress: onHeaderPlus }}
      end={{ kitIcon: 'clock', label: words.labelSchedule, onPress: onHeaderClock }}
    />
  );
}
