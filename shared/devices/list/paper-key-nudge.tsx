import {Box2, ClickableBox, Icon, Text} from '@/common-adapters'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'

export const PaperKeyNudge = ({onClick}: {onClick: () => void}) => {
  const styles = useStyles()
  return (
    <ClickableBox role="button" onClick={onClick}>
      <Box2 direction="horizontal" gap="small" style={styles.card}>
        <Icon type="icon-onboarding-paper-key-48" />
        <Box2 direction="vertical" style={globalStyles.flexOne}>
          <Text type="BodySemibold">Create a paper key</Text>
          <Text type="BodySmall">
            A paper key can be used to access your account in case you lose all your devices. Keep one in a
            safe place (like a wallet) to keep your data safe.
          </Text>
        </Box2>
      </Box2>
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  card: {borderColor: colors.black_10, borderRadius, borderWidth: 1, padding: globalMargins.small},
}))
