import type { ratings as en } from '../../en/lightKinds/ratings';

export const ratings: typeof en = {
  areas: { career: 'करियर', money: 'पैसा', love: 'प्रेम', health: 'सेहत' },
  levels: ['मुश्किल', 'धीमा', 'सामान्य', 'अच्छा', 'बहुत अच्छा'],
};
