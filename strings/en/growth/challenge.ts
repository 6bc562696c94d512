export const challenge = {
  certNoneBody: (name: string | null | undefined) =>
    `Tick off every day${name ? ` of ${name}` : ''} and your certificate shows here, ready to share.`,
};
