import type { HubCardAction } from '@/features/cards/frame/hubBody';
import { showToast } from '@/kit/dialogs/showToast';

/** A card's button that only says that it was pressed. */
export const sampleAction = (
  title: string,
  icon?: HubCardAction['icon'],
  disabled = false,
): HubCardAction => ({
  title,
  icon,
  disabled,
  onPress: () => showToast(title),
});
