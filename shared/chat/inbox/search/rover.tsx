import {Icon} from '@/common-adapters'
import {styleSheetCreate} from '@/styles'

/** Shows where the results end. */
export const Rover = () => {
  const styles = useStyles()
  return (
    <>
      <Icon style={styles.background} type="icon-illustration-mars-rover-background" />
      <Icon style={styles.rover} type="icon-illustration-mars-rover" />
      <Icon style={styles.foreground} type="icon-illustration-mars-rover-foreground" />
    </>
  )
}

const useStyles = styleSheetCreate(() => ({
  background: {bottom: 10, left: 0, position: 'absolute'},
  foreground: {bottom: 0, left: 0, position: 'absolute'},
  rover: {bottom: 80, position: 'absolute', right: 0},
}))
