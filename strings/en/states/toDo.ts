/**
 * A plain string, so callers use it directly without a key.
 */
export const toDo = 'To do';
