/** "Asha" of "Asha Rao", and of "Dr. Asha Rao". */
export function askName(creatorName: string) {
  const [first = '', second] = creatorName.split(' ');
  return second && /^(dr|prof)\.?$/i.test(first) ? second : first;
}
