/**
 * Returns the files of the call stack. Replaces `stacktrace-js`, which jest-expo's mocks use and which
 * loses the brackets in the name of a folder such as "tavrio (1)".
 */
export function getSync(): { fileName: string }[] {
  const { prepareStackTrace } = Error;
  Error.prepareStackTrace = (_error, calls: NodeJS.CallSite[]) =>
    calls.map((call) => ({ fileName: call.getFileName() ?? '' }));
  const { stack } = new Error();
  Error.prepareStackTrace = prepareStackTrace;
  return stack as never;
}
