export const creatorRecord = {
  years: (count: number) => (count === 1 ? '1 year of experience' : `${count} years of experience`),
  yearsTeaching: (count: number) => (count === 1 ? '1 year of teaching' : `${count} years of teaching`),
};
