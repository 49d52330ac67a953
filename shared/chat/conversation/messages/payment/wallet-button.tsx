/*
 * Draws the small wallet button that claims and requests share, with the amount in bold after the
 * label.
 */
import {Button, Text} from '@/common-adapters'
import {globalMargins, styleSheetCreate} from '@/styles'

interface Props {
  amount: string
  label: string
  onClick: () => void
}

/**
 * The visible text is clamped to one line, so a long amount can be cut off; the hint carries label
 * and amount in full.
 */
export const WalletButton = ({amount, label, onClick}: Props) => {
  const styles = useStyles()
  return (
    <Button small hint={`${label} ${amount}`} style={styles.button} type="Wallet" onClick={onClick}>
      <Text lineClamp={1} style={styles.text} type="BodySemibold">
        {`${label} `}
        <Text style={styles.text} type="BodyExtrabold">
          {amount}
        </Text>
      </Text>
    </Button>
  )
}

const useStyles = styleSheetCreate(colors => ({
  button: {alignSelf: 'flex-start', marginVertical: globalMargins.xtiny, maxWidth: '100%'},
  text: {color: colors.whiteOrWhite},
}))
