// The gallery is for those who build the app: the phone's build leaves it out.
export { GoHome as Gallery } from '../GoHome';
