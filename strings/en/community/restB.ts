import { grouped } from '../../grouped';

export const restB = {
  opensLine: (physical: boolean): string =>
    physical ? 'The kit comes by post. The program is here in the app.' : 'Everything is here in the app.',
  whatOpens: 'What it opens',
  programMeta: 'Day by day, here in the app',
  lookInside: 'A look inside',
  dayTitle: (day: number, title: string | null) => (title ? `Day ${day} · ${title}` : `Day ${day}`),
  dayItems: (count: number) => (count === 1 ? '1 thing to do' : `${count} things to do`),
  moreDays: (count: number) => (count === 1 ? 'And 1 more day' : `And ${count} more days`),
  buyFor: (price: string) => `Buy for ${price}`,
  entries: (count: number) => (count === 1 ? '1 entry' : `${grouped(count)} entries`),
};
