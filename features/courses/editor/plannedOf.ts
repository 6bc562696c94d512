/** A typed number of planned lessons, as it is sent. */
export const plannedOf = (text: string) => (Number(text) >= 1 ? Math.min(500, Number(text)) : null);
