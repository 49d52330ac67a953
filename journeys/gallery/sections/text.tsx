/*
 * Shows the text types that metaData knows, sorted into groups by the beginning of their names,
 * followed by samples of colour, cutting, selection and links. The types are read from the
 * metadata at load, so a new one turns up without an edit here as long as its name begins with one
 * of the groups. Styles come from a hook, since they depend on the current colours.
 */
import {Box2, Text} from '@/common-adapters'
import {metaData, type TextType} from '@/common-adapters/text/text-types'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

/**
 * Object.keys returns plain strings; this guard lets the filter below narrow them to TextType
 * without a cast.
 */
const isTextType = (name: string): name is TextType => name in metaData
const types = Object.keys(metaData).filter(isTextType)
/**
 * The order here is the order of the samples. BodySmallPrimaryLink begins with both Body and
 * BodySmall; sorted by length, 9 letters go before 4, so it lands in BodySmall. BodySemibold
 * matches Body alone. A type that matches no group gets undefined and is not listed.
 */
const groups = ['Header', 'BodyBig', 'Body', 'BodySmall', 'BodyTiny', 'Terminal'] as const

// A name belongs to the longest group that it begins with.
const groupOf = (type: TextType) =>
  groups.filter(group => type.startsWith(group)).sort((a, b) => b.length - a.length)[0]

const Samples = () => {
  const styles = useStyles()
  return (
    <>
      {groups.map(group => (
        <Sample key={group} title={`${group}, ${metaData[group].fontSize}`}>
          <Box2 fullWidth direction="vertical" gap="xtiny" style={group === 'Terminal' && styles.terminal}>
            {types
              .filter(type => groupOf(type) === group)
              .map(type => (
                <Text key={type} lineClamp={1} type={type}>
                  {type}
                </Text>
              ))}
          </Box2>
        </Sample>
      ))}
      <Sample title="On a coloured background">
        <Box2 fullWidth direction="vertical" gap="xtiny" style={styles.coloured}>
          <Text negative type="BodySemibold">
            This conversation was reset.
          </Text>
          <Text negative type="BodySmall">
            Its messages can no longer be read.{' '}
            <Text negative type="BodySmallPrimaryLink">
              Learn more
            </Text>
          </Text>
        </Box2>
      </Sample>
      <Sample title="Cut, centred, selectable">
        <Text ellipsizeMode="tail" lineClamp={2} type="Body">
          Two lines at most: the rest of this message, which goes on for quite a while about nothing in
          particular, is cut off where the second line ends.
        </Text>
        <Text center selectable style={styles.wide} type="BodySmall">
          Select and copy me.
        </Text>
      </Sample>
      <Sample title="A link that opens, and on a long press offers to">
        <Text
          onClickURL="https://example.org/a-page"
          onLongPressURL="https://example.org/a-page"
          type="BodyPrimaryLink"
        >
          example.org/a-page
        </Text>
      </Sample>
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  coloured: {backgroundColor: colors.redDark, borderRadius, padding: globalMargins.xsmall},
  terminal: {backgroundColor: colors.blueDarker2, borderRadius, padding: globalMargins.xsmall},
  wide: {width: '100%'},
}))

export default {Samples, title: 'Text'} satisfies Section
