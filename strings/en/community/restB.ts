import { grouped } from '../../grouped';

export const restB = {
  opensLine: (physical: boolean): string =>
    physical
      ? 'The kit comes by post. The program opens as soon as you pay.'
      : 'Everything opens as soon as you pay.',
  whatOpens: 'What it opens',
  programMeta: 'Opens as soon as you pay',
  lookInside: 'A look inside',
  dayTitle: (day: number, title: string | null) => (title ? `Day ${day} · ${title}` : `Day ${day}`),
  dayItems: (count: number) => (count === 1 ? '1 thing to do' : `${count} things to do`),
  moreDays: (count: number) => (count === 1 ? 'And 1 more day' : `And ${count} more days`),
  buyFor: (price: string) => `Buy for ${price}`,
  entries: (count: number) => (count === 1 ? '1 entry' : `${grouped(count)} entries`),
};
