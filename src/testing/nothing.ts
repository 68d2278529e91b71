/** In the place of packages whose native views no test draws. */
export default null;
