import { createContext, useContext } from 'react';
import { useWindowDimensions } from 'react-native';

import { breakpoint } from '@/kit/theme/sizes';

/** True inside the two halves that wide windows show. */
export const WideAuthContext = createContext(false);
export const useInWideAuth = () => useContext(WideAuthContext);

/** Two halves need the room of two phones. */
export const useWideWindow = () => useWindowDimensions().width >= breakpoint.expanded;

/** The widest that a form gets. */
export const FORM_WIDTH = 420;
