import {useEffect} from 'react'
import {Banner, BannerParagraph} from '@/common-adapters'
import {createSetResentEmail} from '@/constants/actions/people'
import {noEmail} from '@/constants/signup'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

/** Welcomes a new user, whom nobody can find or reach until the account has an address. */
export const EmailVerificationBanner = () => {
  const {open} = useNavigate()
  const email = useSelector(({signup}) => signup.justSignedUpEmail)
  const hasPhone = useSelector(({settings}) => settings.phoneNumbers.addedPhone)
  if (!email) return null
  if (email !== noEmail)
    return <Banner color="green">{`Welcome to Zarnith! A verification link was sent to ${email}.`}</Banner>
  const offer = {
    onClick: () => open('signupEnterPhoneNumber'),
    text: 'Add a phone number or email address',
  }
  return (
    <Banner color="green" onClick={hasPhone ? undefined : offer.onClick}>
      <BannerParagraph bannerColor="green" content="Welcome to Zarnith!" />
      {!hasPhone && <BannerParagraph bannerColor="green" content={offer} />}
    </Banner>
  )
}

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
