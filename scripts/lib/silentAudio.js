/** Sounds for unit tests: nothing plays. */
module.exports = {
  createAudioPlayer: () => ({
    play: () => undefined,
    seekTo: async () => undefined,
    remove: () => undefined,
  }),
  setAudioModeAsync: async () => undefined,
  RecordingPresets: { HIGH_QUALITY: { android: {} } },
};
