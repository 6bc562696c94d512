const MB = 1_048_576;

/** The size beside a file's name: "2 KB", "1.0 MB". */
export const fileSize = (bytes: number) =>
  bytes >= MB ? `${(bytes / MB).toFixed(1)} MB` : `${Math.max(1, Math.round(bytes / 1024))} KB`;
