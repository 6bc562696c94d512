/*
 * Gives a component the value of the nearest `SheetHoldContext` provider.
 */
import { useContext } from 'react';

import { SheetHoldContext } from '../../../sheet/sheetHold';

export const useSheetHold = () => useContext(SheetHoldContext);
