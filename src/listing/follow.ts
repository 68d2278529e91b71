/** A seller or a business with its followers after a press on "follow". */
export function withFollow<T extends { following: boolean; followers: number }>(
  one: T,
  following: boolean,
): T {
  const more = Number(following) - Number(one.following);
  return { ...one, following, followers: Math.max(0, one.followers + more) };
}
