/** What one more file costs a phone on a mobile network, as bytes of code. */
const FILE_BYTES = 3000;
/** The two pages that people open first count this much more than any other. */
const FIRST_WEIGHT = 12;
const HOME = /\/screens\/(index|\(app\)\/_layout|\(app\)\/\(tabs\)\/(_layout|index))\.tsx$/;
const START = /\/screens\/(index|\(auth\)\/(_layout|start))\.tsx$/;
const SIGNED_OUT = /\/screens\/\(auth\)\//;

/** The sets of files that are needed at once, and how much each counts. */
function needsOf(filesOfPage) {
  const pages = Object.entries(filesOfPage);
  const filesOf = (pattern) => new Set(pages.flatMap(([page, files]) => (pattern.test(page) ? files : [])));
  const home = filesOf(HOME);
  // Most pages are opened from home, whose files are there by then.
  const others = pages.map(([page, files]) => ({
    files: new Set(SIGNED_OUT.test(page) ? files : files.filter((file) => !home.has(file))),
    weight: 1,
  }));
  return [{ files: home, weight: FIRST_WEIGHT }, { files: filesOf(START), weight: FIRST_WEIGHT }, ...others];
}

/**
 * Which files of code to put together: small ones that pages need together, as long as that saves more files
 * than it adds code that a page does not need. Each file is {name, size}.
 */
module.exports = function fileGroups(files, filesOfPage) {
  const needs = needsOf(filesOfPage);
  const open = files.map(({ name, size }) => ({
    names: [name],
    size,
    needed: needs.map((need) => need.files.has(name)),
  }));
  const gainOf = (a, b) =>
    needs.reduce((gain, { weight }, at) => {
      if (a.needed[at] === b.needed[at]) return a.needed[at] ? gain + weight * FILE_BYTES : gain;
      return gain - weight * (a.needed[at] ? b : a).size;
    }, 0);

  const groups = [];
  while (open.length) {
    open.sort((a, b) => b.size - a.size);
    const smallest = open.pop();
    const best = { gain: 0, group: null };
    for (const group of open) {
      const gain = gainOf(smallest, group);
      if (gain > best.gain) Object.assign(best, { gain, group });
    }
    if (!best.group) groups.push(smallest.names.toSorted());
    else {
      best.group.names.push(...smallest.names);
      best.group.size += smallest.size;
      best.group.needed = best.group.needed.map((needed, at) => needed || smallest.needed[at]);
    }
  }
  return groups;
};
