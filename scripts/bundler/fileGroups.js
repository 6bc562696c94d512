const firstPages = require('./firstPages');

/** What one more file costs a phone on a mobile network, as bytes of code. */
const FILE_BYTES = 3500;
/** The two pages that people open first count this much more than any other. */
const FIRST_WEIGHT = 12;
/** And so much those that they open next, day after day. */
const DAILY_WEIGHT = 25;
/** A group's chat is opened more often than any of them, and is the largest. */
const CHAT_WEIGHT = 250;
/** What members open now and then, from an order to a lesson; what is left is opened by few people, or seldom. */
const MEMBER_WEIGHT = 10;
const CHAT = /\/groups\/\[groupId\]\/index\.tsx$/;
const pagesAt = (...pages) => new RegExp(pages.map((page) => `${page}\\.tsx$`).join('|'));
const DAILY = pagesAt(
  '/\\(tabs\\)/\\w+',
  '/community/\\[id\\]/(index|dm|inbox/\\[threadId\\]|consult/\\[sessionId\\]|events/\\[eventId\\]/index)',
  '/groups/\\[groupId\\]/post/\\[messageId\\]',
  '/market/(index|products/\\[productId\\])',
);
const MEMBER = pagesAt(
  '/(batches|courses|programs|tests)/\\[\\w+\\]/index',
  '/(live|submissions|tasks)/\\[\\w+\\]',
  '/courses/\\[courseId\\]/(lessons|module)/\\[\\w+\\](/index)?',
  '/batches/\\[batchId\\]/sessions/\\[sessionId\\]',
  '/groups/\\[groupId\\]/(about|members)',
  '/hub/\\[section\\]',
  '/market/(checkout|orders/\\[orderId\\])',
  '/orders',
  '/reels/index',
);
const SIGNED_OUT = /\/screens\/\(auth\)\//;

const WEIGHTS = [
  [CHAT, CHAT_WEIGHT],
  [DAILY, DAILY_WEIGHT],
  [MEMBER, MEMBER_WEIGHT],
];
const weightOf = (page) => WEIGHTS.find(([pages]) => pages.test(page))?.[1] ?? 1;

/** The sets of files that are needed at once, and how much each counts. Home is the first. */
function needsOf(filesOfPage) {
  const first = firstPages(filesOfPage);
  const home = new Set(first.home);
  // Most pages are opened from home, whose files are there by then.
  const others = Object.entries(filesOfPage).map(([page, files]) => ({
    files: new Set(SIGNED_OUT.test(page) ? files : files.filter((file) => !home.has(file))),
    weight: weightOf(page),
  }));
  return [
    { files: home, weight: FIRST_WEIGHT },
    { files: new Set(first.start), weight: FIRST_WEIGHT },
    ...others,
  ];
}

/** How often all files are looked at once more; hardly any moves after that. */
const ROUNDS = 3;

/** Moves single files to the group in which they cost least; those of home stay by themselves. */
function settle(groups, sizeOf, needs) {
  const needsOfFile = new Map([...sizeOf.keys()].map((name) => [name, []]));
  needs.forEach(({ files }, need) => files.forEach((name) => needsOfFile.get(name)?.push(need)));
  const weigh = (list) => list.reduce((sum, need) => sum + needs[need].weight, 0);
  const cost = (weight, size) => (size ? weight * (size + FILE_BYTES) : 0);

  const groupOf = new Map();
  /** Puts a file into a group, or with -1 takes it out. */
  function move(name, group, by) {
    const wanted = needsOfFile.get(name);
    group.weight += by * weigh(wanted.filter((need) => group.users[need] === (by > 0 ? 0 : 1)));
    for (const need of wanted) group.users[need] += by;
    group.size += by * sizeOf.get(name);
    groupOf.set(name, group);
  }
  const open = groups.map((names) => {
    const group = { size: 0, weight: 0, users: new Uint16Array(needs.length) };
    for (const name of names) move(name, group, 1);
    return group;
  });

  for (let round = 0; round < ROUNDS; round++)
    for (const [name, from] of groupOf) {
      const [size, wanted, isHome] = [sizeOf.get(name), needsOfFile.get(name), from.users[0] > 0];
      const added = ({ weight, size: before, users }) =>
        cost(weight + weigh(wanted.filter((need) => !users[need])), before + size) - cost(weight, before);
      move(name, from, -1);
      let best = { group: from, added: added(from) };
      for (const group of open)
        if (group.size && group.users[0] > 0 === isHome) {
          const here = added(group);
          if (here < best.added) best = { group, added: here };
        }
      move(name, best.group, 1);
    }
  const names = [...groupOf.keys()].toSorted();
  return open.filter(({ size }) => size).map((group) => names.filter((name) => groupOf.get(name) === group));
}

/**
 * Which files of code to put together: small ones that pages need together, as long as that saves more files
 * than it adds code that a page does not need. Home gets none of that, however many pages there are. Each file
 * is {name, size}.
 */
module.exports = function fileGroups(files, filesOfPage) {
  const needs = needsOf(filesOfPage);
  const groupOf = (names, size, weights) => ({
    names,
    size,
    /** For each need what it counts, if it needs this group. */
    weights,
    weight: weights.reduce((sum, weight) => sum + weight, 0),
  });
  const open = files.map(({ name, size }) =>
    groupOf(
      [name],
      size,
      Uint8Array.from(needs, (need) => (need.files.has(name) ? need.weight : 0)),
    ),
  );

  function bestFor(group) {
    const neededAt = [...group.weights.keys()].filter((at) => group.weights[at]);
    const best = { gain: 0, at: -1 };
    open.forEach((other, at) => {
      if (other.weights[0] !== group.weights[0]) return;
      let both = 0;
      for (const need of neededAt) both += other.weights[need];
      const gain =
        both * FILE_BYTES - (group.weight - both) * other.size - (other.weight - both) * group.size;
      if (gain > best.gain) Object.assign(best, { gain, at });
    });
    return best.at;
  }

  const groups = [];
  while (open.length) {
    open.sort((a, b) => b.size - a.size);
    const smallest = open.pop();
    const at = bestFor(smallest);
    if (at < 0) groups.push(smallest.names);
    else {
      const { names, size, weights } = open[at];
      const either = weights.map((weight, need) => weight || smallest.weights[need]);
      open[at] = groupOf([...names, ...smallest.names], size + smallest.size, either);
    }
  }
  return settle(groups, new Map(files.map(({ name, size }) => [name, size])), needs);
};
