import {inParts, withoutDirectionMarks} from '@/util/directions'
import {inPieces} from './long-runs.web'

/** In a browser people copy what they read, so that no marks may stand in it. */
export const AsWritten = ({children}: {children: string}) => {
  const parts = inParts(withoutDirectionMarks(children))
  return (
    <bdi dir="ltr">
      {parts.length === 1
        ? inPieces(parts[0])
        : parts.map((part, index) => (
            <bdi key={index} dir="ltr">
              {inPieces(part)}
            </bdi>
          ))}
    </bdi>
  )
}
