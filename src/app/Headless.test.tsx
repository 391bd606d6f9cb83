/*
 * Makes each of the two payment calls throw in turn and checks that the app is still drawn.
 */
import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Headless } from '@/app/Headless'
import { payments } from '@/platform/outside/payments'

/**
 * Jest lets a lifted mock factory use an outside variable only if its name starts with "mock", in
 * any case.
 */
const MockApp = () => <Text>The app</Text>
jest.mock('@/app/App', () => ({ App: () => <MockApp /> }))

afterEach(() => jest.restoreAllMocks())

test.each(['createHyperServices', 'initiate'] as const)(
  'the app starts although the payment SDK throws in %s',
  call => {
    jest.spyOn(payments, call).mockImplementation(() => {
      throw new Error('no activity')
    })
    render(<Headless />)
    // Without this check the test would also pass if the payments were never started.
    expect(payments[call]).toHaveBeenCalled()
    expect(screen.getByText('The app')).toBeOnTheScreen()
  },
)
