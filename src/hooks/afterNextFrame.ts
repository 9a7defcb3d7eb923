/** Calls `run` right after the next frame has been rendered. Returns a function that cancels the call. */
export function afterNextFrame(run: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  // `requestAnimationFrame` callbacks run before the frame is rendered, and the timer fires after it.
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(run);
  });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}
