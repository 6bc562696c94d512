/** The length of a recording in full seconds: "1:01". */
export const clock = (ms: number) => {
  const seconds = Math.floor(ms / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
};

export const lengthWords = (ms: number | null | undefined) => (ms ? clock(ms) : '');
