/** The network for unit tests: it is there, and stays. */
module.exports = {
  NetworkStateType: { WIFI: 'WIFI' },
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: () => ({ remove: () => undefined }),
};
