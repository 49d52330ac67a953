import {Checkbox, ErrorLine, Text} from '@/common-adapters'
import {createNotificationsToggle} from '@/constants/actions/settings'
import {useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'

interface GroupProps {
  /** What would be saved may be out of date. */
  disabled: boolean
  groupName: string
  /** The word for this kind of notification; with it the user can turn all of them off. */
  unsub?: string
}

/** Each tap is saved by itself. */
export const Group = ({disabled, groupName, unsub}: GroupProps) => {
  const {allowEdit, groups} = useSelector(({settings}) => settings.notifications)
  const group = groups.get(groupName)
  const {error, submit: toggle} = useCall((name?: string) =>
    createNotificationsToggle({group: groupName, name})
  )
  return (
    <>
      {group?.settings?.map(({description, name, subscribed}) => (
        <Checkbox
          key={name}
          checked={subscribed}
          disabled={disabled || !allowEdit}
          label={description}
          onCheck={() => toggle(name)}
        />
      ))}
      {unsub && (
        <>
          <Text type="BodySmall">Or</Text>
          <Checkbox
            checked={!!group?.unsub}
            disabled={disabled || !allowEdit}
            label={`Unsubscribe from all ${unsub} notifications`}
            onCheck={() => toggle()}
          />
        </>
      )}
      <ErrorLine error={error} />
    </>
  )
}
