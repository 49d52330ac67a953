import {Box2, Button, Icon, Text} from '@/common-adapters'
import type {SoftError} from '@/constants/fs/path-items'
import {type FsPath, getPathElements, getPathParent} from '@/constants/fs/paths'
import {globalMargins} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {softErrorTexts} from '../common'

const WhoHasAccess = ({path}: {path: FsPath}) => {
  const [, tlfType, name] = getPathElements(path)
  if (name && tlfType === 'private')
    return (
      <Text center type="Body">
        Only people in the private folder can access this.
      </Text>
    )
  if (name && tlfType === 'team')
    return (
      <Text center type="Body">
        Only members of <Text type="BodySemibold">{name}</Text> can access this.
      </Text>
    )
  return null
}

export const Oops = ({path, reason}: {path: FsPath; reason: SoftError}) => {
  const {open} = useNavigate()
  const isMissing = reason === 'non-existent'
  const openParent = () => open({props: {path: getPathParent(path)}, selected: 'fsRoot'})
  return (
    <Box2 centerChildren fullWidth direction="vertical" gap="medium" style={page}>
      <Icon
        type={
          isMissing
            ? 'icon-fancy-folder-file-inexistant-mobile-188-120'
            : 'icon-fancy-no-access-mobile-128-125'
        }
      />
      <Text center type="Header">
        {softErrorTexts[reason]}
      </Text>
      {isMissing ? (
        <Text center type="Body">
          Either it was deleted, or the path is incorrect.
        </Text>
      ) : (
        <WhoHasAccess path={path} />
      )}
      <Button label="Go to parent folder" mode="Secondary" onClick={openParent} />
    </Box2>
  )
}

const page = {flex: 1, padding: globalMargins.large}
