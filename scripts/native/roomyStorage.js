const { withGradleProperties } = require('expo/config-plugins');

const NAME = 'AsyncStorage_db_size_in_MB';

/** The phone's storage stops at 6 MB by itself; saved chats in Hindi need more. */
module.exports = (config) =>
  withGradleProperties(config, (change) => {
    const others = change.modResults.filter(({ key }) => key !== NAME);
    change.modResults = [...others, { type: 'property', key: NAME, value: '50' }];
    return change;
  });
