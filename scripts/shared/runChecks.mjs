import { Problem, step } from './run.mjs';

/** Runs checks side by side and shows the output of those that failed at the end. */
export async function runChecks(checks) {
  const failed = [];
  await Promise.all(
    Object.entries(checks).map(([title, check]) =>
      step(title, async () => {
        const { ok, output } = await check();
        // `step` marks what throws as failed.
        if (!ok) throw output;
      }).catch((output) => failed.push({ title, output })),
    ),
  );
  for (const { title, output } of failed) console.error(`\n── ${title}\n${output}`);
  if (failed.length) throw new Problem(`Failed: ${failed.map(({ title }) => title).join(', ')}.`);
}
