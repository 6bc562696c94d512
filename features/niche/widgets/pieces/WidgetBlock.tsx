import { createContext, type ReactNode, useContext } from 'react';

import { Card } from '@/kit/cards/Card';
import { pageX } from '@/kit/theme/sizes';

import { widgetStyles } from './widgetStyles';

/** The blocks below stand in a list that has side margins of its own. */
export const FlushScope = createContext(false);

/** The frame of a card of the niche widget. */
export function WidgetBlock({ children, flush = false }: { children: ReactNode; flush?: boolean }) {
  const isFlush = useContext(FlushScope) || flush;
  return <Card style={[widgetStyles.sheet, !isFlush && { marginHorizontal: pageX }]}>{children}</Card>;
}
