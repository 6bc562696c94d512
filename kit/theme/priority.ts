/** The gold of priority messages. */
export const PRIORITY = {
  gradient: ['#F7D27A', '#E0A526', '#A86B0A'],
  fill: '#E0A526',
  deep: '#A86B0A',
  ink: '#2B1B00',
  line: '#C98F17',
  glow: 'rgba(224,165,38,0.45)',
} as const;
