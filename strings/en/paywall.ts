export const paywall = {
  marketRisk: (registration: string | null | undefined) =>
    `Investments in securities are subject to market risks.${registration ? ` SEBI RA ${registration}.` : ''} For education only, not advice.`,
  lastSetup: (date: string) => `Last post on ${date}`,
};
