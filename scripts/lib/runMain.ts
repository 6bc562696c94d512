/** Runs a command's work; what goes wrong ends it with a plain message. */
export const runMain = (main: () => Promise<unknown>) =>
  void main().catch((error: Error) => {
    console.error(process.env.DEBUG ? error : error.message);
    process.exit(1);
  });
