/**
 * Shop wording for digital and shipped goods, with a purpose line for each listed niche.
 */
export const nicheShop = {
  digital: 'Digital',
  physical: 'Shipped',
  digitalOnly: 'Digital',
  digitalLine: (kind: string) => `Digital · ${kind}`,
  // Sizes come as finished text: ('S to XL', 1) gives "S to XL · ships in 1 day".
  sizeDays: (sizes: string, days: number) => `${sizes} · ships in ${days} ${days === 1 ? 'day' : 'days'}`,
  purpose: {
    // The keys of purpose are niche ids, so they must match the ids used to look them up.
    health_nutrition: (name: string) => `Meal plans and pantry staples from ${name}.`,
    beauty: (name: string) => `Kits and guides that ${name} uses every day.`,
    arts_crafts: (name: string) => `Patterns, kits and handmade pieces by ${name}.`,
    parenting_kids: (name: string) => `Things to play and learn with, chosen by ${name}.`,
    business: (name: string) => `Templates and tools from ${name}’s own work.`,
    other: (name: string) => `Made and chosen by ${name}.`,
  },
};
