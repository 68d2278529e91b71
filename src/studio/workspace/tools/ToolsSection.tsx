/*
 * Stacks the accessory comparison, the profit calculator, a button that opens the build form, and
 * a card for each saved build. The form sends its values through the workspace's `send`, and the
 * cards are drawn from the workspace's state, so this component keeps no copy of a build.
 */
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { useWorkspace } from '../workspace';
import { AccessoryCheck } from './AccessoryCheck';
import { buildForm } from './buildForm';
import { ProfitCalculator } from './ProfitCalculator';

/**
 * Result lines are keyed by position, which allows the same text twice in one build.
 */
export function ToolsSection() {
  const { state, open, send } = useWorkspace();
  const { products, hub } = state;
  return (
    <ScreenBody>
      <AccessoryCheck products={products} />
      <ProfitCalculator />
      <Button
        title="حفظ تجميعة وفحص التوافق"
        onPress={() => open(buildForm(products, (build) => send('hub.build', build)))}
      />
      <Text size={13} color={colors.ink2}>
        يفحص المواصفات المسجلة للمقبس والذاكرة والأبعاد والتخزين والطاقة وبيانات BIOS. غياب البيانات
        لا يعني التوافق.
      </Text>
      {hub.builds.map(({ id, name, results }) => (
        <Card key={id}>
          <Text userContent weight="bold" size={16}>
            {name}
          </Text>
          {results.map((line, index) => (
            <Text key={index}>{line}</Text>
          ))}
        </Card>
      ))}
    </ScreenBody>
  );
}
