import { computed, inject, Injectable, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { recordOf } from '@/http-service/record-of';
import type { Announcement } from '@/interfaces/announcements/announcement';
import type { AnnouncementDraft } from '@/interfaces/announcements/announcement-draft';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { AnnouncementsCreateService } from '@/providers/announcements/announcements-create.service';
import { SingleWrite } from '@/util/failure/single-write';
import { tellAndLeave } from '@/util/failure/tell-and-leave';
import { HelpersService } from '@/util/helpers/helpers.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { watchShown } from '@/util/lifetime/while-shown';
import { withLinksInNewWindow } from '@/util/markup/links';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { CoverChoice } from '@/util/photos/cover-choice';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { Attachments } from './contents/attachments/attachments';
import { Period } from './contents/period';
import { EditedAnnouncement } from './edited-announcement';
import { Recipients } from './recipients';

/** The announcement that is being written, theme by theme, and what concerns it as a whole: creating, saving, publishing. */
@Injectable()
export class AnnouncementWizard {
  private readonly announcements = inject(AnnouncementsCreateService);
  private readonly storedAnnouncements = inject(AnnouncementsAdmService);
  private readonly helpers = inject(HelpersService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly questions = inject(QuestionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly translate = inject(TranslateService);
  private readonly giveUp = tellAndLeave();
  private readonly isShown = watchShown();
  private readonly lifetime = new Lifetime();
  private readonly publication = new SingleWrite();

  readonly edited = new EditedAnnouncement();
  /** As the server has it, for the preview. */
  readonly announcement = signal<Announcement | null>(null);

  // These travel in the draft.
  readonly announcementName = signal('');
  /** The message, as markup. */
  readonly orientation = signal('');
  readonly period = new Period(this.edited);
  readonly cover = new CoverChoice({ record: this.edited.record });

  // These have requests of their own.
  readonly attachments = new Attachments(this.edited);
  readonly recipients = new Recipients(this.edited);

  readonly hasRequiredData = computed(() =>
    [this.announcementName(), this.period.startDate(), this.period.endDate(), this.orientation()].every(
      (text) => text.trim(),
    ),
  );

  constructor() {
    this.edited.record.add(this.announcementName, this.orientation);
  }

  /** What its opener knows of the announcement may be old. */
  async editMode({ id }: Announcement): Promise<void> {
    this.edited.announcementId.set(id);
    this.edited.isEditMode.set(true);
    const text = this.translate.instant('common.wait_loading_info');
    void this.recipients.choice.getGroups();
    try {
      await this.notice.whileLoading(() => this.read(id), text);
    } catch (error) {
      // Nothing that is entered in its place could be saved.
      if (!this.lifetime.hasEnded) this.giveUp(error);
    }
  }

  /** True when the draft now exists. */
  async create(): Promise<boolean> {
    if (!this.checkRequiredData()) return false;
    const draft = { resource: null, resourceExtension: null, ...this.draft() };
    const isCreated = await this.edited.writing.run(async () =>
      this.identify(recordOf(await this.edited.record.send(() => this.announcements.create(draft)))),
    );
    if (!isCreated) return false;
    void this.edited.follow(this.attachments.addAtt({ loading: true }));
    this.notice.feedbackByKey('common.success', 'common.announcement_created', 'success');
    return true;
  }

  /**
   * `saveButton` is a press that is answered with a message; a change of step saves without one. False when something is
   * missing or has failed, which is told.
   */
  async save(announcementId: number, { saveButton = false } = {}): Promise<boolean> {
    if (!this.checkRequiredData()) return false;
    const isSaved = await this.edited.writing.run(async () => {
      await this.read(announcementId);
      const draft = { ...this.draft(), content: withLinksInNewWindow(this.orientation()) };
      const answer = this.edited.record.send(() => this.announcements.save(announcementId, draft));
      void this.edited.follow(this.attachments.addAtt());
      this.identify(recordOf(await answer));
      await this.recipients.saveStoresAction(announcementId);
    });
    if (isSaved && saveButton) {
      this.notice.feedbackByKey('common.success', 'common.announcement_updated', 'success');
    }
    return isSaved;
  }

  /** Publishes what the page shows. It waits for what is on its way, and is given up if that fails. */
  async publish(announcementId: number): Promise<void> {
    // The button takes the place of "next", whose doubled press must not reach it.
    if (this.edited.writing.running()) return;
    const awaited = [...this.edited.underWay];
    const question = { title: 'common.publish_now', confirm: 'common.publish', cancel: 'common.return' };
    if (!(await this.questions.confirm(question))) return;
    if (!(await this.recipients.choice.insist(() => this.save(announcementId)))) return;
    awaited.push(...this.edited.underWay);
    let isStored = false;
    const isAnswered = await this.edited.writing.run(async () => {
      isStored = (await Promise.all(awaited)).every(Boolean);
      if (!isStored || this.edited.isActive()) return;
      await this.publication.send(
        () => this.announcements.publish(announcementId),
        () => this.checkPublished(announcementId),
      );
    });
    if (!isStored || !isAnswered) return;
    this.tracking.action('Publicou Comunicado');
    // A notification may have been opened meanwhile, and stays.
    if (this.isShown()) await this.navigation.setRoot('AnnouncementsListingAdmPage');
    else await this.page.close();
    this.notice.showSuccess('common.announcement_publish_success');
  }

  /** Tells the user when something is missing. */
  checkRequiredData(): boolean {
    if (this.hasRequiredData()) return true;
    if (!this.announcementName().trim()) this.announcementName.set('');
    this.notice.feedbackByKey('common.warning', 'common.required_fields');
    return false;
  }

  private async checkPublished(announcementId: number): Promise<boolean> {
    await this.read(announcementId);
    return this.edited.isActive();
  }

  /** Takes over what colleagues have saved. */
  private async read(announcementId: number): Promise<void> {
    const isUploading = this.attachments.isAddingAttachs();
    const stored = recordOf(await this.storedAnnouncements.getAnnouncementsView(announcementId));
    const { record } = this.edited;
    record.follow([this.announcementName, stored.title]);
    record.follow([this.orientation, stored.content]);
    this.period.fill(stored);
    this.cover.fill(stored.covers.at(0)?.url);
    // A file that was on its way could be missing, or stand there twice.
    if (!isUploading) this.attachments.fill(stored);
    this.identify(stored);
  }

  private identify(stored: Announcement): void {
    this.edited.announcementId.set(stored.id);
    this.edited.announcementStatusCode.set(stored.status.code);
    this.announcement.set(stored);
  }

  /** Without a new cover the stored one stays. */
  private draft(): AnnouncementDraft {
    const resource = this.cover.base64Cover();
    return {
      title: this.announcementName().trim(),
      startDate: this.period.startDate(),
      endDate: this.period.endDate(),
      content: this.orientation(),
      ...(resource && { resource, resourceExtension: this.helpers.getBase64MIMEtype(resource) }),
    };
  }
}
