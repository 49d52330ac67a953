import {Avatar, AvatarLine, Badge, Box, Box2, Icon, Meta, Text} from '@/common-adapters'
import {AvatarView} from '@/common-adapters/avatar/avatar-view'
import {placeholder} from '@/common-adapters/avatar/picture'
import {avatarSizes} from '@/common-adapters/avatar/sizes'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const people = ['alice', 'bob', 'carol', 'dave', 'mallory', 'erin']

const follows = [
  ['mutual-follow', 128],
  ['follow-me', 96],
  ['following', 64],
  ['mutual-follow', 48],
] as const

const Samples = () => {
  const styles = useStyles()
  const colors = useColors()
  return (
    <>
      <Sample title="People">
        <Box2 direction="horizontal" gap="xsmall" style={styles.wrap}>
          {avatarSizes.map((size, index) => (
            <Avatar key={size} size={size} username={people[index] ?? 'frank'} onClick="profile" />
          ))}
        </Box2>
      </Sample>
      <Sample title="Teams">
        <Box2 direction="horizontal" gap="xsmall" style={styles.wrap}>
          {avatarSizes.map(size => (
            <Avatar key={size} size={size} teamname="acme" />
          ))}
        </Box2>
      </Sample>
      <Sample title="Nobody yet">
        <Box2 direction="horizontal" gap="xsmall" style={styles.wrap}>
          <Avatar size={96} />
          <Avatar lighterPlaceholders size={96} />
          <Avatar isTeam size={96} />
          <Avatar size={32} />
          <Avatar isTeam size={32} />
        </Box2>
      </Sample>
      <Sample title="To edit, blocked, faint">
        <Box2 direction="horizontal" gap="small" style={styles.wrap}>
          <Avatar editable size={96} username="alice" onEditAvatarClick={() => {}} />
          <Avatar editable size={96} teamname="acme" onEditAvatarClick={() => {}} />
          <AvatarView blocked isTeam={false} size={64} source={placeholder('user', 64)} />
          <Avatar opacity={0.3} size={64} username="carol" />
        </Box2>
      </Sample>
      <Sample title="Who follows whom">
        <Box2 direction="horizontal" gap="small" style={styles.wrap}>
          {follows.map(([badge, size]) => (
            <AvatarView
              key={size}
              followBadge={badge}
              isTeam={false}
              size={size}
              source={placeholder('user', size)}
            />
          ))}
        </Box2>
      </Sample>
      <Sample title="In a line">
        <AvatarLine layout="horizontal" maxShown={4} size={64} usernames={people} />
        <AvatarLine layout="horizontal" maxShown={3} size={32} usernames={people} />
        <AvatarLine layout="vertical" maxShown={3} size={32} usernames={people} />
      </Sample>
      <Sample title="Badges">
        <Box2 direction="horizontal" gap="small">
          <Badge badgeNumber={3} />
          <Badge badgeNumber={1234} />
          <Badge border badgeNumber={12} />
          <Badge height={10} leftRightPadding={0} />
          <Box>
            <Icon sizeType="Big" type="iconfont-nav-2-chat" />
            <Badge border badgeNumber={7} containerStyle={styles.onIcon} />
          </Box>
        </Box2>
      </Sample>
      <Sample title="Labels">
        <Box2 direction="horizontal" gap="tiny" style={styles.wrap}>
          <Meta backgroundColor={colors.orange} title="new" />
          <Meta backgroundColor={colors.green} title="open" />
          <Meta backgroundColor={colors.red} title="locked out" />
          <Meta backgroundColor={colors.blue} size="Small" title="decrypting..." />
          <Meta noUppercase backgroundColor={colors.blue} title="Encrypting" />
          <Meta backgroundColor={colors.grey} color={colors.black_50} title={12} />
          <Meta
            backgroundColor={colors.grey}
            color={colors.black_50}
            icon="iconfont-people-solid"
            iconColor={colors.black_20}
            title={128}
          />
        </Box2>
        <Box2 direction="horizontal" gap="tiny">
          <Avatar size={32} username="bob" />
          <Text type="BodySemibold">bob</Text>
          <Meta backgroundColor={colors.red} style={styles.besideName} title="reset" />
        </Box2>
      </Sample>
    </>
  )
}

const useStyles = styleSheetCreate(() => ({
  besideName: {alignSelf: 'center'},
  onIcon: {position: 'absolute', right: -8, top: -6},
  wrap: {flexWrap: 'wrap', rowGap: globalMargins.xsmall},
}))

export default {Samples, title: 'Avatars'} satisfies Section
