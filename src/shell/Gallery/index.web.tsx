export { GalleryScreen as Gallery } from '@/kit/gallery/GalleryScreen';
