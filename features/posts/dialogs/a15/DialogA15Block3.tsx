/** The design keeps room for a third block. */
export const DialogA15Block3 = () => null;
