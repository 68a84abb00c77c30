/*
 * Gallery entry that opens the age notice through the shared view opener.
 */
import { UIEnum } from '../../core/enums/UIEnum';
import { open } from '../../core/ui/views';
import type { Samples } from '../../gallery/samples';

export default { AgeAppropriateDialog: () => open(UIEnum.AGE_APPROPRIATE_DIALOG) } satisfies Samples;
