/** The docked bar above the window's safe bottom. */
export const TAB_DOCK_HEIGHT = 54;
