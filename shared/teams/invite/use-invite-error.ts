/*
 * Exposes the store's invitation error to the invite screens, together with a way to reset it.
 */
import {useEffect} from 'react'
import {createSetEmailInviteError} from '@/constants/actions/teams'
import {getEmailInviteError} from '@/constants/teams/selectors'
import {useDispatch, useEvent, useSelector} from '@/util/container'

export const noOwnersByEmail = {owner: 'Cannot invite an owner via email.'}

/** Why the last invitation sent from this screen has failed. */
export const useInviteError = () => {
  const dispatch = useDispatch()
  const clear = useEvent(() => {
    dispatch(createSetEmailInviteError({malformed: [], message: ''}))
  })
  // Does nothing on mount; clear is the cleanup, so leaving the screen wipes the message before
  // another one can show it.
  useEffect(() => clear, [clear])
  return {clear, message: useSelector(getEmailInviteError).message}
}
