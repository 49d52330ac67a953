import {useEffect} from 'react'
import {Banner} from '@/common-adapters'
import {createSetResentEmail} from '@/constants/actions/people'
import {useDispatch, useSelector} from '@/util/container'

export const ResentEmailVerificationBanner = () => {
  const dispatch = useDispatch()
  const email = useSelector(({people}) => people.resentEmail)
  useEffect(
    () => () => {
      dispatch(createSetResentEmail({email: ''}))
    },
    [dispatch]
  )
  return (
    !!email && <Banner color="yellow">{`Check your inbox! A verification link was sent to ${email}.`}</Banner>
  )
}
