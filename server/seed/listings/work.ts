/**
 * Combines two kinds of seed listing that share one layout but use the price differently. Services
 * state coverage and ratePeriod, and the period gives the price its meaning: 180 is for an hour of
 * tutoring, 6000 for a day of photography. Jobs state company, jobType, experience and workMode
 * instead, and their price is the pay. Where salaryMin or salaryMax is given, the price stays
 * within it, as 11000 lies between 9000 and 12000; move them together. Experience is free text, so
 * two jobs repeat it as a number in experienceYears, and both values must agree. The markets flag
 * takes country codes joined by commas without spaces.
 */
export const WORK = `
نقل عفش بعمالة وتغليف كامل داخل القاهرة والجيزة
moving | 1800 | الهرم | repairs | 1d | truck blue | promoted
coverage=القاهرة الكبرى; serviceVehicle=جامبو مغلق; teamSize=4; ratePeriod=للخدمة; includedMaterials=كرتون وفوم
فك وتركيب غرف النوم والتكييفات، والسعر يتحدد بعد المعاينة بالصور.

سباك شاطر لتسريبات الحمامات والمطابخ
plumbing | 250 | الهرم | repairs | 5h | toolbox red |
coverage=الهرم وفيصل وأكتوبر; ratePeriod=للخدمة; serviceWarranty=ثلاثة شهور; availability=يوميًا من 9 صباحًا
كشف على التسريب من غير تكسير، ولو في قطع غيار بنجيبها بالفاتورة.

تنظيف شقق بعد التشطيب بالمعدات
cleaning | 1500 | مدينة نصر | repairs | 2d | broom teal |
coverage=القاهرة الجديدة ومدينة نصر; serviceScope=شقق وفيلات; includedMaterials=كل مواد التنظيف; ratePeriod=حسب عرض السعر
فريق من ثلاثة، وبنخلص شقة 150 متر في يوم.

مدرسة رياضيات إعدادي وثانوي بالبيت أو أونلاين
tutoring | 180 | الدقي | academy | 10h | blackboard green | featured
coverage=الجيزة وأونلاين; subject=رياضيات; educationLevel=إعدادي وثانوي; deliveryMode=حضوري وعن بعد; ratePeriod=للساعة
خبرة 12 سنة ومتابعة أسبوعية مع ولي الأمر. أول حصة تجريبية.

مصور أفراح وخطوبات باليوم
photo-video | 6000 | طنطا | amr | 3d | camera black |
coverage=الغربية والمنوفية والإسكندرية; serviceScope=تصوير وفيديو وألبوم; ratePeriod=لليوم
تسليم الصور في أسبوع، وعربون ربع المبلغ عند الحجز.

تصميم هوية بصرية ولوجو للمشروعات الصغيرة
design-services | 3500 | 6 أكتوبر | software | 4d | palette purple |
coverage=أونلاين لكل الدول; serviceScope=لوجو وكارت ودليل ألوان; ratePeriod=للخدمة
ثلاث أفكار أولية وتعديلين، والملفات المفتوحة من حقك.

دهانات وتشطيب شقق بالمتر
painting-services | 65 | العبور | repairs | 6d | paint yellow |
coverage=القليوبية وشرق القاهرة; serviceScope=معجون ودهان وورق حائط; ratePeriod=حسب عرض السعر
معاينة مجانية ونلتزم بميعاد التسليم المكتوب في العقد.

تنظيف مكيفات سبليت في المنزل
appliance-repair | 90 | الشارقة | khalid | 1d | aircon white |
coverage=دبي والشارقة وعجمان; ratePeriod=للخدمة
غسيل كامل للوحدتين مع فحص الغاز.

مطلوب محاسب خبرة سنتين لشركة تجارية
accounting | 11000 | مدينة نصر | autohouse | 4h | desk blue | featured
company=بيت السيارات; jobType=دوام كامل; experience=سنتان; qualification=بكالوريوس تجارة; softwareSkills=إكسيل وبرنامج حسابات; workMode=حضوري; experienceYears=2; salaryMin=9000; salaryMax=12000
تأمينات من أول يوم وإجازة يومين. ابعت السيرة الذاتية في الرسائل.

مطور واجهات أمامية React للعمل عن بعد
it | 32000 | 6 أكتوبر | software | 7h | codelaptop navy | promoted featured markets:SA,AE,JO
company=نون للبرمجيات; jobType=عن بعد; experience=3 سنوات; specialty=واجهات أمامية; technologyStack=React وTypeScript; workMode=عن بعد; experienceYears=3; salaryMin=28000; salaryMax=38000
فريق صغير، مواعيد مرنة ومراجعة كود حقيقية. المقابلة خطوتين بس.

مطلوب مسؤول مبيعات أونلاين لمتجر إلكترونيات
sales | 9500 | المعادي | seller | 3d | headset blue |
company=فؤاد للإلكترونيات; jobType=دوام كامل; experience=سنة; industry=إلكترونيات; commissionTerms=1٪ من المبيعات; workMode=هجين
الرد على العملاء وكتابة الإعلانات ومتابعة الشحن. يومين من البيت وتلاتة في المتجر.

مندوبين مبيعات بمرتب وعمولة
sales | 7500 | وسط البلد | phones | 1d | briefcase brown |
company=ركن الموبايل; jobType=دوام كامل; experience=لا يشترط; industry=موبايلات; commissionTerms=2٪ من المبيعات; workMode=حضوري
التدريب علينا، والأولوية لسكان وسط البلد وشبرا.

سائق رخصة درجة تانية لشركة توزيع
drivers | 8800 | العاشر من رمضان | industry | 2d | truck white |
company=الدلتا للمعدات; jobType=ورديات; experience=سنة; licenseType=درجة ثانية; vehicleProvided=سيارة الشركة; workMode=حضوري
ورديتين، ومواصلات من بلبيس والزقازيق. بدل وجبة وتأمين.

مدرسة لغة إنجليزية لحضانة دولية
teaching | 9000 | الشيخ زايد | academy | 3d | blackboard blue |
company=أكاديمية خطوة; jobType=دوام كامل; experience=سنة; subject=لغة إنجليزية; educationLevel=رياض أطفال; workMode=حضوري
من 8 لـ 3، وحب الأطفال أهم من سنين الخبرة.

خدمة عملاء دوام جزئي مسائي للطلبة
customer-support-jobs | 4500 | المنصورة | appliances | 15h | headset teal |
company=الأسرة للأجهزة المنزلية; jobType=دوام جزئي; experience=لا يشترط; workMode=حضوري; salaryMin=4500
من 5 لـ 10 مساءً، خمسة أيام. مناسب لطلبة الجامعة.

شيف حلويات شرقية لمحل جديد
hospitality-jobs | 12000 | سموحة | amr | 5d | chefhat white |
company=محل حلويات سموحة; jobType=ورديات; experience=4 سنوات; workMode=حضوري; salaryMin=11000; salaryMax=14000
خبرة في الكنافة والبسبوسة والجاتوه. تجربة يوم مدفوعة.

ممرضة لعيادة أسنان فترة مسائية
healthcare-jobs | 5200 | طنطا | mostafa | 1d | stethoscope teal |
company=عيادة أسنان; jobType=دوام جزئي; experience=سنة; qualification=معهد تمريض; workMode=حضوري
من 4 لـ 9 ما عدا الجمعة، والعيادة في شارع النحاس.

تدريب صيفي مدفوع في التصميم الجرافيكي
internships | 2500 | الدقي | software | 8d | palette pink |
company=نون للبرمجيات; jobType=دوام جزئي; experience=لا يشترط; workMode=هجين
شهرين، وشهادة، وفرصة تعيين للمتميزين. ابعت ثلاثة من أعمالك.

محاسب عام لمكتب هندسي
accounting | 6500 | الرياض | fahd | 1d | desk grey |
company=مكتب هندسي; jobType=دوام كامل; experience=3 سنوات; qualification=بكالوريوس محاسبة; workMode=حضوري
إقامة قابلة للنقل، ودوام خمسة أيام مع تأمين طبي.

باريستا لمقهى في وسط البلد
hospitality-jobs | 3800 | وسط مدينة دبي | lina | 2d | coffee brown |
company=مقهى مختص; jobType=ورديات; experience=سنة; workMode=حضوري
سكن مشترك متاح والإكراميات للفريق.
`;
