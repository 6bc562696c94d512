import { readPermission, requestPermission } from '@/device/permissions';

/** What a recorder needs once somebody records. */
export { recordVoice } from '@/device/sound/recordVoice';
export { stopAllPlayback } from '@/media/assets/playback';
export { askPermission } from '@/media/permissions/askPermission';
export { takeOf } from './VoiceTake';

export async function mayRecord() {
  try {
    const known = await readPermission('mic');
    return (known === 'granted' ? known : await requestPermission('mic')) === 'granted';
  } catch {
    return false;
  }
}
