/**
 * Where a call came from, for the toolkit's stand-ins. In the place of their own reader, which loses the
 * brackets of a folder such as "tavrio (1)".
 */
export function getSync(): { fileName: string }[] {
  const { prepareStackTrace } = Error;
  Error.prepareStackTrace = (_error, calls: NodeJS.CallSite[]) =>
    calls.map((call) => ({ fileName: call.getFileName() ?? '' }));
  const { stack } = new Error();
  Error.prepareStackTrace = prepareStackTrace;
  return stack as never;
}
