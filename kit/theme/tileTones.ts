/**
 * Names the tones that key both tables below, so a new tone fails to compile until it has a tint
 * and ink in both modes and a gradient. Tiles change with the mode: gold is '#B07A00' on '#FDF3D7'
 * in light and '#F2C766' on '#352B12' in dark. The gradients have one pair per tone for both
 * modes, running from a lighter colour to a deeper one.
 */
export type TileTone = 'blue' | 'teal' | 'orange' | 'pink' | 'red' | 'gold' | 'green' | 'violet';

/** Fill of a tinted tile and the ink on it. */
export const TILE_TONES: Record<'light' | 'dark', Record<TileTone, { tint: string; ink: string }>> = {
  light: {
    blue: { tint: '#E9F1FE', ink: '#2563EB' },
    teal: { tint: '#DBF3EE', ink: '#0D9488' },
    orange: { tint: '#FDEEDD', ink: '#C2410C' },
    pink: { tint: '#FDE8EF', ink: '#DB2777' },
    red: { tint: '#FDE8E8', ink: '#DC2626' },
    gold: { tint: '#FDF3D7', ink: '#B07A00' },
    green: { tint: '#DDF6EC', ink: '#0B7A5C' },
    violet: { tint: '#EDE8FD', ink: '#6D28D9' },
  },
  dark: {
    blue: { tint: '#1C2A44', ink: '#8DB8FF' },
    teal: { tint: '#123230', ink: '#5FD3C2' },
    orange: { tint: '#3A2717', ink: '#FFB27A' },
    pink: { tint: '#3A1A2A', ink: '#FF8FBF' },
    red: { tint: '#3A1D1D', ink: '#FF8A80' },
    gold: { tint: '#352B12', ink: '#F2C766' },
    green: { tint: '#13302A', ink: '#5FD3A8' },
    violet: { tint: '#271F42', ink: '#B9A2FF' },
  },
};

/** Artwork bands, tiles and cover art. */
export const ART_GRADIENTS: Record<TileTone, readonly [string, string]> = {
  blue: ['#60A5FA', '#2563EB'],
  teal: ['#2DD4BF', '#0D9488'],
  orange: ['#FB923C', '#EA580C'],
  pink: ['#F472B6', '#DB2777'],
  red: ['#F87171', '#DC2626'],
  gold: ['#FBBF24', '#D97706'],
  green: ['#4ADE80', '#16A34A'],
  violet: ['#A78BFA', '#6D28D9'],
};
