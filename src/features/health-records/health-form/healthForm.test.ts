/*
 * Drives the health form without a screen and checks which requests go out, in what order, and
 * what the form shows afterwards. `openForm` joins a form to a pretended server that keeps a list
 * of diseases and can refuse requests or fail a reload. A test picks or types as the screen would,
 * waits with `settled` until the queue of saves is empty, and then compares `requests`. Each call
 * of `openForm` starts with its own list and switches.
 */
import type { HealthDetails } from '@/core/api/customerRecords'
import { hideSnackbar } from '@/core/messages/snackbar'
import { Toast } from '@/core/messages/toast'
import { followSessions } from '@/core/store/session'
import {
  createHealthForm,
  selectedDiseases,
  shownValues,
} from '@/features/health-records/health-form/healthForm'
import type { MemberChoice } from '@/features/health-records/memberChoice'
import { pretendServer } from '@/testing/pretendedServer'

// Toast and snackbar live outside the form, so a message would otherwise last into the next test.
afterEach(() => {
  Toast.hide()
  hideSnackbar()
})

/**
 * The relationship "self" makes the form write to the customer's own record, without a relation
 * id.
 */
const SELF: MemberChoice = { id: 7, name: 'Asha', relationship: 'self', dob: '1990-04-12' }
/**
 * Any other relationship, even an empty one, makes the form send to the member's record, here with
 * the id 31.
 */
const MEMBER: MemberChoice = { id: 31, name: 'Tara', relationship: '', gender: 'f', dob: null }

const STORED: HealthDetails = {
  physique: { height: '170.00', weight: '58.50' },
  customer_diseases: [
    { id: 1, disease: 'Asthma' },
    { id: 2, disease: 'Had a fall', is_custom_note: true },
  ],
}

/** A company that stores diseases. It refuses the next requests whose path contains `refuses`. */
function openForm(person = SELF, details = STORED) {
  // A copy, since the server adds to and cuts from this list while `STORED` is shared by the
  // tests.
  const diseases = [...(details.customer_diseases ?? [])]
  const company = { refuses: '', canReload: true, birthDatesSaved: 0 }
  const sent = pretendServer(({ method, address, body }) => {
    const { pathname } = new URL(address)
    if (company.refuses && pathname.includes(company.refuses)) return [400, { detail: 'No.' }]
    if (pathname.endsWith('/customer/disease/')) {
      const { diseases: added, is_custom_note } = body as { diseases: string[]; is_custom_note?: true }
      for (const disease of added) diseases.push({ id: 100 + diseases.length, disease, is_custom_note })
    } else if (pathname.includes('/customer/disease/') && (body as { is_deleted?: true }).is_deleted) {
      // The slashes around the id matter: without the first one, id 2 would also match a path that
      // ends in "102/".
      diseases.splice(
        diseases.findIndex(({ id }) => pathname.endsWith(`/${id}/`)),
        1,
      )
    }
    return [200, { result: method }]
  })
  const host = {
    person,
    // Hands out a new object with a copied list, so what the form has stored doesn't change along
    // with the server.
    reload: async () => (company.canReload ? { ...details, customer_diseases: [...diseases] } : undefined),
    onBirthDateSaved: () => (company.birthDatesSaved += 1),
  }
  const form = createHealthForm(details, host)
  const settled = async () => {
    // `saves` counts waiting saves as well as the running one, so zero means that the queue is
    // empty. The timer lets pending promises go on between two looks.
    while (form.current().saves > 0) await new Promise(done => setTimeout(done, 0))
  }
  // Cuts the first seven characters off each path, so that the expected paths begin with
  // "/customer/".
  const requests = () =>
    sent.map(({ method, address, body }) => [`${method} ${new URL(address).pathname.slice(7)}`, body])
  return { form, host, company, settled, requests }
}

test('a height and a weight go out only when they were picked, and as they were picked', async () => {
  // The stored height and weight are untouched here, so neither call may send them. The birth date
  // goes out because Save includes any date that is filled in.
  const { form, settled, requests } = openForm()
  form.autoSaveHeight()
  form.saveProfile()
  await settled()
  expect(requests()).toEqual([['PATCH /customer/', { dob: '1990-04-12' }]])

  // Only the feet are picked. The inches come from the stored 170 cm, which is 5 feet 7 inches.
  // The result is 6 × 12 + 7 = 79 inches, times 2.54, so 200.66 cm.
  form.updateHeight({ value1: '6 feet' })
  expect(shownValues(form.current()).height).toEqual({ feet: '6 feet', inches: '7 inches' })
  form.autoSaveHeight()
  form.autoSaveWeight('72 Kgs')
  await settled()
  expect(requests().slice(1)).toEqual([
    ['PATCH /customer/', { physique: { height: '200.66' } }],
    ['PATCH /customer/', { physique: { weight: '72.00' } }],
  ])
})

