/** What comes of calls that phones and browsers send twice, as they do by themselves when a connection breaks. */
export async function sentTwice<Answer>(act: () => Promise<Answer>): Promise<Answer> {
  const real = fetch;
  globalThis.fetch = async (request) => {
    const again = (request as Request).clone();
    await real(request);
    return real(again);
  };
  return act().finally(() => {
    globalThis.fetch = real;
  });
}
