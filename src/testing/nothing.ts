/** Replaces packages whose native views no test renders. */
export default null;
