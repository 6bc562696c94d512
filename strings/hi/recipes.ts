import type { recipes as en } from '../en/recipes';

export const recipes: typeof en = {
  minutes: (minutes) => `${minutes} मिनट`,
  kcal: (kcal) => `${kcal} kcal`,
  all: 'सभी',
  quick: '15 मिनट से कम',
  see: 'देखें',
  search: (count) => `${count} रेसिपी में खोजें`,
  meals: { breakfast: 'नाश्ता', lunch: 'दोपहर का खाना', dinner: 'रात का खाना', snack: 'हल्का खाना' },
  none: 'अभी कोई रेसिपी नहीं',
  notFound: 'ऐसी कोई रेसिपी नहीं',
  listEmpty: 'कुछ ख़रीदना नहीं है',
  listEmptyBody: 'कोई रेसिपी खोलें और उसका सामान जोड़ें।',
};
