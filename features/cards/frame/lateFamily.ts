/** Bodies that come in one download. */
export interface HubFamily<Bodies> {
  load: () => Promise<Bodies>;
  /** Once they are here, cards are whole from their first frame on. */
  loaded?: Bodies;
}

export function lateFamily<Bodies>(download: () => Promise<{ bodies: Bodies }>) {
  const family: HubFamily<Bodies> = {
    load: async () => {
      const { bodies } = await download();
      family.loaded = bodies;
      return bodies;
    },
  };
  return family;
}
