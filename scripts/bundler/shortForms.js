/**
 * What the bundler writes into every module, and how files of code say the same in fewer letters: with hundreds of
 * modules a page, this is a fiftieth of its download. Longer names than the minifier gives are free for it.
 */
const FORMS = [
  [/Object\.defineProperty\((\w+),"__esModule",\{value:!0\}\)/g, '$es($1)'],
  [
    /Object\.defineProperty\((\w+),"([\w$]+)",\{enumerable:!0,get:function\(\)\{return ([\w$.]+)\}\}\)/g,
    '$ex($1,"$2",()=>$3)',
  ],
  [/Symbol\.for\("react\.memo_cache_sentinel"\)/g, '$no'],
  // What a module needs, by its place; `paths` tells where the parts are that it loads later.
  [
    /\{("0":(?:\d+|null)(?:,"\d+":(?:\d+|null))*),"paths":/g,
    (_, needs) => `{__proto__:[${needs.replace(/"\d+":/g, '')}],"paths":`,
  ],
];

/** Comes with the first file that runs. */
exports.MEANINGS =
  'var $es=to=>Object.defineProperty(to,"__esModule",{value:!0}),' +
  '$ex=(to,name,get)=>Object.defineProperty(to,name,{enumerable:!0,get}),' +
  '$no=Symbol.for("react.memo_cache_sentinel");';

exports.shorten = (source) => FORMS.reduce((text, [long, short]) => text.replace(long, short), source);
