import {Box2, Icon, Text} from '@/common-adapters'
import {describePicture, otherPictures, picturesWithTwin} from '@/common-adapters/icon/catalogue'
import {isValidIconType} from '@/common-adapters/icon/meta'
import {globalMargins, styleSheetCreate} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

// Of a subject that comes in several sizes, the biggest that a screen shows as it is.
const bySubject = new Map(
  [...picturesWithTwin.map(({name}) => name), ...otherPictures]
    .filter(isValidIconType)
    .map(name => ({name, ...describePicture(name)}))
    .filter(({width}) => width <= 460)
    .sort((a, b) => a.width - b.width)
    .map(picture => [picture.subject, picture])
)

const pictures = [...bySubject.values()].sort((a, b) => a.subject.localeCompare(b.subject))

const groups = [
  {shown: pictures.filter(({width}) => width <= 64), title: 'Small'},
  {shown: pictures.filter(({width}) => width > 64 && width < 300), title: 'Scenes'},
  {shown: pictures.filter(({width}) => width >= 300), title: 'Wide, most of them made for a coloured ground'},
]

const Samples = () => {
  const styles = useStyles()
  return groups.map(({shown, title}) => (
    <Sample key={title} title={title}>
      <Box2 fullWidth direction="horizontal" style={styles.pictures}>
        {shown.map(({name, subject}) => (
          <Box2 key={name} direction="vertical" gap="xtiny">
            <Icon style={name.includes('-460-96') && styles.band} type={name} />
            <Text style={styles.name} type="BodyTiny">
              {subject.replace('icon-', '')}
            </Text>
          </Box2>
        ))}
      </Box2>
    </Sample>
  ))
}

const useStyles = styleSheetCreate(colors => ({
  band: {backgroundColor: colors.blue},
  name: {fontSize: 9, lineHeight: 11},
  pictures: {alignItems: 'flex-end', flexWrap: 'wrap', gap: globalMargins.small},
}))

export default {Samples, title: 'Pictures'} satisfies Section
