/** Whether Enter sends and Shift with Enter breaks the line: on a phone it always breaks the line. */
export const hasKeyboard = () => false;
