/**
 * Removes JavaScript features that Hermes, the engine on iOS and Android, doesn't support. Must not use outer
 * variables, because the function's source code is sent to browsers. phoneEngine.grit reports the same features in code
 * without tests.
 */
exports.becomePhoneEngine = (engine = globalThis) => {
  delete engine.Array.prototype.toSorted;
  delete engine.Array.fromAsync;
  delete engine.RegExp.escape;
  delete engine.Float16Array;
};
