import {Box2, ProofBrokenBanner} from '@/common-adapters'
import {getUsernamesFromPath} from '@/constants/fs/folder-names'
import type {FsPath} from '@/constants/fs/paths'
import {useSelector} from '@/util/container'
import {sameItems} from '@/util/memoize'
import {Downloads} from './downloads'
import {Upload} from './upload'

const ProofBroken = ({path}: {path: FsPath}) => {
  const users = useSelector(
    state => getUsernamesFromPath(path).filter(name => state.users.infoMap.get(name)?.broken),
    sameItems
  )
  return <ProofBrokenBanner users={users} />
}

/** What is on its way up and down, and whose proofs have broken. */
export const Footer = ({onlyShowProofBroken, path}: {onlyShowProofBroken?: boolean; path: FsPath}) => (
  <Box2 fullWidth noShrink direction="vertical">
    {!onlyShowProofBroken && <Upload />}
    {!onlyShowProofBroken && <Downloads />}
    <ProofBroken path={path} />
  </Box2>
)
