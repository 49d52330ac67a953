import type {NavigationProp, ParamListBase} from '@react-navigation/native'
import type {NativeStackNavigationOptions} from '@react-navigation/native-stack'
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import type {ParamsOf, RouteName} from './route-params'

interface AnyScreenProps {
  navigation: NavigationProp<ParamListBase>
  route: {key: string; name: string; params?: object}
}

/** What a route's screen is given, with the parameters that the route's feature has declared. */
export interface ScreenProps<Name extends RouteName> extends AnyScreenProps {
  route: {key: string; name: Name; params: ParamsOf<Name>}
}

export interface RouteOptions extends NativeStackNavigationOptions {
  /** Around a modal or a logged-out screen, behind the phone's own bars. */
  safeAreaStyle?: StyleProp<ViewStyle>
}

// Declared as methods, so that screens with parameters of their own fit into one table.
type OptionsFor<Props> = RouteOptions | {of(props: Props): RouteOptions}['of']
type ScreenFor<Props> = {draw(props: Props): ReactNode}['draw'] & {
  /** Stands in when the route's entry has no options. */
  navigationOptions?: OptionsFor<Props>
}

interface EntryFor<Props> {
  /** Called when the route is first shown, so that the screen is loaded only then. */
  getScreen: () => ScreenFor<Props>
  getOptions?: OptionsFor<Props>
}

/** A feature's routes, each by its name: exactly those whose parameters it declares in `Params`. */
export type RouteTable<Params> = {readonly [Name in keyof Params & RouteName]: EntryFor<ScreenProps<Name>>}

export type AnyRouteTable = Readonly<Record<string, EntryFor<AnyScreenProps>>>

export const getOptions = (entry: EntryFor<AnyScreenProps>, props: AnyScreenProps) => {
  const options = entry.getOptions ?? entry.getScreen().navigationOptions
  return typeof options === 'function' ? options(props) : (options ?? {})
}
