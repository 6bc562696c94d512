import { Fragment, type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SectionHead } from '@/kit/page/SectionHead';
import { Hair } from '@/kit/rows/Hair';
import { toHref } from '@/shell/toHref';

import { LineRow } from '../me-tab/LineRow';
import { SetRow } from './SetRow';
import { SettingsDialogs } from './SettingsDialogs';
import { type SettingsDialog, useOpenTickets, useWideRows } from './useWideRows';

/** The settings on a phone, section by section, with `help` before what ends them. */
export function SettingsSections({ help }: { help: ReactNode }) {
  const { signOut } = useStrings().shell.settings;
  const [dialog, setDialog] = useState<SettingsDialog | null>(null);
  const sections = useWideRows(setDialog, false);
  return (
    <>
      {sections.map(({ label, rows }, at) => {
        const own = rows.filter(({ key }) => key !== 'help');
        const last = at === sections.length - 1;
        return (
          <View key={label}>
            <SectionHead title={label} />
            {last ? help : null}
            {own.length > 0 ? (
              <Card kind="list" style={last && { marginTop: 14 }}>
                {own.map(({ key, tone: _tone, ...row }, place) => (
                  <Fragment key={key}>
                    {place > 0 ? <Hair inset={50} /> : null}
                    <SetRow {...row} />
                  </Fragment>
                ))}
              </Card>
            ) : null}
          </View>
        );
      })}
      <Button variant="secondary" kitIcon="logout" title={signOut} onPress={() => setDialog('signOut')} />
      <SettingsDialogs dialog={dialog} onClose={() => setDialog(null)} />
    </>
  );
}

/** The settings, and the people who help. */
export function SettingsHelpCard() {
  const router = useWarmRouter();
  const { settings } = useStrings().shell;
  const open = useOpenTickets();
  return (
    <SettingsSections
      help={
        <Card kind="list">
          <LineRow
            icon="help"
            accent
            title={settings.meHelp}
            meta={open > 0 ? settings.helpMetaOpen(open) : settings.meHelpMeta}
            onPress={() => router.push(toHref('/(app)/help'))}
          />
        </Card>
      }
    />
  );
}
