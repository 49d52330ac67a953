/*
 * Wraps its children in a View and turns what the browser drops there into `Dropped` items. An
 * effect puts the two listeners on the element at mount, and each drop goes to `take`, which
 * stores the files before it reports them with the text, or reports the error.
 */
import {useEffect, useEffectEvent, useRef} from 'react'
import {View} from 'react-native'
import {keepFile} from '@/platform/files'
import {globalStyles} from '@/styles'
import type {Dropped, DropViewProps} from './drop-view-props'

const keep = async (file: File): Promise<Dropped> => ({
  originalPath: (await keepFile(file)).slice('file://'.length),
})

/** Takes what is dragged onto it. */
export const DropView = ({children, onDropped, onFailed}: DropViewProps) => {
  const area = useRef<View>(null)
  const take = useEffectEvent(async ({files, text}: {files: ReadonlyArray<File>; text?: string}) => {
    try {
      // One file that can't be kept fails the whole drop: then not even the text is passed on.
      const kept = await Promise.all(files.map(keep))
      onDropped(text ? [{content: text}, ...kept] : kept)
    } catch (error) {
      onFailed(error)
    }
  })
  useEffect(() => {
    const element: unknown = area.current
    if (!(element instanceof HTMLElement)) return undefined
    // The browser would leave the page for what is dropped on it.
    const allow = (event: DragEvent) => event.preventDefault()
    const drop = (event: DragEvent) => {
      event.preventDefault()
      const data = event.dataTransfer
      // Files and text are read out at once, as the browser empties the event's data when the
      // handler has returned.
      take({files: [...(data?.files ?? [])], text: data?.getData('text')})
    }
    element.addEventListener('dragover', allow)
    element.addEventListener('drop', drop)
    return () => {
      element.removeEventListener('dragover', allow)
      element.removeEventListener('drop', drop)
    }
  }, [])
  return (
    <View ref={area} style={globalStyles.flexOne}>
      {children}
    </View>
  )
}
