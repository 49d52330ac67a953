import {type ReactNode, useState} from 'react'
import {
  Box2,
  Button,
  CancelLink,
  Checkbox,
  ErrorBanner,
  FloatingLayer,
  Modal,
  SafeAreaView,
} from '@/common-adapters'
import type {TeamRoleType} from '@/constants/teams/roles'
import {styleSheetCreate} from '@/styles'
import type {Role, RoleChoice} from './abilities'
import {RoleRow} from './role-row'

export type {Role, RoleChoice}

const choices: ReadonlyArray<RoleChoice> = ['owner', 'admin', 'writer', 'reader', 'setIndividually']

type Props = {
  /** With the reason why a role can't be chosen, or null for one that isn't offered at all. */
  disabledRoles?: {readonly [Choice in RoleChoice]?: string | null}
  /** Why the last save failed. */
  error?: string
  footerComponent?: ReactNode
  onCancel?: () => void
  /** The choice is for several people. */
  plural?: boolean
  /** The role that they all have now, if there is one. */
  presetRole?: TeamRoleType | RoleChoice | null
  waiting?: boolean
} & (
  | {includeSetIndividually: boolean; onConfirm: (choice: RoleChoice) => void}
  | {includeSetIndividually?: undefined; onConfirm: (role: Role) => void}
)

const RolePicker = (props: Props) => {
  const styles = useStyles()
  const {disabledRoles = {}, error, footerComponent, onCancel, plural, presetRole, waiting} = props
  const [selected, setSelected] = useState(choices.find(choice => choice === presetRole) ?? 'reader')
  const offered = choices.filter(
    choice => disabledRoles[choice] !== null && (choice !== 'setIndividually' || props.includeSetIndividually)
  )
  const confirm = () => {
    if (props.includeSetIndividually !== undefined) props.onConfirm(selected)
    else if (selected !== 'setIndividually') props.onConfirm(selected)
  }
  const save = (
    <Box2 fullWidth direction="vertical" gap="tiny">
      {footerComponent}
      <Button
        fullWidth
        disabled={selected === presetRole || !offered.includes(selected) || !!disabledRoles[selected]}
        label={selected === 'setIndividually' ? 'Set Individually' : 'Save'}
        waiting={waiting}
        onClick={confirm}
      />
    </Box2>
  )
  return (
    <FloatingLayer hideKeyboard onBack={onCancel}>
      <SafeAreaView style={styles.page}>
        <Modal
          banners={<ErrorBanner error={error} />}
          footer={{content: save}}
          header={{
            leftButton: onCancel && <CancelLink isOverdue={waiting} onClick={onCancel} />,
            title: 'Pick a role',
          }}
        >
          {offered.map(choice => (
            <RoleRow
              key={choice}
              choice={choice}
              plural={plural}
              reason={disabledRoles[choice] ?? undefined}
              selected={choice === selected}
              onSelect={() => setSelected(choice)}
            />
          ))}
        </Modal>
      </SafeAreaView>
    </FloatingLayer>
  )
}

/** Around what opens it. It covers the window until its owner closes it. */
export const FloatingRolePicker = ({
  children,
  open,
  ...picker
}: Props & {children?: ReactNode; open: boolean}) => (
  <>
    {children}
    {open && <RolePicker key={picker.presetRole} {...picker} />}
  </>
)

export const sendNotificationFooter = (
  label: string,
  checked: boolean,
  onCheck: (checked: boolean) => void
) => <Checkbox checked={checked} label={label} onCheck={onCheck} />

const useStyles = styleSheetCreate(colors => ({
  page: {backgroundColor: colors.white, flex: 1},
}))
