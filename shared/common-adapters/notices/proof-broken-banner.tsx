import {createShowUserProfile} from '@/constants/actions/profile'
import {useDispatch} from '@/util/container'
import {intersperseFn} from '@/util/lists'
import {Banner, BannerParagraph} from './banner'

/** Warns that people whom the user follows aren't quite who they were. */
export const ProofBrokenBanner = ({users = []}: {users?: ReadonlyArray<string>}) => {
  const dispatch = useDispatch()
  if (!users.length) return null
  const names = users.map(username => ({
    onClick: () => dispatch(createShowUserProfile({username})),
    text: username,
  }))
  const joiner = (index: number) => {
    if (names.length === 2) return ' and '
    return index === names.length - 1 ? ', and ' : ', '
  }
  const content =
    names.length === 1
      ? ['Some of ', ...names, "'s proofs have changed since you last followed them."]
      : [...intersperseFn(joiner, names), ' have changed their proofs since you last followed them.']
  return (
    <Banner color="red">
      <BannerParagraph bannerColor="red" content={content} />
    </Banner>
  )
}
