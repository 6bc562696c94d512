/**
 * Labels a short note with the name of its area.
 */
export const areaNotes = {
  areaNote: (area: string) => `${area} note`,
  areaNoteHint: 'One line',
};
