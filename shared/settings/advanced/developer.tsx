import {Box2, Button, ButtonBar, Divider, Text, WaitingButton} from '@/common-adapters'
import {createToggleRuntimeStats} from '@/constants/actions/config'
import {createSetDebugLevel} from '@/constants/actions/fs'
import {createDbNuke, createProcessorProfile, createTrace} from '@/constants/actions/settings'
import {processorProfileInProgressKey, traceInProgressKey} from '@/constants/settings/waiting-keys'
import {globalMargins, globalStyles} from '@/styles'
import {useDispatch} from '@/util/container'
import {toggleRenderDebug} from '@/util/debug-flags'
import {useNavigate} from '@/util/use-navigate'
import {useSecretTaps} from '../hooks'
import {SettingsSection} from '../layout'

const durationSeconds = 30

export const Developer = () => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const hidden = useSecretTaps('showing developer controls')
  return (
    <SettingsSection>
      <Text center type="BodySmallSemibold" onClick={hidden.tap}>
        Please don't do anything below here unless instructed to by a developer.
      </Text>
      <Divider />
      <Button label="DB Nuke" type="Danger" onClick={() => open('dbNukeConfirm')} />
      <Button
        label="Enable Detailed Logging"
        mode="Secondary"
        onClick={() => dispatch(createSetDebugLevel({level: 'vlog2'}))}
      />
      {hidden.isOn && (
        <>
          <Button
            label="Toggle Runtime Stats"
            mode="Secondary"
            onClick={() => dispatch(createToggleRuntimeStats())}
          />
          <Button label="Toggle Render Stats" mode="Secondary" onClick={toggleRenderDebug} />
          <WaitingButton
            label={`Trace (${durationSeconds}s)`}
            type="Danger"
            waitingKey={traceInProgressKey}
            onClick={() => dispatch(createTrace({durationSeconds}))}
          />
          <WaitingButton
            label={`CPU Profile (${durationSeconds}s)`}
            type="Danger"
            waitingKey={processorProfileInProgressKey}
            onClick={() => dispatch(createProcessorProfile({durationSeconds}))}
          />
          <Text center type="BodySmall">
            Trace and profile files are included in logs sent with feedback.
          </Text>
        </>
      )}
    </SettingsSection>
  )
}

export const DBNukeConfirm = () => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  return (
    <Box2
      centerChildren
      direction="vertical"
      gap="small"
      style={[globalStyles.flexOne, {padding: globalMargins.medium}]}
    >
      <Text center type="Header">
        Are you sure you want to blast away your local database?
      </Text>
      <ButtonBar>
        <Button label="Cancel" type="Dim" onClick={close} />
        <Button
          label="Yes, blow it away"
          type="Danger"
          onClick={() => {
            close()
            dispatch(createDbNuke())
          }}
        />
      </ButtonBar>
    </Box2>
  )
}
