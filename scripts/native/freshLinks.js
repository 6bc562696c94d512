const { withMainActivity } = require('expo/config-plugins');

const NOTIFICATIONS = 'import expo.modules.notifications.notifications.NotificationManager\n';
const START = '    super.onCreate(null)\n  }\n';

/**
 * A phone that has ended the app starts it again with the link that opened it last time, and hands over the link that
 * was tapped only afterwards, before anything listens. So the old one is forgotten, and the new one kept to be asked for.
 * The same goes for a tapped notification that Firebase has shown: told of it twice, the app opens it once.
 */
const FRESH = `    if (savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      intent = Intent(Intent.ACTION_MAIN)
    }
${START}
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
    intent.extras?.let {
      if (it.containsKey("google.message_id")) NotificationManager.onNotificationResponseFromExtras(it)
    }
  }
`;

module.exports = (config) =>
  withMainActivity(config, (change) => {
    const { contents } = change.modResults;
    if (contents.includes(FRESH)) return change;
    const isKnown = contents.includes(START) && contents.includes('import android.os.Bundle\n');
    if (!isKnown || contents.includes('fun onNewIntent('))
      throw new Error(
        'MainActivity is written in another way: scripts/native/freshLinks.js has to follow it.',
      );
    change.modResults.contents = contents
      .replace(
        'import android.os.Bundle\n',
        `import android.content.Intent\nimport android.os.Bundle\n${NOTIFICATIONS}`,
      )
      .replace(START, FRESH);
    return change;
  });
