// The gallery is for developers, so the Android app leaves it out.
export { GoHome as Gallery } from '../GoHome';
