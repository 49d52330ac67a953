import {useState} from 'react'
import {Box2, FloatingMenu, Switch, Text} from '@/common-adapters'
import {createSetTlfSyncConfig} from '@/constants/actions/fs'
import {syncToggleWaitingKey} from '@/constants/fs/ids'
import type {FsPath} from '@/constants/fs/paths'
import {globalMargins} from '@/styles'
import {useAnyWaiting, useDispatch} from '@/util/container'
import {usePathItem, useTlfOf} from '../common'

/** Keeps a whole top-level folder on the phone. Giving that up deletes files, and so asks first. */
export const SyncToggle = ({tlfPath}: {tlfPath: FsPath}) => {
  const dispatch = useDispatch()
  const {mode} = useTlfOf(tlfPath).syncConfig
  const item = usePathItem(tlfPath)
  const waiting = useAnyWaiting(syncToggleWaitingKey)
  const [isAsking, setAsking] = useState(false)
  if (mode === 'disabled' && item.type === 'folder' && !item.children.size) return null
  const sync = (enabled: boolean) => dispatch(createSetTlfSyncConfig({enabled, tlfPath}))
  return (
    <>
      <Switch
        align="right"
        color="green"
        disabled={waiting}
        label="Sync on this device"
        on={mode === 'enabled'}
        onClick={() => (mode === 'enabled' ? setAsking(true) : sync(true))}
      />
      <FloatingMenu
        closeOnSelect
        header={
          <Box2 centerChildren fullWidth direction="vertical" gap="tiny" style={question}>
            <Text type="BodyBig">Unsync this folder now?</Text>
            <Text center type="BodySmall">
              This will delete your local copies of all the files in this folder.
            </Text>
          </Box2>
        }
        items={[
          {
            danger: true,
            disabled: waiting,
            icon: 'iconfont-cloud',
            inProgress: waiting,
            onClick: () => sync(false),
            title: waiting ? 'Unsyncing' : 'Yes, unsync',
          },
        ]}
        visible={isAsking}
        onHidden={() => setAsking(false)}
      />
    </>
  )
}

const question = {padding: globalMargins.medium}
