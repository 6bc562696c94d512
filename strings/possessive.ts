/** "Asha" gives "Asha's"; a name that already ends in 's keeps its form. */
export const possessive = (name: string) => (/['’]s$/i.test(name) ? name : `${name}'s`);
