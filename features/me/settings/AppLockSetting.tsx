import { useEffect } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { biometricsAvailable } from '@/core/session/biometricUnlock';
import { useLock } from '@/core/session/useLock';
import { useMutation } from '@/core/writes/useMutation';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import { Blocks } from '@/kit/page/Blocks';
import { Row } from '@/kit/rows/Row';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubPage } from '@/shell/SubPage';

/** Whether the app asks for a finger or a face before it opens. */
export function AppLockSetting() {
  useAccountTheme();
  const { me, shell } = useStrings();
  const { settings } = me;
  const { armed, load, enable, disable } = useLock();
  const canLock = biometricsAvailable();
  useEffect(() => {
    if (armed === null) void load();
  }, [armed, load]);
  const change = useMutation({
    mutationFn: async (on: boolean) => {
      if (!on) await disable();
      else if (!(await enable(shell.lock.prompt))) showToast(settings.lockFailed, { icon: 'alert' });
    },
  });
  return (
    <SubPage title={settings.rows.lock} fallback="/(app)/(tabs)/me">
      <Blocks>
        <Card kind="list">
          <Row
            title={settings.lockRow}
            meta={settings.lockMeta}
            wrap
            right={
              <Toggle
                value={armed === true}
                disabled={change.isPending || (!canLock && !armed)}
                accessibilityLabel={settings.lockRow}
                onValueChange={(on) => change.mutate(on)}
              />
            }
          />
        </Card>
        {canLock ? null : <Note kitIcon="info" text={settings.lockUnavailable} />}
      </Blocks>
    </SubPage>
  );
}
