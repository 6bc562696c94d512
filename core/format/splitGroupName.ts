const DOT = ' · ';

/** Creators write when a group meets behind its name: "Morning crew · 6 am". */
export function splitGroupName(name: string): { title: string; when: string | null } {
  const at = name.indexOf(DOT);
  if (at <= 0) return { title: name, when: null };
  return { title: name.slice(0, at).trim(), when: name.slice(at + DOT.length).trim() || null };
}
