/** A text's weight is chosen by its face: each face is a font file loaded under this name. */
const rn = {
  regular: 'PlusJakartaSans_400Regular',
  medium: 'PlusJakartaSans_500Medium',
  semibold: 'PlusJakartaSans_600SemiBold',
  bold: 'PlusJakartaSans_700Bold',
  extrabold: 'PlusJakartaSans_800ExtraBold',
  display: 'FunnelDisplay_700Bold',
  accent: 'Newsreader_500MediumItalic',
} as const;

export type FontFace = keyof typeof rn;

export const font = {
  rn,
  /** For the browser's own style sheets. */
  family: {
    sans: "'Plus Jakarta Sans', system-ui, -apple-system, 'Segoe UI', Roboto, sans-serif",
    display: "'Funnel Display', 'Plus Jakarta Sans', system-ui, sans-serif",
    accent: 'Newsreader, Georgia, serif',
    mono: 'ui-monospace, SFMono-Regular, Menlo, monospace',
  },
  size: { xs: 12, sm: 14, md: 16, lg: 18, xl: 22, '2xl': 26, '3xl': 34 },
  weight: { regular: '400', medium: '500', semibold: '600', bold: '700', extrabold: '800' },
  lineHeight: { tight: 1.15, normal: 1.45 },
} as const;
