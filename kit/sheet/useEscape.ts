/** The phone has its back button. */
export const useEscape = (_close: () => void) => undefined;
