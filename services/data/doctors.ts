/**
 * Builds a directory of doctors from a list of names, counting ids, clinics, addresses and phone
 * numbers from each name's position.
 */
const CLINICS = ['Lotus Clinic', 'City Care Centre', 'Banyan Family Practice', 'Sunrise Diagnostics & Clinic']
const STREETS = ['100 Feet Road', 'Station Road', 'Lake View Road', 'MG Road', 'Temple Street']

/**
 * Add names at the end only: knownCustomers.ts repeats what position 3 gives Anil Menon, id 604
 * and "24, MG Road".
 */
const NAMES = `
Sunita Kamath, Rohan Deshpande, Farah Siddiqui, Anil Menon, Priya Venkatesh, George Kurian, Neha Bansal,
Vikram Shetty, Ayesha Khan, Suresh Iyer, Kavita Joshi, Harpreet Gill, Nandini Rao, Debashish Roy, Leela Thomas,
Manoj Agarwal, Radhika Pillai, Sameer Kulkarni, Tanvi Mehta, Joseph D’Mello, Ritu Chauhan, Arvind Reddy,
Shalini Gupta, Imran Qureshi, Padma Subramanian, Karan Oberoi, Deepa Hegde, Mohan Das, Zoya Merchant, Rakesh Sinha
`

const WITHOUT_NUMBER = 'Kurian'

/** The directory that doctors are searched in. */
export const DOCTORS = NAMES.split(',').map((name, position) => {
  // trim drops the line breaks of the list. Only two words are kept, so a third would be lost.
  const [first_name = '', last_name = ''] = name.trim().split(' ')
  return {
    id: 601 + position,
    doctor_id: 601 + position,
    first_name,
    last_name,
    clinic_name: CLINICS[position % CLINICS.length],
    address: `${position * 7 + 3}, ${STREETS[position % STREETS.length]}`,
    phone_number: last_name === WITHOUT_NUMBER ? null : String(9800000101 + position),
  }
})
