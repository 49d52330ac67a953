import {useEffect, useState} from 'react'
import {Keyboard} from 'react-native'
import {Box2, Button, Icon, Text} from '@/common-adapters'
import {createToggleMessageReaction} from '@/constants/actions/chat'
import {getMeta, isValidConversationIDKey} from '@/constants/chat'
import type {ScreenProps} from '@/constants/routes/route-table'
import {noTeamID} from '@/constants/teams/ids'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {niceError} from '@/engine/errors'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSafeCallback, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {type Choosing, cellSize} from './emoji-row'
import {EmojiGrid} from './grid'
import {EmojiSearch} from './search'
import {allSections} from './sections'
import {SkinTonePicker} from './skin-tone-picker'
import {useCustomReacji, useSkinTone} from './use-preferences'

/** Lets the user choose one emoji, as a reaction or for whoever has opened it, and closes. */
export const EmojiPicker = ({route: {params}}: ScreenProps<'chatChooseEmoji'>) => {
  const {conversationIDKey, hideFrequentEmoji, onDidPick, onlyTeamCustomEmoji, onPickAction, small} = params
  const styles = useStyles()
  const dispatch = useDispatch()
  const {close, open} = useNavigate()
  const topReacjis = useSelector(({chat2}) => chat2.userReacjis.topReacjis)
  const custom = useCustomReacji(conversationIDKey, onlyTeamCustomEmoji)
  const skinTone = useSkinTone()
  const mayAdd = useSelector(state => {
    const {teamID, teamname} = getMeta(state, conversationIDKey)
    return !teamname || getCanPerformByID(state, teamID).manageEmojis
  })
  const [width, setWidth] = useState(0)
  const [isChoosingTone, setChoosingTone] = useState(false)
  useEffect(() => Keyboard.dismiss(), [])

  // A second tap would take the reaction back, and close the conversation.
  const onChoose: Choosing['onChoose'] = useSafeCallback(
    (emoji, drawn) => {
      const ordinal = params.onPickAddToMessageOrdinal
      if (ordinal && isValidConversationIDKey(conversationIDKey))
        dispatch(createToggleMessageReaction({conversationIDKey, emoji, ordinal}))
      onPickAction?.(emoji, drawn)
      onDidPick?.()
      close()
    },
    {onlyOnce: true}
  )
  const addEmoji = () => open({props: {conversationIDKey, teamID: noTeamID}, selected: 'teamAddEmoji'})

  const emojisPerLine = Math.floor(width / cellSize)
  const margin = Math.floor((width % cellSize) / 2)
  const notFound = <NotFound onAdd={mayAdd ? addEmoji : undefined} />
  return (
    // A screen that lies below another has no width, and its list is to keep its place.
    <Box2
      direction="vertical"
      style={globalStyles.flexOne}
      onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width || width)}
    >
      <EmojiSearch
        custom={custom}
        isReaction={!!params.onPickAddToMessageOrdinal}
        margin={margin}
        notFound={notFound}
        skinTone={skinTone.value}
        onCancel={close}
        onChoose={onChoose}
      >
        {emojisPerLine > 0 && (
          <EmojiGrid
            emojisPerLine={emojisPerLine}
            margin={margin}
            notFound={notFound}
            sections={allSections(hideFrequentEmoji ? [] : topReacjis, custom, emojisPerLine)}
            skinTone={skinTone.value}
            onChoose={onChoose}
          />
        )}
      </EmojiSearch>
      {skinTone.error && (
        <Text center type="BodySmallError">{`The skin tone is not saved. ${niceError(skinTone.error)}`}</Text>
      )}
      <Box2 direction="horizontal" style={styles.footer}>
        <SkinTonePicker
          currentSkinTone={skinTone.value}
          expanded={isChoosingTone}
          setSkinTone={skinTone.set}
          onExpandChange={setChoosingTone}
        />
        {mayAdd && !small && !isChoosingTone && (
          <Button small label="Add emoji" mode="Secondary" onClick={addEmoji} />
        )}
      </Box2>
    </Box2>
  )
}

const NotFound = ({onAdd}: {onAdd?: () => void}) => (
  <Box2 centerChildren direction="vertical" gap="tiny" style={{height: 224}}>
    <Icon type="icon-empty-emoji-126-96" />
    <Text center type="BodySmall">
      {'Still haven’t found what you’re\nlooking for?'}
    </Text>
    {onAdd && <Button small label="Add custom emoji" mode="Secondary" onClick={onAdd} />}
  </Box2>
)

const useStyles = styleSheetCreate(colors => ({
  footer: {
    backgroundColor: colors.blueGrey,
    height: 52,
    justifyContent: 'space-between',
    paddingHorizontal: globalMargins.small,
  },
}))
