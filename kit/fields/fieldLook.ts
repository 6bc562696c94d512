import type { ViewStyle } from 'react-native';

import { useInCard, useSheetCanvas } from '../contexts';
import type { ThemeMode } from '../theme/grounds';
import { useTheme } from '../theme/useTheme';

/** The least height of a field of several lines. */
export const MULTI_MIN = 120;

const fills = { light: '#F2F3F7', dark: '#252C3E' };

export const fieldBoxFill = (mode: ThemeMode) => fills[mode];

/** A field that lies on a sheet in the page's colour is as light as the cards there: grey on grey, nobody sees it. */
export function useFieldFill() {
  const { c, mode } = useTheme();
  const onCanvas = useSheetCanvas();
  const inCard = useInCard();
  return onCanvas && !inCard ? c.sheet : fieldBoxFill(mode);
}

/** A fixed sign inside a field, before what is typed: the rupee sign. */
export const useFieldPrefixInk = () => (useTheme().isDark ? '#B3BACB' : '#5A6173');

/** A box that grows with its content: it scrolls what does not fit yet and keeps the last line in sight. */
export const growBoxStyle: ViewStyle = { overflow: 'scroll', justifyContent: 'flex-end' };
/** The view inside it whose height is measured. */
export const growMeasureStyle: ViewStyle = { flexShrink: 0 };
/** A field inside it takes its natural size. */
export const growFieldStyle = (platform: string): ViewStyle | null =>
  platform === 'web' ? null : { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' };
