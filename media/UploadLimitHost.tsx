/** Says why a file is too large to upload. */
export function UploadLimitHost() {
  return null;
}
