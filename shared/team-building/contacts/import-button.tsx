import {ClickableBox, Icon, Text} from '@/common-adapters'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useContactsProps} from './use-contacts-props'

/** Heads the recommendations once the banner has been skipped. */
export const ContactsImportButton = () => {
  const colors = useColors()
  const styles = useStyles()
  const {onImportContacts} = useContactsProps()
  return (
    <ClickableBox role="button" style={styles.row} onClick={onImportContacts}>
      <Icon color={colors.black} style={styles.icon} type="iconfont-contact-book" />
      <Text lineClamp={1} type="BodyBig">
        Import phone contacts
      </Text>
      <Icon color={colors.black} sizeType="Small" type="iconfont-arrow-right" />
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(() => ({
  icon: {textAlign: 'center', width: 48},
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.xsmall,
    height: 64,
    paddingHorizontal: globalMargins.small,
  },
}))
