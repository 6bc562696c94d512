/** Anybody can write these words: they prove no draw. */
export const isResultAnnouncement = (text: string | null) =>
  (text ?? '').split('\n').some((line) => {
    const at = line.indexOf('— winners: ');
    return at >= 0 && line.includes('Drawn fairly by the app', at);
  });
