/** The word that Hindi puts before a clock time, by the hour from 0 to 23. */
export const partOfDay = (hour: number) => {
  if (hour < 12) return 'सुबह';
  if (hour < 16) return 'दोपहर';
  return hour < 20 ? 'शाम' : 'रात';
};
