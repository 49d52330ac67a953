import {Box2, Button} from '@/common-adapters'
import {globalMargins, padding, useColors} from '@/styles'

/** Above or below a list: the way to add to it. */
export const ButtonRow = ({label, onClick}: {label: string; onClick: () => void}) => {
  const colors = useColors()
  return (
    <Box2
      direction="horizontal"
      style={{backgroundColor: colors.blueGrey, ...padding(globalMargins.xsmall, globalMargins.small)}}
    >
      <Button small label={label} mode="Secondary" onClick={onClick} />
    </Box2>
  )
}
