export const sum = (numbers: readonly number[]): number =>
  numbers.reduce((total, number) => total + number, 0);

/** The list must not be empty. */
export const average = (numbers: readonly number[]): number => sum(numbers) / numbers.length;

/** The median as a whole number. The list must not be empty. */
export function median(numbers: readonly number[]): number {
  const sorted = [...numbers].sort((a, b) => a - b);
  const above = sorted[Math.floor(sorted.length / 2)]!;
  const below = sorted[Math.ceil(sorted.length / 2) - 1]!;
  return Math.round((below + above) / 2);
}
