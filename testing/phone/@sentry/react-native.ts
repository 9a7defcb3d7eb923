/**
 * Replaces error reporting with Jest mocks that send nothing; `mobileReplayIntegration` returns
 * the options it was given.
 */
export const init = jest.fn();
export const setTags = jest.fn();
export const setUser = jest.fn();
export const captureException = jest.fn();
export const captureMessage = jest.fn();
export const mobileReplayIntegration = jest.fn((options: object) => options);
