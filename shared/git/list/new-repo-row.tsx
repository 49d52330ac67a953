import {ClickableBox, Icon, Text, useMenu} from '@/common-adapters'
import {createSetError} from '@/constants/actions/git'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

export const NewRepoRow = () => {
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const create = (isTeam: boolean) => {
    dispatch(createSetError())
    open({props: {isTeam}, selected: 'gitNewRepo'})
  }
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: [
      {icon: 'iconfont-person', onClick: () => create(false), title: 'New personal repository'},
      {icon: 'iconfont-people', onClick: () => create(true), title: 'New team repository'},
    ],
  }))
  return (
    <>
      <ClickableBox role="button" style={styles.row} onClick={toggleShowingPopup}>
        <Icon color={colors.blue} type="iconfont-new" />
        <Text type="BodyBigLink">New encrypted git repository...</Text>
      </ClickableBox>
      {popup}
    </>
  )
}

const useStyles = styleSheetCreate(() => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.tiny,
    justifyContent: 'center',
    minHeight: 56,
  },
}))
