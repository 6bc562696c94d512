import { useStrings } from '@/core/locale/useStrings';

import { WriteBar } from '../WriteBar';
import type { Comm42Record } from './Comm42Record';

export function Comm42Block4({ onHeaderPlus, onHeaderMic }: Comm42Record) {
  const words = useStrings().convGroupFeed.comm42;
  return (
    <WriteBar
      field={words.fieldWriteTheFirst}
      add={{ kitIcon: 'plus', label: words.labelAdd, onPress: onHeaderPlus }}
      end={{ kitIcon: 'mic', label: words.labelVoice, onPress: onHeaderMic }}
    />
  );
}
