import { picture } from '@/core/config/addresses'
import type { Banner } from '@/core/config/documents/pages/sectionConfig'

const sugar: Banner = {
  title: 'Monitor your sugar levels',
  description: 'Diabetes can be managed by regular testing.',
  imageUrl: picture('marketingSugar'),
  type: 'test',
  productId: '79',
}

const lipid: Banner = {
  title: 'Check your lipid stats',
  description: 'High cholesterol can impact your heart health.',
  imageUrl: picture('marketingLipid'),
  type: 'test',
  productId: '95',
}

const blood: Banner = {
  title: 'Test for your blood parameters',
  description: 'Blood can tell you a story of your overall health and well-being.',
  imageUrl: picture('marketingBlood'),
  type: 'test',
  productId: '40',
}

const thyroid: Banner = {
  title: 'Monitor your thyroid levels',
  description: 'Thyroid levels play a crucial role in regulating various bodily functions.',
  imageUrl: picture('marketingThyroid'),
  type: 'test',
  productId: '139',
}

const dengue: Banner = {
  title: 'Dengue testing at home',
  description: 'Monsoons bring seasonal diseases like Dengue, get yourself tested',
  imageUrl: picture('marketingDengue'),
  type: 'test',
  productId: '818',
}

const vitals: Banner = {
  title: 'Get all your vitals tested',
  description: 'Find out your vitamin levels. Monitor your sugar and cholesterol.',
  imageUrl: picture('marketingVitals'),
  type: 'checkup',
  productId: '1002',
}

const heart: Banner = {
  title: 'Monitor your heart health',
  description: 'Detect potential heart issues with advanced cardiac risk markers.',
  imageUrl: picture('marketingHeart'),
  type: 'checkup',
  productId: '1005',
}

const fever: Banner = {
  title: 'Monsoon Fever Screening',
  description: 'Get tested for seasonal fevers like Dengue and Malaria.',
  imageUrl: picture('marketingFever'),
  type: 'checkup',
  productId: '3105',
}

const allergies: Banner = {
  title: 'Discover unknown allergies',
  description: 'The most comprehensive allergy test to discover what you are allergic to.',
  imageUrl: picture('marketingAllergies'),
  type: 'checkup',
  productId: '1016',
}

const sexualHealth: Banner = {
  title: 'Sexual Health monitoring',
  description: 'Regular STD screening is essential for sexually active individuals.',
  imageUrl: picture('marketingSexualHealth'),
  type: 'checkup',
  productId: '1024',
}

export const testBanners = [sugar, lipid, blood, thyroid, dengue]
export const testBannersForNewCustomers = [dengue, sugar, lipid, blood, thyroid]

export const checkupBanners = [vitals, heart, fever, allergies, sexualHealth]
export const checkupBannersForNewCustomers = [
  vitals,
  heart,
  { ...fever, description: 'Get Tested for seasonal fevers like Dengue and Malaria.' },
  allergies,
  sexualHealth,
]

export const homeBanners = [
  vitals,
  heart,
  {
    ...thyroid,
    title: 'Get your thyroid levels tested',
    description: 'Managing thyroid involves constant testing and monitoring.',
  },
  allergies,
  sexualHealth,
]
