import {useEffect} from 'react'
import {createFetchUserEmoji, createUpdateUserReacjis} from '@/constants/actions/chat'
import {type ConversationIDKey, EmojiSkinToneFromRPC, EmojiSkinToneToRPC} from '@/constants/chat'
import {localPutReacjiSkinToneRpcPromise} from '@/constants/protocol/chat1'
import {ReacjiSkinTone} from '@/constants/protocol/zarnith1/enums'
import {useDispatch, useSelector} from '@/util/container'
import {useSetting} from '@/util/use-setting'
import {customSections} from './sections'

export const useSkinTone = () => {
  const dispatch = useDispatch()
  const stored = useSelector(({chat2}) => EmojiSkinToneFromRPC(chat2.userReacjis.skinTone))
  return useSetting(stored, async tone => {
    const userReacjis = await localPutReacjiSkinToneRpcPromise({
      skinTone: EmojiSkinToneToRPC(tone) ?? ReacjiSkinTone.none,
    })
    dispatch(createUpdateUserReacjis({userReacjis}))
  })
}

/** The sections of the teams' own emoji, which are loaded anew. */
export const useCustomReacji = (conversationIDKey: ConversationIDKey, onlyInTeam?: boolean) => {
  const dispatch = useDispatch()
  useEffect(() => {
    dispatch(createFetchUserEmoji({conversationIDKey, onlyInTeam}))
  }, [conversationIDKey, dispatch, onlyInTeam])
  const groups = useSelector(({chat2}) => chat2.userEmojis)
  return customSections(groups ?? [])
}