test('a disease is added once, and ticked again after its deletion it is added again', async () => {
  const { form, company, settled, requests } = openForm(MEMBER)
  const tick = (name: string) => {
    form.updateChronicDiseases(name)
    form.saveChronicDiseaases()
  }
  // The disease gets stored, but the form can't load the list that proves it. The next save must
  // first load that list, fails at it, and sends nothing. Once reloads work, the list already has
  // the disease, so there is still just one POST.
  company.canReload = false
  tick('Diabetes')
  form.saveChronicDiseaases()
  await settled()
  company.canReload = true
  form.saveChronicDiseaases()
  await settled()
  const added = ['POST /customer/disease/', { diseases: ['Diabetes'], customer_relation_id: 31 }]
  expect(requests()).toEqual([added])

  // The first tick removes the disease and the second adds it again. Its id is 102 because the
  // server's list had two entries when it was added.
  tick('Diabetes')
  await settled()
  tick('Diabetes')
  await settled()
  expect(requests().slice(1)).toEqual([['PATCH /customer/disease/102/', { is_deleted: true }], added])
  expect(selectedDiseases(form.current())).toEqual(['Asthma', 'Diabetes'])
})

test('typed texts outlive a reload, and Save sends refused ones again', async () => {
  const { form, company, settled, requests } = openForm(MEMBER)
  company.refuses = 'health_profile'
  form.typeText('otherAllergies', 'Dust')
  form.saveOtherAllergies()
  form.typeText('otherChronicDisease', 'Had two falls')
  // A newer record arrives with another text in the same field. The typed "Dust" has to stay on
  // top of it.
  form.show({ ...STORED, other_allergies: 'Pollen' })
  form.saveOtherChronicDisease()
  await settled()
  expect(shownValues(form.current())).toMatchObject({
    otherAllergies: 'Dust',
    otherChronicDisease: 'Had two falls',
  })

  company.refuses = ''
  // The note went to another path and was accepted, so Save has just the refused allergies left to
  // send.
  const before = requests().length
  form.saveProfile()
  await settled()
  expect(requests().slice(before)).toEqual([
    ['POST /customer/relation/31/health_profile/', { other_allergies: 'Dust' }],
  ])
})

test('a birth date is stored once it is whole, and a refusal shows under it', async () => {
  const { form, host, company, settled, requests } = openForm(MEMBER)
  // The family's list has been loaded again in the meantime.
  form.follow({ ...host, person: { ...MEMBER, name: 'Tara Nair' } })
  const typeDate = (date: string, month: string, year: string) => {
    form.updateBirthDate(() => ({ date, month, year }))
    form.autoSaveBirthDate()
  }
  // 2001 was no leap year, so this date has all its parts and is still wrong. Save must refuse it,
  // too.
  typeDate('29', '02', '2001')
  expect(form.current().dateError).toBe('Please enter a valid date')
  expect(form.saveProfile()).toBe(false)
  typeDate('2', '02', '2001')
  expect(form.current().dateError).toBe('')
  typeDate('02', '02', '2001')
  form.autoSaveBirthDate()
  await settled()
  const member = {
    name: 'Tara Nair',
    relationship: 'others',
    gender: 'f',
    mobile_number: null,
    dob: '2001-02-02',
  }
  // The member's other fields go along with the date. The name is the one passed to `follow`, and
  // the empty relationship is sent as "others".
  expect(requests()[0]).toEqual(['PATCH /customer/relation/31/', member])
  expect(company.birthDatesSaved).toBeGreaterThan(0)
})

test('a second press on Save sends nothing more, and a logout stops what still waits', async () => {
  const { form, settled, requests } = openForm()
  // The second press comes while the first save is still under way, and is ignored.
  form.saveProfile()
  form.saveProfile()
  await settled()
  expect(requests()).toHaveLength(1)

  // Both saves are queued, and the tick below lets the first one start before the logout. The
  // second finds another session when its turn comes and isn't sent.
  form.autoSaveActivity('Daily')
  form.autoSaveSmoking('Never')
  await Promise.resolve()
  followSessions({} as never)(action => action)({ type: 'auth/logoutUser' })
  // `settled` can't be used here: after a logout the waiting save stays pending for good, so
  // `saves` doesn't return to zero.
  await new Promise(done => setTimeout(done, 50))
  expect(requests().slice(1)).toEqual([['PATCH /customer/', { activity_level: 'daily' }]])
})
