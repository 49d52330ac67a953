import {
  createContext,
  type Dispatch,
  Fragment,
  type ReactNode,
  type SetStateAction,
  use,
  useId,
  useLayoutEffect,
  useState,
} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {globalStyles} from '@/styles'
import {Box} from '../layout/box'

interface Layer {
  children: ReactNode
  hostName: string
}

/** What is shown in the hosts, by the portal that sent it, the newest last. */
type Layers = ReadonlyMap<string, Layer>

const LayersContext = createContext<Layers>(new Map())
// Apart from the layers, so that a portal isn't drawn again when another one changes.
const SetLayersContext = createContext<Dispatch<SetStateAction<Layers>>>(() => {})

export const PortalProvider = ({children}: {children: ReactNode}) => {
  const [layers, setLayers] = useState<Layers>(new Map())
  return (
    <SetLayersContext value={setLayers}>
      <LayersContext value={layers}>{children}</LayersContext>
    </SetLayersContext>
  )
}

interface PortalHostProps {
  name: string
  style?: StyleProp<ViewStyle>
}

/** The place in the window where portals to this name are drawn. */
export const PortalHost = ({name, style}: PortalHostProps) => (
  <Box style={style}>
    {[...use(LayersContext)].map(
      ([id, {children, hostName}]) => hostName === name && <Fragment key={id}>{children}</Fragment>
    )}
  </Box>
)

/** Where everything is drawn that floats over the screens. */
export const PopupRoot = () => <PortalHost name="popup-root" style={styles.root} />

const styles = StyleSheet.create({root: {...globalStyles.fillAbsolute, pointerEvents: 'box-none'}})

/** Draws its children in the host of this name instead of where it stands. */
export const Portal = ({children, hostName}: Layer) => {
  const id = useId()
  const setLayers = use(SetLayersContext)
  useLayoutEffect(() => {
    setLayers(layers => new Map(layers).set(id, {children, hostName}))
  }, [children, hostName, id, setLayers])
  useLayoutEffect(
    () => () => setLayers(layers => new Map([...layers].filter(([other]) => other !== id))),
    [id, setLayers]
  )
  return null
}
