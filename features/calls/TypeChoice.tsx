import type { BookingType } from '@/contract/bookings';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';

import { useTypeWords } from './useTypeWords';

interface TypeChoiceProps {
  types: BookingType[];
  chosen: BookingType;
  onChange: (typeId: string) => void;
}

export function TypeChoice({ types, chosen, onChange }: TypeChoiceProps) {
  const { price, terms } = useTypeWords();
  return (
    <ChooseOne>
      {types.map((type) => (
        <Option
          key={type.id}
          title={type.title}
          meta={`${price(type.pricePaise)} · ${terms(type)}`}
          on={type.id === chosen.id}
          onPress={() => onChange(type.id)}
        />
      ))}
    </ChooseOne>
  );
}
