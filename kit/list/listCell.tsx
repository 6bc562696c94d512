/** On the phone the list's own rows serve. */
export const ListCell = undefined;
