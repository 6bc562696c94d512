/** The design keeps room for a third block. */
export const DialogA04Block3 = () => null;
