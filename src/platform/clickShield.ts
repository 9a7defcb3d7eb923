/** A phone's touches ask before they arrive, so there the element refuses them itself. */
export function shieldFromClicks(_element: unknown, _durationMs: number): () => void {
  return () => {};
}
