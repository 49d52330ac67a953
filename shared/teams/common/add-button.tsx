import {Button} from '@/common-adapters'

/** Below the rows of a form: one more of them. */
export const AddButton = (props: {hint: string; onClick: () => void}) => (
  <Button {...props} icon="iconfont-new" mode="Secondary" style={{alignSelf: 'flex-start'}} />
)
