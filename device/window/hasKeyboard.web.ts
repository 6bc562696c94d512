/** Whether Enter sends and Shift with Enter breaks the line. Who has a mouse has keys as well. */
export const hasKeyboard = () => matchMedia('(hover: hover) and (pointer: fine)').matches;
