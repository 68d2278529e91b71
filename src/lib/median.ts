/** The middle of whole numbers; between two, the whole number in their middle. Some must be given. */
export function median(numbers: readonly number[]): number {
  const sorted = numbers.toSorted((a, b) => a - b);
  const above = sorted[Math.floor(sorted.length / 2)]!;
  const below = sorted[Math.ceil(sorted.length / 2) - 1]!;
  return Math.round((below + above) / 2);
}
