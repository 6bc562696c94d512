import { useTheme } from './useTheme';

/** The ground of chosen chips and filters; white text is drawn on it. */
export const useSelectedColour = () => useTheme().c.primarySolid;
