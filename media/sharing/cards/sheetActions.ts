import type { ShareCardSize } from './shareCardUrl';

export type SheetAction = 'share' | 'story' | 'copyLink' | 'download';

/** Where pictures cannot be handed to other apps, they are saved instead. */
export const sheetActions = (savesInstead: boolean): SheetAction[] =>
  savesInstead ? ['download', 'copyLink'] : ['share', 'story', 'copyLink'];

/** The picture that an action sends. */
export function actionPicture(action: SheetAction): ShareCardSize | null {
  if (action === 'story') return 'story';
  return action === 'copyLink' ? null : 'portrait';
}
