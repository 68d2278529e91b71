import { Coming } from '@/shell/Coming';

export default function ArticleScreen() {
  return <Coming title="مقال" />;
}
