/** Updates a seller or a business after a press on "follow". */
export function withFollow<T extends { following: boolean; followers: number }>(
  one: T,
  following: boolean,
): T {
  const more = Number(following) - Number(one.following);
  return { ...one, following, followers: Math.max(0, one.followers + more) };
}
