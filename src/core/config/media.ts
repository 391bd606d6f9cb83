/**
 * The pictures of the built-in documents, by their paths on the company's media host (the setting MEDIA_HOST). Sizes
 * are in points, as the pages draw them.
 */
export const MEDIA = {
  // Page headers: 100 x 138 beside a greeting, else 304 x 190.
  heroReturningCustomers: '/heroes/returning-customers.svg',
  heroNewCustomers: '/heroes/new-customers.svg',
  heroNewCustomersTests: '/heroes/new-customers-tests.svg',
  // 16:9, under the home page's header rows: it begins in their green, #1e3d36.
  heroApp: '/heroes/app.svg',

  // Campaign carousel, 304 x 200.
  campaignFever: '/banners/fever.svg',
  campaignFamilyHealthPass: '/banners/family-health-pass.svg',
  campaignSeniorCare: '/banners/senior-care.svg',
  campaignEcg: '/banners/ecg.svg',
  campaignPersonalisedCheckup: '/banners/personalised-checkup.svg',
  // 304 x 395.
  campaignPersonalisedCheckupTall: '/banners/personalised-checkup-tall.svg',
  // In the header of a filtered list, 126 x 130.
  filteredList: '/banners/filtered-list.svg',

  // One wide picture each: extra large 304 x 395, small 304 x 106.
  brandTests: '/brand/tests.svg',
  brandCheckups: '/brand/checkups.svg',
  brandDengueRapidTest: '/brand/dengue-rapid-test.svg',
  brandLocation: '/brand/location.svg',
  brandCompareCheckups: '/brand/compare-checkups.svg',

  // Value propositions, 40 x 40.
  valueNabl: '/icons/nabl.svg',
  valueTimings: '/icons/timings.svg',
  valueReports: '/icons/reports.svg',

  // Laboratories: icons 40 x 40, pictures 328 x 180.
  labTrainingIcon: '/labs/training-icon.svg',
  labTraining: '/labs/training.svg',
  labOnTimeIcon: '/labs/on-time-icon.svg',
  labOnTime: '/labs/on-time.svg',
  labCertifiedIcon: '/labs/certified-icon.svg',
  labCertified: '/labs/certified.svg',

  // Above a product card, 304 x 120, with room for words on the left.
  marketingSugar: '/marketing/sugar.svg',
  marketingLipid: '/marketing/lipid.svg',
  marketingBlood: '/marketing/blood.svg',
  marketingThyroid: '/marketing/thyroid.svg',
  marketingDengue: '/marketing/dengue.svg',
  marketingVitals: '/marketing/vitals.svg',
  marketingHeart: '/marketing/heart.svg',
  marketingFever: '/marketing/fever.svg',
  marketingAllergies: '/marketing/allergies.svg',
  marketingSexualHealth: '/marketing/sexual-health.svg',

  // On the card that offers an update, 56 x 92.
  appUpdate: '/patient-app/app-update/app-update-illustration.png',

  // Invitations in the profile of a member without values, 320 x 172.
  profileOrderNow: '/patient-app/health-profile-banners/order-now.png',
  profileAddConditions: '/patient-app/health-profile-banners/add-conditions.png',
  profileAddFamilyConditions: '/patient-app/health-profile-banners/fh-add-condition.png',
  profileComplete: '/patient-app/health-profile-banners/complete-profile.png',

  // 334 x 295.
  testimonial1: '/testimonials/1.svg',
  testimonial2: '/testimonials/2.svg',
  testimonial3: '/testimonials/3.svg',
  testimonial4: '/testimonials/4.svg',

  // Banners that no page shows yet, 304 x 200.
  appBanner1002: '/banners/checkup-1002.svg',
  appBanner1005: '/banners/checkup-1005.svg',
  appBanner1026: '/banners/checkup-1026.svg',
  appBanner1008: '/banners/checkup-1008.svg',
  appBanner1032: '/banners/checkup-1032.svg',
} as const

export type MediaName = keyof typeof MEDIA
