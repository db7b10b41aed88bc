import { AddPhotoIcon } from './icons/add-photo.icon';
import { NotApplicableIcon } from './icons/not-applicable.icon';
import { MicIcon } from './icons/mic.icon';
import { MinusIcon } from './icons/minus.icon';
import { CloseIcon } from './icons/close.icon';
import { OkIcon } from './icons/ok.icon';
import { WatchIcon } from './icons/watch.icon';
import { EditIcon } from './icons/edit.icon';
import { ExcecucaoDinamicaSelected } from './icons/execucao-dinamica-selected.icon';
import { ExcecucaoDinamicaUnelected } from './icons/execucao-dinamica-unselected.icon';
import { InfoCircleIcon } from './icons/info-circle.icon';
import { InfoSquareIcon } from './icons/info-square.icon';
import { PlusIcon } from './icons/plus.icon';
import { EditSquareIcon } from './icons/edit-square.icon';
import { DeleteIcon } from './icons/delete.icon';
import { CloseCircleIcon } from './icons/close-circle.icon';
import { CheckSquareIcon } from './icons/check-square.icon';
import { CheckIcon } from './icons/check.icon';
import { CloseSquareIcon } from './icons/close-square.icon';
import { CloseBtnIcon } from './icons/close-btn.icon';
import { DangerIcon } from './icons/danger.icon';
import { CommentIcon } from './icons/comment.icon';
import { CameraIcon } from './icons/camera.icon';
import { CloseFilledIcon } from './icons/close-circle-filled.icon';
import { OkFilledIcon } from './icons/ok-circle-filled.icon';
import { DeliveryIcon } from './icons/delivery.icon';
import { FilterBtnIcon } from './icons/filter-btn.icon';
import { EllipsisBtnIcon } from './icons/ellipsis-btn.icon';
import { CalendarIcon } from './icons/calendar.icon';
import { ProblemIcon } from './icons/problem.icon';
import { ReceivedIcon } from './icons/received.icon';
import { TruckIcon } from './icons/truck.icon';
import { DownloadIcon } from './icons/download.icon';
import { ImportPaperIcon } from './icons/import-paper.icon';
import { FolderBtnIcon } from './icons/folder-btn.icon';
import { AddBtnIcon } from './icons/add-btn.icon';
import { ArrowComboIcon } from './icons/arrow-combo.icon';
import { StarIcon } from './icons/star.icon';
import { ImageIcon } from './icons/image.icon';
import { ChartIcon } from './icons/chart.icon';
import { ClearFilterIcon } from './icons/clear-filter.icon';
import { FilterIcon } from './icons/filter.icon';
import { UserIcon } from './icons/user.icon';
import { ModalCloseIcon } from './icons/modal-close.icon';
import { DownIcon } from './icons/down.icon';
import { UpIcon } from './icons/up.icon';
import { CalendarBlackIcon } from './icons/calendar-black.icon';
import { BigSuccessIcon } from './icons/big-success.icon';
import { BigTooltipIcon } from './icons/big-tooltip.icon';
import { LocationIcon } from './icons/location.icon';
import { ChartSquareIcon } from './icons/chart-square.icon';
import { FileIcon } from './icons/file.icon';
import { AttachIcon } from './icons/attach.icon';
import { HeadphoneIcon } from './icons/headphone.icon';
import { PlayIcon } from './icons/play.icon';
import { VideoIcon } from './icons/video.icon';
import { PauseIcon } from './icons/pause.icon';
import { RepeatIcon } from './icons/repeat.icon';
import { CloudDownloadIcon } from './icons/cloud-download.icon';
import { MicrophoneIcon } from './icons/microphone.icon';
import { WifiIcon } from './icons/wifi.icon';
import { XlsIcon } from './icons/xls.icon';
import { PdfIcon } from './icons/pdf.icon';
import { DocIcon } from './icons/doc.icon';
import { DocxIcon } from './icons/docx.icon';
import { GifIcon } from './icons/gif.icon';
import { JpegIcon } from './icons/jpeg.icon';
import { JpgIcon } from './icons/jpg.icon';
import { PngIcon } from './icons/png.icon';
import { PptIcon } from './icons/ppt.icon';
import { PptxIcon } from './icons/pptx.icon';
import { XlsxIcon } from './icons/xlsx.icon';
import { PlayVideoIcon } from './icons/play-video.icon';
import { PauseVideoIcon } from './icons/pause-video.icon';
import { BackVideoIcon } from './icons/back-video.icon';
import { NextVideoIcon } from './icons/next-video.icon';
import { FullscreenVideoIcon } from './icons/fullscreen-video.icon';
import { NoFullVideoIcon } from './icons/no-full-video.icon';
import { SearchIcon } from './icons/search.icon';
import { SortIcon } from './icons/sort.icon';
import { TaskAnnouncementIcon } from './icons/task-announcement.icon';
import { TimeCircleIcon } from './icons/time-circle.icon';
import { UserOutlineIcon } from './icons/user-outline.icon';
import { CallIcon } from './icons/call.icon';
import { EmailIcon } from './icons/email.icon';
import { StatusTagIcon } from './icons/status-tag.icon';
import { SwapIcon } from './icons/swap.icon';
import { ExportShippingIcon } from './icons/export-shipping.icon';
import { ImportShippingIcon } from './icons/import-shipping.icon';
import { RightIcon } from './icons/right.icon';
import { TimeIcon } from './icons/time.icon';
import { TaskManualIcon } from './icons/task-manual.icon';
import { TaskChecklistIcon } from './icons/task-checklist.icon';
import { TaskShippingIcon } from './icons/task-shipping.icon';
import { PartyIcon } from './icons/party.icon';
import { RefreshIcon } from './icons/refresh.icon';
import { ChatIcon } from './icons/chat.icon';
import { NotificationIcon } from './icons/notification.icon';
import { NewChatIcon } from './icons/new-chat.icon';
import { OfficeChatIcon } from './icons/office-chat.icon';
import { GroupChatIcon } from './icons/group-chat.icon';
import { EmojiChatIcon } from './icons/emoji-chat.icon';
import { CameraChatIcon } from './icons/camera-chat.icon';
import { SendIcon } from './icons/send.icon';
import { QualityIcon } from './icons/quality.icon';
import { GroupIcon } from './icons/group.icon';
import { ForwardIcon } from './icons/forward.icon';
import { ReplyIcon } from './icons/reply.icon';
import { ForwardFilledIcon } from './icons/forward-filled.icon';
import { NewGroupChatIcon } from './icons/new-group-chat.icon';
import { EditMembersChatIcon } from './icons/edit-members-chat.icon';
import { MoreCircleIcon } from './icons/more-circle.icon';
import { TriangleIcon } from './icons/triangle.icon';
import { AudioPlayChatIcon } from './icons/audio-play-chat.icon';
import { AudioStopChatIcon } from './icons/audio-stop-chat.icon';
import { AudioPauseChatIcon } from './icons/audio-pause-chat.icon';
import { AudioRecordChatIcon } from './icons/audio-record-chat.icon';
import { AudioDeleteChatIcon } from './icons/audio-delete-chat.icon';
import { AudioMicChatIcon } from './icons/audio-mic-chat.icon';
import { AttachChatIcon } from './icons/attach-chat.icon';
import { ImageBlueIcon } from './icons/image-blue.icon';
import { VideoCircleIcon } from './icons/video-circle.icon';
import { GroupCheckIcon } from './icons/group-check.icon';
import { GroupAlertIcon } from './icons/group-alert.icon';
import { GroupTimesIcon } from './icons/group-times.icon';
import { GroupDangerIcon } from './icons/group-danger.icon';
import { CheckCheckboxIcon } from './icons/check-checkbox.icon';
import { ChecklistFilterIcon } from './icons/checklist-filter.icon';
import { ShippingFilterIcon } from './icons/shipping-filter.icon';
import { TimerIcon } from './icons/timer.icon';
import { StarsIcon } from './icons/stars.icon';
import { StarsVoteIcon } from './icons/stars-vote.icon';
import { OptionsIcon } from './icons/options.icon';
import { DownloadEvidenceIcon } from './icons/download-evidence.icon';
import { RepproveIcon } from './icons/repprove.icon';
import { ApproveIcon } from './icons/approve.icon';
import { CalendarFilterDashIcon } from './icons/calendar-filter-dash.icon';
import { FileFilterDashIcon } from './icons/file-filter-dash.icon';
import { FilterFilterDashIcon } from './icons/filter-filter-dash.icon';
import { TagFilterDashIcon } from './icons/tag-filter-dash.icon';
import { FlagIcon } from './icons/flag.icon';
import { StarUnfilledIcon } from './icons/star-unfilled.icon';
import { HeartIcon } from './icons/heart.icon';
import { HeartIcon18 } from './icons/heart-18.icon';
import { HeartIconBlack } from './icons/heart-black.icon';
import { ShowIcon } from './icons/show.icon';
import { FeedGalleryIcon } from './icons/feed-gallery.icon';
import { GridGalleryIcon } from './icons/grid-gallery.icon';
import { BtnRightIcon } from './icons/btn-right.icon';
import { BtnLeftIcon } from './icons/btn-left.icon';
import { IconReverseTimeIcon } from './icons/time-reverse.icon';
import { LockIcon } from './icons/lock.icon';
import { IconTextBlue } from './icons/next-blue.icon';
import { PMIcon } from './pm-icon/pm-icon';

