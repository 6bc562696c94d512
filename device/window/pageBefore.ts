/** The phone knows no pages but those of the router. */
export const goToPageBefore = () => false;
