interface Place {
  icon: unknown;
  tone: unknown;
  open: () => void;
}

/** Made-to-order work on a community's page: one row that leads to the storefront. */
export function mtoSectionOf<Section extends Place>(
  section: Section,
  words: { meaning: string; from: string | null; verb: string },
) {
  const look: Pick<Section, 'icon' | 'tone'> = { icon: section.icon, tone: section.tone };
  const row = {
    key: 'made_to_order',
    title: words.meaning,
    meta: words.from ?? '',
    verb: words.verb,
    ...look,
    photo: true,
    onPress: section.open,
  };
  return { ...section, products: false, allRows: undefined, rows: [row] };
}
