const FIRST_COVER = 300_000;

const numberIn = (id: string | null | undefined) => {
  const digits = /^00000000-0000-7000-8000-([\da-f]{12})$/.exec(id ?? '')?.[1];
  return digits === undefined ? null : Number.parseInt(digits, 16);
};

/** Whether a community's cover is the one that was drawn for it when it began. */
export function isDrawnCover({ id, coverKey }: { id: string; coverKey?: string | null }) {
  const [community, cover] = [numberIn(id), numberIn(coverKey)];
  return community !== null && cover === community + FIRST_COVER;
}
