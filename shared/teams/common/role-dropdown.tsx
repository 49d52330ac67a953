import type {ComponentProps} from 'react'
import {useState} from 'react'
import {Box2, InlineDropdown, Text} from '@/common-adapters'
import type {TeamRoleType} from '@/constants/teams/roles'
import {globalStyles} from '@/styles'
import {capitalize, pluralize} from '@/util/words'
import {FloatingRolePicker} from '../role-picker'
import type {Role, RoleChoice} from '../role-picker/abilities'

interface Props extends Pick<ComponentProps<typeof FloatingRolePicker>, 'disabledRoles' | 'plural'> {
  chosen: TeamRoleType | RoleChoice
  label: string
  onChange: (role: Role) => void
}

/** The role that people are going to get. */
export const RoleDropdown = ({chosen, label, onChange, ...picker}: Props) => {
  const [isOpen, setOpen] = useState(false)
  const confirm = (role: Role) => {
    setOpen(false)
    onChange(role)
  }
  return (
    <Box2
      alignItems="center"
      direction="horizontal"
      gap="tiny"
      style={[globalStyles.flexWrap, {alignSelf: 'auto'}]}
    >
      <Text type="BodySmall">{label}</Text>
      <FloatingRolePicker
        {...picker}
        open={isOpen}
        presetRole={chosen}
        onCancel={() => setOpen(false)}
        onConfirm={confirm}
      >
        <InlineDropdown
          label={capitalize(picker.plural ? pluralize(chosen) : chosen)}
          textWrapperType="BodySmallSemibold"
          onPress={() => setOpen(true)}
        />
      </FloatingRolePicker>
    </Box2>
  )
}
