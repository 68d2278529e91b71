/** An example story that exists when the server starts. */
interface SeededStory {
  /**
   * Has to match the beginning of a listing's title letter for letter, with enough words to single
   * out one listing.
   */
  titleStart: string;
  /**
   * Together with `days` this tells whether the story is still running. With 130 hours and 3 days
   * (72 hours) it ended 58 hours ago; with 30 hours and 30 days (720 hours) it has 690 hours left.
   */
  hoursAgo: number;
  /** Some last for 30 days: a marketplace that is left running still has stories. */
  days: number;
  caption?: string;
  /** The index of the listing's photo that it shows. */
  photoIndex?: number;
  /**
   * Told apart only by position: [0.5, 0.4, 1.2] is x 0.5, y 0.4 and zoom 1.2.
   */
  crop?: [x: number, y: number, zoom: number];
  views: number;
}

/**
 * Two stories are past their time, those of 130 and 200 hours ago with 3 days each. Raising their
 * `days` far enough would leave no ended story in the data.
 */
export const STORIES: SeededStory[] = [
  {
    titleStart: 'هيونداي إلنترا',
    hoursAgo: 2,
    days: 3,
    caption: 'فبريكا بالكامل، والفحص على حسابي',
    views: 214,
  },
  { titleStart: 'كنبة ركنة', hoursAgo: 130, days: 3, views: 388 },
  {
    titleStart: 'آيفون 15 برو ماكس',
    hoursAgo: 1,
    days: 30,
    caption: 'ضمان شهرين من المحل',
    views: 341,
  },
  {
    titleStart: 'غرفة نوم كاملة',
    hoursAgo: 30,
    days: 30,
    caption: 'اختار لون الخشب والقماش',
    crop: [0.5, 0.4, 1.2],
    views: 502,
  },
  { titleStart: 'أنتريه كلاسيك', hoursAgo: 5, days: 30, caption: 'شغل دمياط على أصوله', views: 97 },
  { titleStart: 'كاميرا كانون', hoursAgo: 6, days: 3, views: 88 },
  { titleStart: 'قطة شيرازي', hoursAgo: 3, days: 1, caption: 'متطعمة وبتدور على بيت', views: 156 },
  {
    titleStart: 'فيلا مستقلة',
    hoursAgo: 20,
    days: 30,
    photoIndex: 1,
    caption: 'حمام سباحة خاص',
    views: 640,
  },
  {
    titleStart: 'شاليه غرفتين',
    hoursAgo: 9,
    days: 3,
    photoIndex: 1,
    caption: 'على بعد دقيقتين من البحر',
    views: 273,
  },
  { titleStart: 'رحلة سفاري', hoursAgo: 4, days: 3, caption: 'كل جمعة، والغداء علينا', views: 119 },
  { titleStart: 'ماك بوك إير', hoursAgo: 11, days: 3, views: 75 },
  { titleStart: 'شتلات زيتون', hoursAgo: 14, days: 30, caption: 'موسم الزراعة بدأ', views: 41 },
  { titleStart: 'سكودا أوكتافيا', hoursAgo: 8, days: 3, views: 187 },
  { titleStart: 'كورس برمجة', hoursAgo: 26, days: 3, caption: 'أول حصة تجربة', views: 63 },
  { titleStart: 'شطرنج خشب', hoursAgo: 7, days: 30, caption: 'كل قطعة منحوتة باليد', views: 52 },
  { titleStart: 'كرة أرضية', hoursAgo: 200, days: 3, views: 131 },
  { titleStart: 'لاندكروزر 2020', hoursAgo: 5, days: 3, caption: 'فل كامل، ممشى قليل', views: 233 },
  { titleStart: 'نيسان باترول', hoursAgo: 7, days: 3, views: 164 },
  { titleStart: 'أستوديو مفروش', hoursAgo: 3, days: 7, caption: 'إطلالة على القناة', views: 92 },
];
