import {fireEvent, render, screen} from '@testing-library/react-native'
import {useState} from 'react'
import {Text} from 'react-native'
import {DarkModeContext, globalMargins, styleSheetCreate, useColors} from '.'
import {colors, darkColors} from './colors'
import {_setDarkModePreference, _setSystemIsDarkMode, isDarkMode} from './dark-mode'

test.each([
  ['system', false, false],
  ['system', true, true],
  ['alwaysDark', false, true],
  ['alwaysLight', true, false],
] as const)('preference "%s" on a system that is dark: %s', (preference, systemIsDark, dark) => {
  _setDarkModePreference(preference)
  _setSystemIsDarkMode(systemIsDark)
  expect(isDarkMode()).toBe(dark)
})

test('a change of theme recolours what is drawn, keeps its state and makes each sheet once', () => {
  const make = jest.fn((palette: typeof colors) => ({count: {backgroundColor: palette.white}}))
  const useStyles = styleSheetCreate(make)
  const Counter = () => {
    const [count, setCount] = useState(0)
    return (
      <Text style={[useStyles().count, {color: useColors().black}]} onPress={() => setCount(count + 1)}>
        {`Pressed ${count}`}
      </Text>
    )
  }
  const draw = (dark: boolean) => (
    <DarkModeContext value={dark}>
      <Counter />
    </DarkModeContext>
  )
  render(draw(false))
  fireEvent.press(screen.getByText('Pressed 0'))
  expect(screen.getByText('Pressed 1')).toHaveStyle({backgroundColor: colors.white, color: colors.black})
  screen.rerender(draw(true))
  expect(screen.getByText('Pressed 1')).toHaveStyle({
    backgroundColor: darkColors.white,
    color: darkColors.black,
  })
  screen.rerender(draw(false))
  expect(make).toHaveBeenCalledTimes(2)
})

test('the margins rise', () => {
  const steps = Object.values(globalMargins)
  expect(steps).toEqual([...new Set(steps)].sort((a, b) => a - b))
})
