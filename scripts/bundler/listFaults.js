/** A fault of the list is called by its name: the sentence about it is in the package. */
const byName = new Proxy({}, { get: (_, name) => name });

exports.ErrorMessages = byName;
exports.WarningMessages = byName;
