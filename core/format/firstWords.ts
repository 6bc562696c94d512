/** "Asha" of "Asha Rao", "Dr. Asha" of "Dr. Asha Rao". */
export function firstWords(name: string) {
  const [first = '', second] = name.split(' ');
  return second && /^(dr|prof)\.?$/i.test(first) ? `${first} ${second}` : first;
}
