/*
 * Joins a check box to useSetting, which gets the stored value, the way to save a new one and the
 * way to reload. The box shows the value that useSetting returns, not the stored one directly.
 */
import type {ReactNode} from 'react'
import {Box2, Checkbox, SaveError, Text} from '@/common-adapters'
import {globalStyles, useColors} from '@/styles'
import type {Action} from '@/util/action'
import {useLoadAction} from '@/util/use-load-action'
import {useSetting} from '@/util/use-setting'

interface Props {
  disabled?: boolean
  label: ReactNode
  /** Reads anew what is stored. */
  load: Action
  /**
   * Only builds the action for the new state of the box; it doesn't dispatch it.
   */
  save: (checked: boolean) => Action
  stored: boolean
  subtitle: string
}

/** A check box that saves itself. */
export const SettingBox = ({disabled, label, load, save, stored, subtitle}: Props) => {
  // With onlyOnRequest, drawing a page full of these boxes doesn't load the same data once for
  // each of them.
  const {error, set, value} = useSetting(stored, save, useLoadAction(load, '', {onlyOnRequest: true}))
  const colors = useColors()
  const text = (
    <Box2 direction="vertical" style={globalStyles.flexOne}>
      <Text style={disabled && {color: colors.black_50}} type="Body">
        {label}
      </Text>
      <Text type="BodySmall">{subtitle}</Text>
    </Box2>
  )
  return (
    <>
      <Checkbox checked={value} disabled={disabled} labelComponent={text} onCheck={set} />
      <SaveError error={error} />
    </>
  )
}
