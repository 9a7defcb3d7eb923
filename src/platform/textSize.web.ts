/** A browser enlarges texts by its own setting. */
export function setTextSizeMultipliers(_multipliers: Record<string, number>): void {}
