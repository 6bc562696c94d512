/*
 * Asks for the address to which a kit is sent and says why it is needed. The address is held by
 * the caller: the form shows `value` and reports edits through `onChange`, and the caller also
 * decides when `missing` shows the red note.
 */
import { View } from 'react-native';

import type { Address } from '@/contract/address';
import { firstWords } from '@/core/format/firstWords';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { AddressForm } from '@/kit/forms/AddressForm';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';

interface KitAddressBlockProps {
  value: Address;
  onChange: (address: Address) => void;
  /** The creator's name. */
  host: string;
  kitNote?: string | null;
  missing?: boolean;
}

export function KitAddressBlock({ value, onChange, host, kitNote, missing }: KitAddressBlockProps) {
  const words = useStrings().eventsMore;
  // If `firstWords` gives an empty text, the full name is used. A kit note goes before this
  // purpose, with a dot between them.
  const purpose = words.kitAddressPurpose(firstWords(host) || host);
  return (
    <View style={{ gap: 8, marginTop: 14 }}>
      <SectionLabel first parentGap={8} text={words.kitAddressTitle} />
      <Text variant="m" style={{ marginHorizontal: 12 }}>
        {kitNote ? `${kitNote} · ${purpose}` : purpose}
      </Text>
      <AddressForm value={value} onChange={onChange} phoneLabel={words.kitPhone} />
      {missing ? <Note tone="red" icon="alert-circle" text={words.kitAddressNeeded} /> : null}
    </View>
  );
}
