import {Box} from '@/common-adapters'
import {useColors} from '@/styles'
import {Errs} from '../common'
import {Footer} from '../footer'
import {FilePreviewView, type PreviewProps} from './view'

/** A file within the Files screen. */
export const NormalPreview = (props: PreviewProps) => {
  const colors = useColors()
  return (
    <>
      <Errs path={props.path} />
      <Box style={{backgroundColor: colors.blueLighter3, flex: 1}}>
        <FilePreviewView {...props} />
      </Box>
      <Footer path={props.path} />
    </>
  )
}
