import { CHAT_LENGTHS } from '@/contract/agreed/waits';
import type { ConsultSettings } from '@/contract/consults';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';

import { lengthPrice } from '../billing';

/** What is paid of this length is no more than the least that a chat costs. */
export const isWithinLeast = (
  { freeSeconds, minMinutes }: Pick<ConsultSettings, 'freeSeconds' | 'minMinutes'>,
  minutes: number,
) => minutes * 60 - freeSeconds <= Math.max(1, minMinutes) * 60;

interface LengthChooserProps {
  s: ConsultSettings;
  value: number;
  onChange: (minutes: number) => void;
}

export function LengthChooser({ s, value, onChange }: LengthChooserProps) {
  const words = useStrings().nicheA.consult;
  return (
    <ChooseOne>
      {CHAT_LENGTHS.map((minutes) => (
        <Option
          key={minutes}
          title={words.lengthMinutes(minutes)}
          meta={words.lengthMeta(rupees(lengthPrice(s, minutes)), isWithinLeast(s, minutes))}
          on={value === minutes}
          onPress={() => onChange(minutes)}
        />
      ))}
    </ChooseOne>
  );
}
