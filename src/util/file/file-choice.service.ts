import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { askForFiles } from '@/util/device/file-field';
import { pickFile } from '@/util/device/file-picker';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { asDataUrl } from './data-url';
import { extensionOf } from './file-names';

export interface FileChoice {
  /** Media types ("image/png", "video/*") and extensions (".xls"), of which a file needs one. Any by default. */
  readonly types?: readonly string[];
  /** The page's own notice for a file of another type. */
  readonly tellRefusal?: () => void;
}

export interface ChosenFile {
  /** The content as a data URL. */
  readonly fileData: string;
  readonly fileName: string;
  /** In lower case. */
  readonly extension: string;
  /** The media type; empty when the device does not know it. */
  readonly type: string;
  /** Bytes. */
  readonly size: number;
}

/** Lets the user choose a file to send. Photos have `PhotoChoiceService`. */
@Injectable({ providedIn: 'root' })
export class FileChoiceService {
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);
  private readonly translate = inject(TranslateService);

  /** Call it within the press. Nothing when the chooser was left, or when the user has been told why not. */
  async chooser({ types, tellRefusal }: FileChoice = {}): Promise<ChosenFile | undefined> {
    const { isApp, isAndroid } = this.platform;
    try {
      const file = isApp && isAndroid ? await pickFile() : (await askForFiles({ types }))[0];
      if (!file) return undefined;
      const { name: fileName, type, size } = file;
      const extension = extensionOf(fileName);
      if (types && !isOfType(file, types)) {
        if (tellRefusal) tellRefusal();
        else this.refuse(extension);
      } else if (!size) {
        this.notice.feedbackByKey('common.oops', 'common.empty_file', 'error');
      } else {
        const fileData = await this.notice.whileLoading(() => asDataUrl(file));
        return { fileData, fileName, extension, type, size };
      }
    } catch {
      this.notice.feedbackByKey('common.oops', 'common.unable_attach_file', 'error');
    }
    return undefined;
  }

  private refuse(extension: string): void {
    const text =
      this.translate.instant('common.invalid_file') + (extension && ` (.${escapeMarkup(extension)})`);
    this.notice.showFeedback(this.translate.instant('common.oops'), text, 'error');
  }
}

/** A chooser only suggests the types: the user can pick any file. */
export function isOfType({ name, type }: File, types: readonly string[]): boolean {
  return types.some((wanted) => [type, type.replace(/\/.*/, '/*'), `.${extensionOf(name)}`].includes(wanted));
}

/** The fields with which the server takes an attachment. */
export function asResource({ fileData, fileName, extension, type, size }: ChosenFile) {
  return {
    resource: fileData,
    resourceExtension: type || extension,
    resourceName: fileName,
    resourceSize: size,
  };
}
