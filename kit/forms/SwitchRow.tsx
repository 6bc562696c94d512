import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useInFormCard } from '../contexts';
import { ListRow } from '../rows/ListRow';
import { Toggle } from '../choices/Toggle';

interface SwitchRowProps {
  title: string;
  meta?: string;
  on: boolean;
  onChange: (on: boolean) => void;
  /** A picture before the title. */
  art?: ReactNode;
}

/** Something to have or not to have. */
export function SwitchRow({ title, meta, on, onChange, art }: SwitchRowProps) {
  const inForm = useInFormCard();
  return (
    <View style={inForm && { marginHorizontal: -14, marginVertical: -12 }}>
      <ListRow
        title={title}
        subtitle={meta}
        leading={art}
        avatarName={null}
        chevron={false}
        last
        wrap={inForm}
        trailing={<Toggle value={on} onValueChange={onChange} accessibilityLabel={title} />}
      />
    </View>
  );
}
