/*
 * Lists the settings in labelled groups and marks the row that belongs to the current address.
 * Rows come from useWideRows, which is given the setter for the dialog state, so a row can open a
 * dialog in place; SettingsDialogs shows it and clears it on closing.
 */
import { usePathname } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { RowIcon } from '@/features/me/settings/SettingsColumn';
import { SettingsDialogs } from '@/features/me/settings/SettingsDialogs';
import { type SettingsDialog, type SettingsRow, useWideRows } from '@/features/me/settings/useWideRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';
import { goToTab } from '@/shell/goToTab';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { settingsRowOf } from './settingsRowOf';

export const PaneRow = ({ row, sel }: { row: SettingsRow; sel: boolean }) => (
  <Row
    leading={<RowIcon icon={row.icon} tone={row.tone} />}
    title={row.title}
    meta={row.meta}
    sel={sel}
    danger={row.danger ?? false}
    onPress={row.onPress}
    style={{ borderRadius: 14 }}
  />
);

/** The settings beside the one that is open. */
export function SettingsPane() {
  const { me } = useStrings().shell;
  // The mark follows the address and not the last press, so it stays right after going back. If no
  // row's key matches, none is marked.
  const chosen = settingsRowOf(usePathname());
  // Holds one dialog at a time; null means that none is open.
  const [dialog, setDialog] = useState<SettingsDialog | null>(null);
  return (
    <View>
      <SubTop title={me.settings} line={false} onBack={() => goToTab(PLACE_HREF.me)} />
      {useWideRows(setDialog, true).map(({ label, rows }, at) => (
        <View key={label}>
          <SectionLabel tight text={label} first={at === 0} />
          {rows.map((row) => (
            <PaneRow key={row.key} row={row} sel={row.key === chosen} />
          ))}
        </View>
      ))}
      <SettingsDialogs dialog={dialog} onClose={() => setDialog(null)} />
    </View>
  );
}
