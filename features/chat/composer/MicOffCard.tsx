import { Platform } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { SectionFailed } from '@/kit/states/SectionFailed';
import { openAppSettings } from '@/media/permissions/askPermission';

/** Why no voice note can be recorded, and where that is changed. */
export function MicOffCard() {
  const { states, chatMedia } = useStrings();
  const { mic, openSettings } = states.perm;
  if (Platform.OS === 'web')
    return <SectionFailed icon="mic" title={mic.offTitle} meta={chatMedia.micDeniedWeb} />;
  return (
    <SectionFailed
      icon="mic"
      title={mic.offTitle}
      meta={mic.offMeta}
      retry={openSettings}
      onRetry={openAppSettings}
    />
  );
}
