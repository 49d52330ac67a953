/** Changes in a live region are read. It has to be there before them. */
export const Announcement = ({id, text}: {id?: number | string; text?: string}) => (
  <div aria-live="polite" style={unseen}>
    {text && <span key={id}>{text}</span>}
  </div>
)

const unseen = {fontSize: 0, position: 'absolute'} as const
