import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {type AnyRouteTable, getOptions} from '@/constants/routes/route-table'

/** The one kind of stack there is: of the root, of each tab, and of a logged-out user. */
export const Stack = createNativeStackNavigator()

export const makeNavScreens = (table: AnyRouteTable) =>
  Object.entries(table).map(([name, entry]) => (
    <Stack.Screen
      key={name}
      getComponent={entry.getScreen}
      name={name}
      options={props => getOptions(entry, props)}
    />
  ))
