import type { Phrases } from './phrases';

export const CONVERSATION_PHRASES: Phrases = {
  'محطة مترو': 'Metro station',
  'مول تجاري': 'Shopping mall',
  'أمام فرع بنك': 'Outside a bank',
  'أمام قسم شرطة': 'Outside a police station',
  'كافيه عام': 'Public café',
  'محطة وقود': 'Petrol station',
  'مكان عام آخر': 'Another public place',
  'مكان عام': 'Public place',
};
