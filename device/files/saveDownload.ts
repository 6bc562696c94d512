/** Saves a file of the browser's memory among the person's downloads. */
export function saveDownload(uri: string, name: string) {
  const link = document.createElement('a');
  link.href = uri;
  link.download = name;
  link.click();
}
