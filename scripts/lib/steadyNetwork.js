/** The network for unit tests: it is there, and stays. */
module.exports = {
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: () => ({ remove: () => undefined }),
};
