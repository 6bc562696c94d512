/** The phone shows a screen as soon as it is drawn. */
export const hasContent = () => true;
