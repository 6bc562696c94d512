import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { SettingsDialogs } from './SettingsDialogs';
import { type SettingsDialog, type SettingsRow, useWideRows } from './useWideRows';

export const RowIcon = ({ icon, tone }: Pick<SettingsRow, 'icon' | 'tone'>) => (
  <KitTile icon={icon} tone={tone} size={36} />
);

/** The settings beside the page, where there is room for both. */
export function SettingsColumn() {
  const { c } = useTheme();
  const { signOut } = useStrings().shell.settings;
  const [dialog, setDialog] = useState<SettingsDialog | null>(null);
  const sections = useWideRows(setDialog, false);
  return (
    <View>
      {sections.map(({ label, rows }, at) => (
        <View key={label}>
          <SectionLabel text={label} tight first={at === 0} />
          <Card kind="list">
            {rows.map(({ key, icon, tone, title, meta, danger, onPress }) => (
              <Row
                key={key}
                leading={<RowIcon icon={icon} tone={tone} />}
                title={title}
                danger={danger}
                right={
                  meta ? (
                    <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
                      {meta}
                    </Text>
                  ) : null
                }
                chevron
                onPress={onPress}
              />
            ))}
          </Card>
        </View>
      ))}
      <View style={{ marginTop: 20 }}>
        <Button variant="secondary" kitIcon="logout" title={signOut} onPress={() => setDialog('signOut')} />
      </View>
      <SettingsDialogs dialog={dialog} onClose={() => setDialog(null)} />
    </View>
  );
}
