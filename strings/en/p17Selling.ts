import { langSoon } from './manageTab/langSoon';

export const p17Selling = {
  plans: {
    pick: 'Pick a plan',
    length: { month: 'Monthly', quarter: 'Every 3 months', year: 'Yearly' },
    join: { month: 'monthly', quarter: 'quarterly', year: 'yearly' },
    joinPick: (name: string, plan: string) => `Join ${name} · ${plan}`,
    same: (count: number, what: string) =>
      count === 2 ? `Both plans open ${what}.` : `All ${count} plans open ${what}.`,
    sameGroups: 'the same groups',
    monthsFree: (months: number, price: string) =>
      `${months === 1 ? '1 month' : `${months} months`} free · ${price} a month`,
    save: (percent: number, price: string) => `Save ${percent}% · ${price} a month`,
    trial: (days: number) => (days === 1 ? 'First day free' : `First ${days} days free`),
    free: 'Free',
    freeMeta: (what: string) => `${what} · no plan needed`,
    stayFree: 'Stay free',
    and: ' and ',
    more: (count: number) => `${count} more`,
  },
  languages: {
    label: 'Languages',
    none: 'None',
    pick: 'Pick languages',
    courseHint: 'Members find the course by these.',
    batchHint: 'Members find the batch by these.',
    sheetSub: (_limit: number) => 'The languages you teach in.',
    full: (limit: number) => `Up to ${limit}. Untick one to pick another.`,
    picked: (count: number) => (count === 1 ? '1 picked' : `${count} picked`),
    done: 'Done',
    tagJoin: ' + ',
    saved: 'Languages saved',
    batchPurpose: 'So people know whether they will follow the class.',
    kitHint: 'Shows on your page next to what you teach.',
    kitEmpty: 'No languages picked yet.',
    setThem: 'Pick them',
    change: 'Change',
    moreSoon: langSoon,
  },
};
