/** Called as one of the system's own alerts has been answered. */
export const alertSlots = { answered: (): void => undefined };
