/** The phone's back button asks the open window by itself. */
export const backClosesWindow = () => undefined;
