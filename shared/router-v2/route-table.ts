import type {NavigationProp, ParamListBase} from '@react-navigation/native'
import type {NativeStackNavigationOptions} from '@react-navigation/native-stack'
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import type {ParamsOf, RouteName} from './route-params'

/** What a route's screen is given. `route.params` is as the route's feature has declared it. */
export interface ScreenProps<Name extends RouteName> {
  navigation: NavigationProp<ParamListBase>
  route: {key: string; name: Name; params: ParamsOf<Name>}
}

export interface RouteOptions extends NativeStackNavigationOptions {
  /** For the area between the phone's own bars, where a modal or logged-out screen stands. */
  safeAreaStyle?: StyleProp<ViewStyle>
}

// Methods, so that screens with parameters of their own fit into one table.
type OptionsOf<Name extends RouteName> = RouteOptions | {of(props: ScreenProps<Name>): RouteOptions}['of']

export type Screen<Name extends RouteName> = {draw(props: ScreenProps<Name>): ReactNode}['draw'] & {
  /** Stands in when the route's entry has no options. */
  navigationOptions?: OptionsOf<Name>
}

export interface RouteEntry<Name extends RouteName> {
  /** Called when the route is first shown, so that the screen is loaded only then. */
  getScreen: () => Screen<Name>
  getOptions?: OptionsOf<Name>
}

/** A feature's routes, each by its name: exactly those whose parameters it declares in `Params`. */
export type RouteTable<Params> = {readonly [Name in keyof Params & RouteName]: RouteEntry<Name>}