/** Every icon, for a page that places many. A page that places few imports those, and loads only them. */
export const IconModule = [
  AddPhotoIcon,
  NotApplicableIcon,
  MicIcon,
  MinusIcon,
  CloseIcon,
  OkIcon,
  WatchIcon,
  EditIcon,
  ExcecucaoDinamicaSelected,
  ExcecucaoDinamicaUnelected,
  InfoCircleIcon,
  InfoSquareIcon,
  PlusIcon,
  EditSquareIcon,
  DeleteIcon,
  CloseCircleIcon,
  CheckSquareIcon,
  CheckIcon,
  CloseSquareIcon,
  CloseBtnIcon,
  DangerIcon,
  CommentIcon,
  CameraIcon,
  CloseFilledIcon,
  OkFilledIcon,
  DeliveryIcon,
  FilterBtnIcon,
  EllipsisBtnIcon,
  CalendarIcon,
  ProblemIcon,
  ReceivedIcon,
  TruckIcon,
  DownloadIcon,
  ImportPaperIcon,
  FolderBtnIcon,
  AddBtnIcon,
  ArrowComboIcon,
  StarIcon,
  ImageIcon,
  ChartIcon,
  ClearFilterIcon,
  FilterIcon,
  UserIcon,
  ModalCloseIcon,
  DownIcon,
  UpIcon,
  CalendarBlackIcon,
  BigSuccessIcon,
  BigTooltipIcon,
  LocationIcon,
  ChartSquareIcon,
  FileIcon,
  AttachIcon,
  HeadphoneIcon,
  PlayIcon,
  VideoIcon,
  PauseIcon,
  RepeatIcon,
  CloudDownloadIcon,
  MicrophoneIcon,
  WifiIcon,
  XlsIcon,
  PdfIcon,
  DocIcon,
  DocxIcon,
  GifIcon,
  JpegIcon,
  JpgIcon,
  PngIcon,
  PptIcon,
  PptxIcon,
  XlsxIcon,
  PlayVideoIcon,
  PauseVideoIcon,
  BackVideoIcon,
  NextVideoIcon,
  FullscreenVideoIcon,
  NoFullVideoIcon,
  SearchIcon,
  SortIcon,
  TaskAnnouncementIcon,
  TimeCircleIcon,
  UserOutlineIcon,
  CallIcon,
  EmailIcon,
  StatusTagIcon,
  SwapIcon,
  ExportShippingIcon,
  ImportShippingIcon,
  RightIcon,
  TimeIcon,
  TaskManualIcon,
  TaskChecklistIcon,
  TaskShippingIcon,
  PartyIcon,
  RefreshIcon,
  ChatIcon,
  NotificationIcon,
  NewChatIcon,
  OfficeChatIcon,
  GroupChatIcon,
  EmojiChatIcon,
  CameraChatIcon,
  SendIcon,
  QualityIcon,
  GroupIcon,
  ForwardIcon,
  ReplyIcon,
  ForwardFilledIcon,
  NewGroupChatIcon,
  EditMembersChatIcon,
  MoreCircleIcon,
  TriangleIcon,
  AudioPlayChatIcon,
  AudioStopChatIcon,
  AudioPauseChatIcon,
  AudioRecordChatIcon,
  AudioDeleteChatIcon,
  AudioMicChatIcon,
  AttachChatIcon,
  ImageBlueIcon,
  VideoCircleIcon,
  GroupCheckIcon,
  GroupAlertIcon,
  GroupTimesIcon,
  GroupDangerIcon,
  CheckCheckboxIcon,
  ChecklistFilterIcon,
  ShippingFilterIcon,
  TimerIcon,
  StarsIcon,
  StarsVoteIcon,
  OptionsIcon,
  DownloadEvidenceIcon,
  RepproveIcon,
  ApproveIcon,
  CalendarFilterDashIcon,
  FileFilterDashIcon,
  FilterFilterDashIcon,
  TagFilterDashIcon,
  FlagIcon,
  StarUnfilledIcon,
  HeartIcon,
  HeartIcon18,
  HeartIconBlack,
  ShowIcon,
  FeedGalleryIcon,
  GridGalleryIcon,
  BtnRightIcon,
  BtnLeftIcon,
  IconReverseTimeIcon,
  LockIcon,
  IconTextBlue,
  PMIcon,
] as const;

