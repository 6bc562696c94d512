/** Gives up waiting after a time; the work itself goes on. */
export async function withTimeout<Result>(work: Promise<Result>, ms: number, message = 'timeout') {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(message)), ms);
  });
  try {
    return await Promise.race([work, late]);
  } finally {
    clearTimeout(timer);
  }
}
