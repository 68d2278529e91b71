/** Jobs that are open. The filled ones below give the salary report enough data. */
const OPEN_JOBS = `
موظف استقبال لمكتب استيراد بالمعادي
admin-jobs | 7000 | المعادي | seller | 6d | desk brown |
company=مكتب استيراد; jobType=دوام كامل; experience=سنة; qualification=مؤهل متوسط أو عالٍ; workMode=حضوري; experienceYears=1; salaryMin=6500; salaryMax=7500
استقبال وتنظيم مواعيد ورد على التليفون، من 9 لـ 5 والجمعة والسبت إجازة.

محاسب تكاليف لمصنع أغذية
accounting | 13500 | العاشر من رمضان | industry | 9d | desk blue |
company=الدلتا للمعدات; jobType=دوام كامل; experience=3 سنوات; qualification=بكالوريوس تجارة; softwareSkills=إكسيل وأودو; workMode=حضوري; experienceYears=3; salaryMin=12000; salaryMax=15000
تقارير تكلفة أسبوعية ومتابعة المخزون مع الإنتاج. مواصلات من مدينة نصر.

مراجع ضرائب لمعرض سيارات
accounting | 16000 | مدينة نصر | autohouse | 11d | desk grey |
jobType=دوام كامل; experience=5 سنوات; qualification=بكالوريوس تجارة; workMode=هجين; experienceYears=5
يومان من البيت، وإقرارات شهرية وسنوية لفروع المعرض الثلاثة.

مصممة سوشيال ميديا عن بعد
design-jobs | 9500 | 6 أكتوبر | software | 10d | palette teal |
company=نون للبرمجيات; jobType=عن بعد; experience=سنتان; workMode=عن بعد; experienceYears=2; salaryMin=8500; salaryMax=10500
عشرون تصميمًا في الشهر، وموشن بسيط ميزة إضافية.

فني صيانة تكييف وتبريد
engineering-jobs | 10000 | الهرم | repairs | 8d | aircon white |
company=نور للصيانة المنزلية; jobType=ورديات; experience=3 سنوات; workMode=حضوري; experienceYears=3; salaryMin=9000; salaryMax=11000
عدة وسيارة من الشركة، وعمولة على كل زيارة.
`;

/** "subcategory | salary | city | employer | days ago | title" */
const FILLED_JOBS = `
accounting | 8500 | مدينة نصر | autohouse | 34 | محاسب عملاء وموردين
accounting | 10500 | مدينة نصر | autohouse | 61 | محاسب عام بخبرة ثلاث سنوات
accounting | 9000 | الدقي | academy | 75 | محاسب خزينة لمركز تعليمي
accounting | 12500 | التجمع الخامس | estate | 98 | محاسب أول لشركة تسويق عقاري
accounting | 7000 | المنصورة | appliances | 120 | محاسب مبتدئ لمعرض أجهزة
sales | 8000 | وسط البلد | phones | 40 | بائع موبايلات بعمولة
sales | 9500 | التجمع الخامس | estate | 52 | مسؤول مبيعات عقارية
sales | 7000 | المنصورة | appliances | 66 | بائع أجهزة منزلية
sales | 6500 | دمياط | furniture | 84 | مندوب معرض أثاث
sales | 11000 | مدينة نصر | autohouse | 103 | مستشار مبيعات سيارات
drivers | 9000 | العاشر من رمضان | industry | 37 | سائق نقل درجة أولى
drivers | 8000 | وسط البلد | phones | 58 | مندوب توصيل بموتوسيكل
drivers | 8500 | مدينة نصر | autohouse | 71 | سائق سحب سيارات
drivers | 7500 | المنصورة | appliances | 110 | سائق توصيل أجهزة
it | 24000 | 6 أكتوبر | software | 45 | مطور تطبيقات موبايل
it | 18000 | 6 أكتوبر | software | 69 | مختبر برمجيات
it | 35000 | 6 أكتوبر | software | 92 | مهندس بنية سحابية
it | 12000 | مدينة نصر | autohouse | 130 | مسؤول دعم فني للشبكات
customer-support-jobs | 7500 | المنصورة | appliances | 48 | خدمة عملاء ما بعد البيع
customer-support-jobs | 8500 | مدينة نصر | travel | 63 | موظف حجوزات وخدمة عملاء
customer-support-jobs | 7000 | 6 أكتوبر | software | 88 | دعم عملاء بالمحادثة
customer-support-jobs | 9000 | الدقي | academy | 107 | منسقة شؤون طلاب
teaching | 8000 | الدقي | academy | 55 | مدرس رياضيات ابتدائي
teaching | 7500 | الدقي | academy | 79 | معلمة رياض أطفال
`;

/**
 * Expands each one-line row into a four-line block like those in OPEN_JOBS, so both kinds can
 * share one string. The trim comes first because the template literal begins and ends with a
 * newline: without it, split would yield an empty row at each end, and their missing fields would
 * be printed as the word "undefined". Job type, work mode, picture and the sold flag are the same
 * for every filled job, so the rows leave them out.
 */
const filledJobs = FILLED_JOBS.trim()
  .split('\n')
  .map((row) => {
    // Fields are taken by position and stay strings. The first row gives accounting, 8500 and 34,
    // which becomes the age 34d, and its sixth field moves up to be the title line. A title
    // containing a spaced bar would lose its tail, since a seventh part is dropped. The template's
    // later lines start at the margin because indentation would become part of the text.
    const [sub, salary, city, employer, days, title] = row.split(' | ');
    return `${title}
${sub} | ${salary} | ${city} | ${employer} | ${days}d | briefcase brown | sold
jobType=دوام كامل; workMode=حضوري
شُغلت الوظيفة.`;
  });

/**
 * Trimming OPEN_JOBS leaves exactly one blank line between the last open job and the first filled
 * one, the same gap that join puts between all the others. Five open jobs and 24 filled rows give
 * 29 blocks. Where an open job states a range, its header salary is the midpoint: 12000 to 15000
 * gives 13500.
 */
export const JOBS = [OPEN_JOBS.trim(), ...filledJobs].join('\n\n');