// The compiler finds what a list holds only where the list's own file exports it too.
export {
  AddPhotoIcon,
  NotApplicableIcon,
  MicIcon,
  MinusIcon,
  CloseIcon,
  OkIcon,
  WatchIcon,
  EditIcon,
  ExcecucaoDinamicaSelected,
  ExcecucaoDinamicaUnelected,
  InfoCircleIcon,
  InfoSquareIcon,
  PlusIcon,
  EditSquareIcon,
  DeleteIcon,
  CloseCircleIcon,
  CheckSquareIcon,
  CheckIcon,
  CloseSquareIcon,
  CloseBtnIcon,
  DangerIcon,
  CommentIcon,
  CameraIcon,
  CloseFilledIcon,
  OkFilledIcon,
  DeliveryIcon,
  FilterBtnIcon,
  EllipsisBtnIcon,
  CalendarIcon,
  ProblemIcon,
  ReceivedIcon,
  TruckIcon,
  DownloadIcon,
  ImportPaperIcon,
  FolderBtnIcon,
  AddBtnIcon,
  ArrowComboIcon,
  StarIcon,
  ImageIcon,
  ChartIcon,
  ClearFilterIcon,
  FilterIcon,
  UserIcon,
  ModalCloseIcon,
  DownIcon,
  UpIcon,
  CalendarBlackIcon,
  BigSuccessIcon,
  BigTooltipIcon,
  LocationIcon,
  ChartSquareIcon,
  FileIcon,
  AttachIcon,
  HeadphoneIcon,
  PlayIcon,
  VideoIcon,
  PauseIcon,
  RepeatIcon,
  CloudDownloadIcon,
  MicrophoneIcon,
  WifiIcon,
  XlsIcon,
  PdfIcon,
  DocIcon,
  DocxIcon,
  GifIcon,
  JpegIcon,
  JpgIcon,
  PngIcon,
  PptIcon,
  PptxIcon,
  XlsxIcon,
  PlayVideoIcon,
  PauseVideoIcon,
  BackVideoIcon,
  NextVideoIcon,
  FullscreenVideoIcon,
  NoFullVideoIcon,
  SearchIcon,
  SortIcon,
  TaskAnnouncementIcon,
  TimeCircleIcon,
  UserOutlineIcon,
  CallIcon,
  EmailIcon,
  StatusTagIcon,
  SwapIcon,
  ExportShippingIcon,
  ImportShippingIcon,
  RightIcon,
  TimeIcon,
  TaskManualIcon,
  TaskChecklistIcon,
  TaskShippingIcon,
  PartyIcon,
  RefreshIcon,
  ChatIcon,
  NotificationIcon,
  NewChatIcon,
  OfficeChatIcon,
  GroupChatIcon,
  EmojiChatIcon,
  CameraChatIcon,
  SendIcon,
  QualityIcon,
  GroupIcon,
  ForwardIcon,
  ReplyIcon,
  ForwardFilledIcon,
  NewGroupChatIcon,
  EditMembersChatIcon,
  MoreCircleIcon,
  TriangleIcon,
  AudioPlayChatIcon,
  AudioStopChatIcon,
  AudioPauseChatIcon,
  AudioRecordChatIcon,
  AudioDeleteChatIcon,
  AudioMicChatIcon,
  AttachChatIcon,
  ImageBlueIcon,
  VideoCircleIcon,
  GroupCheckIcon,
  GroupAlertIcon,
  GroupTimesIcon,
  GroupDangerIcon,
  CheckCheckboxIcon,
  ChecklistFilterIcon,
  ShippingFilterIcon,
  TimerIcon,
  StarsIcon,
  StarsVoteIcon,
  OptionsIcon,
  DownloadEvidenceIcon,
  RepproveIcon,
  ApproveIcon,
  CalendarFilterDashIcon,
  FileFilterDashIcon,
  FilterFilterDashIcon,
  TagFilterDashIcon,
  FlagIcon,
  StarUnfilledIcon,
  HeartIcon,
  HeartIcon18,
  HeartIconBlack,
  ShowIcon,
  FeedGalleryIcon,
  GridGalleryIcon,
  BtnRightIcon,
  BtnLeftIcon,
  IconReverseTimeIcon,
  LockIcon,
  IconTextBlue,
  PMIcon,
};
