import { PublishMarketPrices } from '../markets/PublishMarketPrices';
import type { StepProps } from './setting';

export function PriceStep({ form, set }: StepProps) {
  return (
    <PublishMarketPrices
      value={form.markets}
      price={Number(form.price) || 0}
      onChange={(markets) => set({ markets })}
    />
  );
}
