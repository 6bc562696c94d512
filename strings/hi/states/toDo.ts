/**
 * Hindi label for things still to be done, listed under states.
 */
export const toDo = 'करने को';
