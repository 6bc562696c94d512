/** Live and happening-now marks. */
export const HAPPENING = '#FF5B2E';

/** Places or stock running out, drawn at 90 degrees; the last colour alone serves as the flat one. */
export const SCARCE_GRADIENT = ['#FBBF24', '#E5484D'] as const;
