export { FavouritesScreen as default } from '@/account/favourites/FavouritesScreen';
