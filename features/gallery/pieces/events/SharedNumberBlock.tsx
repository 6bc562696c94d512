/*
 * Shows a phone number shared with a creator as a row in a card, with a quiet button below it that
 * asks to end the sharing. It keeps no state: the parent owns the number and the stopping flag and
 * acts on onStop.
 */
import { firstWords } from '@/core/format/firstWords';
import { useStrings } from '@/core/locale/useStrings';
import { spacedPhone } from '@/core/format/spacedPhone';
import { FactCard, FactRow } from '@/features/events/facts/FactRow';
import { Button } from '@/kit/buttons/Button';

interface SharedNumberBlockProps {
  creator: string;
  phone: string;
  stopping?: boolean;
  onStop: () => void;
}

export function SharedNumberBlock({ creator, phone, stopping, onStop }: SharedNumberBlockProps) {
  const { number } = useStrings().community.one;
  // When firstWords gives back an empty string, the full creator value is used instead.
  return (
    <FactCard>
      <FactRow
        icon="phone"
        title={spacedPhone(phone)}
        meta={number.sharedWith(firstWords(creator) || creator)}
      />
      <Button variant="quiet" small title={number.stop} loading={stopping} onPress={() => onStop()} />
    </FactCard>
  );
}
