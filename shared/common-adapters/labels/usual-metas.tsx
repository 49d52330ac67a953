/*
 * Wraps `Meta` in ready-made labels with colours from the current theme. Their shared style
 * reaches the box last and so replaces the `flex-start` that `Meta` sets.
 */
import {useColors} from '@/styles'
import {Meta} from './meta'

// The labels that several features put beside a name.

const centered = {alignSelf: 'center'} as const

export const NewMeta = () => <Meta backgroundColor={useColors().orange} style={centered} title="new" />

export const OpenMeta = () => <Meta backgroundColor={useColors().green} style={centered} title="open" />

export const ResetMeta = () => <Meta backgroundColor={useColors().red} style={centered} title="reset" />

/** Nothing while nobody has been counted. */
export const PeopleCount = ({count}: {count: number}) => {
  // Hooks must run on every render, so this comes before the test of `count`.
  const colors = useColors()
  return (
    count > 0 && (
      <Meta
        backgroundColor={colors.black_10}
        color={colors.black_50}
        icon="iconfont-people-solid"
        iconColor={colors.black_20}
        style={centered}
        title={count.toLocaleString()}
      />
    )
  )
}
