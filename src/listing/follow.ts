/** A copy of a seller or business with the new `following` and a matching number of followers. */
export function withFollow<T extends { following: boolean; followers: number }>(
  one: T,
  following: boolean,
): T {
  const more = Number(following) - Number(one.following);
  return { ...one, following, followers: Math.max(0, one.followers + more) };
}
