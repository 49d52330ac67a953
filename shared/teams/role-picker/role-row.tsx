import {Box2, Icon, RadioButton, Text, WithTooltip} from '@/common-adapters'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {capitalize, pluralize} from '@/util/words'
import {RoleCrown} from '../common/role-label'
import {type RoleChoice, rolesMetaInfo} from './abilities'

interface Props {
  choice: RoleChoice
  onSelect: () => void
  plural?: boolean
  /** Why it can't be chosen. */
  reason?: string
  selected: boolean
}

const Ability = ({can, text}: {can: boolean; text: string}) => {
  const colors = useColors()
  return (
    <Box2 direction="horizontal" gap="tiny">
      <Icon
        color={can ? colors.green : colors.black_50}
        sizeType="Small"
        type={can ? 'iconfont-check' : 'iconfont-block'}
      />
      <Text style={globalStyles.flexOne} type="BodySmall">{`${can ? 'Can' : "Can't"} ${text}`}</Text>
    </Box2>
  )
}

export const RoleRow = ({choice, onSelect, plural, reason, selected}: Props) => {
  const styles = useStyles()
  const {cans, cants} = rolesMetaInfo[choice]
  const isRole = choice !== 'setIndividually'
  const label = (
    <Box2 direction="horizontal" gap="xtiny">
      {isRole && <RoleCrown fontSize={16} teamRole={choice} />}
      <Text type="BodyBig">
        {isRole ? pluralize(capitalize(choice), plural ? 2 : 1) : 'Set Individually'}
      </Text>
    </Box2>
  )
  return (
    <Box2 direction="vertical" style={[styles.row, selected && styles.selected]}>
      <WithTooltip multiline showOnPressMobile disabled={!reason} tooltip={reason ?? ''}>
        <RadioButton
          disabled={!!reason}
          label={label}
          selected={selected}
          style={[styles.line, !!reason && styles.faded]}
          onSelect={onSelect}
        />
      </WithTooltip>
      {selected && !reason && isRole && (
        <Box2 direction="vertical" gap="tiny" style={styles.abilities}>
          {cans.map(text => (
            <Ability key={text} can text={text} />
          ))}
          {cants.map(text => (
            <Ability key={text} can={false} text={text} />
          ))}
        </Box2>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  abilities: {paddingBottom: globalMargins.small, paddingLeft: 46, paddingRight: globalMargins.small},
  faded: {opacity: 0.4},
  line: {height: 56, paddingHorizontal: globalMargins.small},
  row: {backgroundColor: colors.blueGreyLight, borderBottomColor: colors.black_10, borderBottomWidth: 1},
  selected: {backgroundColor: colors.white},
}))
