/** The routes of the two pages that people open first, with the layouts around them. */
const HOME = /\/screens\/(index|\(app\)\/_layout|\(app\)\/\(tabs\)\/(_layout|index))\.tsx$/;
const START = /\/screens\/(index|\(auth\)\/(_layout|start))\.tsx$/;

/** The files that home needs, and those that the start page needs. */
module.exports = function firstPages(filesOfPage) {
  const pages = Object.entries(filesOfPage);
  const filesOf = (pattern) => [
    ...new Set(pages.flatMap(([page, files]) => (pattern.test(page) ? files : []))),
  ];
  return { home: filesOf(HOME), start: filesOf(START) };
};

/** A page that nobody opens first. What is no page at all is a part, which may be wanted at once. */
module.exports.isLater = (page) => page.includes('/screens/') && !HOME.test(page) && !START.test(page);
