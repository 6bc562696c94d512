export const copyText = (text: string): Promise<boolean> =>
  Promise.resolve(navigator.clipboard?.writeText(text)).then(
    () => navigator.clipboard !== undefined,
    () => false,
  );

export const pasteText = (): Promise<string> =>
  Promise.resolve(navigator.clipboard?.readText()).then(
    (text) => text ?? '',
    () => '',
  );
