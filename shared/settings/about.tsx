/*
 * Shows the running version and two links to legal pages. A link opens the `webLinks` route with a
 * title and an address as parameters, and `WebLinks` shows that address in a web view.
 */
import {Box2, Icon, Text, WebView} from '@/common-adapters'
import type {ScreenProps} from '@/constants/routes/route-table'
import {webHost} from '@/constants/web-links'
import {version} from '@/engine/native-module'
import {globalStyles} from '@/styles'
import {useNavigate} from '@/util/use-navigate'

export const About = () => {
  const {open} = useNavigate()
  // The page is the last part of the path: 'terms' becomes /_/webview/terms on `webHost`.
  const show = (title: string, page: string) =>
    open({props: {title, url: `https://${webHost}/_/webview/${page}`}, selected: 'webLinks'})
  return (
    <Box2 centerChildren direction="vertical" gap="medium" style={globalStyles.flexOne}>
      <Icon type="icon-zarnith-logo-64" />
      <Box2 alignItems="center" direction="vertical">
        <Text type="Body">You are running version </Text>
        <Text selectable type="BodySemibold">
          {version}
        </Text>
      </Box2>
      <Text standsAlone type="BodyPrimaryLink" onClick={() => show('Terms', 'terms')}>
        Terms and Conditions
      </Text>
      <Text standsAlone type="BodyPrimaryLink" onClick={() => show('Privacy Policy', 'privacypolicy')}>
        Privacy Policy
      </Text>
    </Box2>
  )
}

/**
 * The parameters are read without a check, so whoever opens this route has to pass a `url`.
 */
export const WebLinks = ({route}: ScreenProps<'webLinks'>) => <WebView url={route.params.url} />
