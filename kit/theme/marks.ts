/** Live and happening-now marks. */
export const HAPPENING = '#FF5B2E';

/** The app's own accent, from top to bottom. */
export const APP_ACCENT = { top: '#3B7BF6', bottom: '#1D4ED8' } as const;

/** Places or stock running out, drawn at 90 degrees; the last colour alone serves as the flat one. */
export const SCARCE_GRADIENT = ['#FBBF24', '#E5484D'] as const;
