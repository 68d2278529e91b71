export { ProductScreen as default } from '@/shop/product/ProductScreen';
