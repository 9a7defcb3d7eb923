/**
 * Takes from a JavaScript engine what Hermes lacks, which runs the application on phones. Browsers are sent the text of
 * this function, so it uses nothing from outside. phoneEngine.grit refuses the same in code that no test runs.
 */
exports.becomePhoneEngine = (engine = globalThis) => {
  delete engine.Array.prototype.toSorted;
  delete engine.Array.fromAsync;
  delete engine.RegExp.escape;
  delete engine.Float16Array;
};
