/*
 * Listens for pastes that bubble up from the children, turns pasted pictures into addresses with
 * `keepFile` and hands them to the owner together. A paste without pictures is left to the
 * browser.
 */
import {useEffect, useEffectEvent, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {keepFile} from '@/platform/files'
import type {PasteAreaProps} from './paste-area-props'

export const PasteArea = ({children, onPasteImage}: PasteAreaProps) => {
  const area = useRef<View>(null)
  // An effect event sees the latest `onPasteImage`, though the listener is attached only once. If
  // one picture fails, the owner gets the error and no files at all.
  const handOn = useEffectEvent((pictures: ReadonlyArray<File>) =>
    Promise.all(pictures.map(async picture => ({uri: await keepFile(picture)}))).then(
      files => onPasteImage?.(undefined, files),
      (error: unknown) => onPasteImage?.(error, [])
    )
  )
  useEffect(() => {
    const element: unknown = area.current
    if (!(element instanceof HTMLElement)) return undefined
    const onPaste = (event: ClipboardEvent) => {
      const files = [...(event.clipboardData?.files ?? [])]
      const pictures = files.filter(({type}) => type.startsWith('image/'))
      if (pictures.length === 0) return
      // Comes after the check for pictures, or pasting plain text would stop working.
      event.preventDefault()
      handOn(pictures)
    }
    element.addEventListener('paste', onPaste)
    return () => element.removeEventListener('paste', onPaste)
  }, [])
  return (
    <View ref={area} style={styles.area}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({area: {flexGrow: 1, flexShrink: 1}})
