/** Somebody who can be followed, after a press on "follow" was answered. */
export function withFollow<T extends { following: boolean; followers: number }>(
  one: T,
  following: boolean,
): T {
  const more = Number(following) - Number(one.following);
  return { ...one, following, followers: Math.max(0, one.followers + more) };
}
