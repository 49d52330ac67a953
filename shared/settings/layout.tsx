import type {ReactNode} from 'react'
import {Box2, Icon, ScrollView, Text} from '@/common-adapters'
import {globalMargins, globalStyles, padding, styleSheetCreate, useColors} from '@/styles'

/** Banners stay above what scrolls. */
export const SettingsPage = ({banners, children}: {banners?: ReactNode; children: ReactNode}) => {
  const styles = useStyles()
  return (
    <Box2 direction="vertical" style={styles.page}>
      {banners}
      <ScrollView style={globalStyles.flexOne}>{children}</ScrollView>
    </Box2>
  )
}

interface SettingsSectionProps {
  /** Stands beside the title. */
  accessory?: ReactNode
  children: ReactNode
  title?: string
}

export const SettingsSection = ({accessory, children, title}: SettingsSectionProps) => {
  const styles = useStyles()
  return (
    <Box2 direction="vertical" gap="xsmall" style={styles.section}>
      {title && (
        <Box2 direction="horizontal" gap="tiny">
          <Text type="Header">{title}</Text>
          {accessory}
        </Box2>
      )}
      {children}
    </Box2>
  )
}

/** Buttons that are only as wide as their labels. */
export const Buttons = ({children}: {children: ReactNode}) => {
  const styles = useStyles()
  return (
    <Box2 direction="horizontal" gap="tiny" style={styles.buttons}>
      {children}
    </Box2>
  )
}

/** Beside a form's "Save". */
export const SaveState = ({hasChanged, isSaved}: {hasChanged: boolean; isSaved: boolean}) => {
  if (hasChanged) return <Text type="BodySmall">Not saved yet</Text>
  return isSaved && <Text type="BodySmallSuccess">Saved</Text>
}

export const ReadMore = ({url}: {url: string}) => {
  const colors = useColors()
  return (
    <Text type="BodySmallPrimaryLink" onClickURL={url}>
      {'Read\u00a0more\u00a0'}
      <Icon color={colors.blueDarkOrBlueLight} sizeType="Tiny" type="iconfont-open-browser" />
    </Text>
  )
}

const useStyles = styleSheetCreate(colors => ({
  buttons: {flexWrap: 'wrap', paddingTop: globalMargins.xtiny},
  page: {backgroundColor: colors.white, flex: 1},
  section: padding(globalMargins.small, globalMargins.small, globalMargins.medium),
}))
