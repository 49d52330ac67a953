import {Box2, Icon, Switch, WithTooltip} from '@/common-adapters'
import {globalMargins, globalStyles, padding, styleSheetCreate, useColors} from '@/styles'

interface CheckboxRowProps {
  disabled?: boolean
  /** What it means, behind a question mark. */
  info?: string
  on?: boolean
  onChange: (on: boolean) => void
  text: string
}

export const CheckboxRow = ({disabled, info, on = false, onChange, text}: CheckboxRowProps) => {
  const colors = useColors()
  const styles = useStyles()
  return (
    <Box2 direction="horizontal" gap="tiny" style={styles.row}>
      <Switch
        align="left"
        allowLabelClick={!disabled}
        color="red"
        disabled={disabled}
        label={text}
        on={on}
        style={globalStyles.flexOne}
        onClick={() => onChange(!on)}
      />
      {!!info && (
        <WithTooltip isDrawing multiline showOnPressMobile position="bottom center" tooltip={info}>
          <Icon color={colors.black_35} type="iconfont-question-mark" />
        </WithTooltip>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({row: padding(globalMargins.tiny, globalMargins.small)}))
