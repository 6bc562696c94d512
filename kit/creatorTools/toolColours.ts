/** The colours of the creator's tools: ticket tiers, marks of tasks. */
export const TOOL = {
  blue: '#3B82F6',
  pink: '#E23A82',
  purple: '#8B5CF6',
  teal: '#14B8A6',
  orange: '#F97316',
  green: '#1FA36B',
  gold: '#E3A008',
  slate: '#64748B',
  red: '#DC2646',
} as const;
