/*
 * Draws the page for a camera that is switched off: three steps, and a button that opens the
 * settings. The second button depends on the caller: with `onPickPhoto` it leads to choosing a
 * photo instead, without it it only closes the page. No state is kept here. Opening the settings
 * does not call `onClose`, so the page stays until its owner takes it away.
 */
import { useStrings } from '@/core/locale/useStrings';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { EmptyState } from '@/kit/states/EmptyState';
import { StepLine } from '@/kit/rows/StepLine';
import { SubTop } from '@/kit/top/SubTop';

import { openAppSettings } from './askPermission';
import type { CameraOffOptions } from './permissionStore';

interface CameraOffPageProps extends CameraOffOptions {
  onClose: () => void;
}

/** Shows the way to the phone's settings, step by step. */
export function CameraOffPage({ subtitle, onPickPhoto, onClose }: CameraOffPageProps) {
  const strings = useStrings();
  const { perm } = strings.states;
  const texts = perm.camera;
  const pickPhoto = () => {
    // The page closes first, so a late `onClose` cannot undo whatever the callback puts on the
    // screen.
    onClose();
    onPickPhoto?.();
  };
  return (
    <ActionScreen
      style={{ paddingTop: 12, gap: 12 }}
      top={<SubTop title={texts.offPage} subtitle={subtitle} onBack={onClose} />}
      bar={
        <ButtonRow>
          {onPickPhoto ? (
            <Button title={texts.pickPhoto} variant="secondary" onPress={pickPhoto} />
          ) : (
            <Button title={strings.polishL.notNow} variant="secondary" onPress={onClose} />
          )}
          <Button title={perm.openSettings} onPress={openAppSettings} />
        </ButtonRow>
      }
    >
      <EmptyState kitIcon="camera" title={texts.offTitle} body={texts.offBody} />
      <Card>
        <StepLine
          accentNow
          flushEnd
          steps={[
            { title: texts.step1, meta: texts.step1Meta, state: 'now' },
            { title: texts.step2, meta: texts.step2Meta },
            { title: texts.step3, meta: texts.step3Meta },
          ]}
        />
      </Card>
    </ActionScreen>
  );
}
