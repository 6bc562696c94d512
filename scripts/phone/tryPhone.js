const { openPhone } = require('./pretendPhone');

/** Signs in, writes in a chat, pays for a group and opens it. */
async function main({ bundle, hosts, chat, plan, number, password }) {
  const phone = await openPhone(bundle, hosts);
  await phone.press('Sign in');
  await phone.type('Phone number', number);
  await phone.type('Password', password);
  await phone.press('Sign in');
  await phone.sees('Messages');
  phone.openLink(`zelmora://${chat}`);
  const words = `From a phone at ${Date.now()}`;
  await phone.type('Message', words);
  await phone.press('Send');
  await phone.sees(words);
  phone.openLink(`zelmora://${plan}`);
  await phone.press('Join for ₹499');
  await phone.press('Open the group');
  await phone.sees('Long run done before the fog came in.');
  if (phone.errors.length) throw new Error(phone.errors.join('\n'));
}

main(JSON.parse(process.argv[2])).then(
  () => process.exit(0),
  (error) => {
    process.stderr.write(`${error.stack}\n`);
    process.exit(1);
  },
);
