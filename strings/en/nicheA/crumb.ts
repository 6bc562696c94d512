/**
 * Builds the trail text: "Picks · Shoes" with a name, just "Picks" when it is empty.
 */
export const crumb = (name: string) => (name ? `Picks · ${name}` : 'Picks');
