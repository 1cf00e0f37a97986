/*
 * Lays out the menus of the learning area as plain data: one tab and four groups of tiles, each
 * group under its own key. A tile is read by position: a code, the label, an icon, a colour, the
 * screen and, for one tile, a sixth entry. Order therefore carries meaning, both inside a tile and
 * in the list.
 */
import type { AreaMenus } from '../menus';

/**
 * DocumentLibraryMgrList is named twice, by the tab and by a tile of the first group, so a renamed
 * screen has to be changed in both places.
 */
export const tiles: AreaMenus = {
  tabs: [['DocumentLibraryStackScreen', '文档库', 'college', 'DocumentLibraryMgrList']],
  tiles: {
    courseSchedulingSettingDataSource: [
      ['course_mgr', '课程管理', 'graduation-cap', 'blue', 'CourseMgrList'],
      ['course_scheduling', '排课管理', 'calendar-cog', 'blue', 'CourseScheduling'],
      ['course_scheduling_add', '新增排课', 'calendar-plus', 'blue', 'CourseSchedulingAdd'],
      ['course_table', '排课表', 'calendar-days', 'green', 'CourseSchedulingTable'],
      ['my_document', '我的文档', 'file-user', 'orange', 'MyDocumentMgrList'],
      ['document_library', '文档库', 'folder-open', 'orange', 'DocumentLibraryMgrList'],
      ['video_library', '视频库', 'clapperboard', 'red', 'VideoLibraryMgrList'],
      ['score_mgr', '成绩管理', 'clipboard-pen', 'violet', 'ScoreMgrCourseList'],
      ['my_score', '我的成绩', 'medal', 'violet', 'QueryMyScore'],
    ],
    digitalEmployeesMenuDataSource: [
      ['form_collection', '表单收集', 'inbox', 'green', 'FormCollection', 'platform'],
      ['contact_us', '联系我们', 'headset', 'blue', 'ZQContactUs'],
    ],
    examManageDataSource: [
      ['exam_config', '考试设置', 'calendar-cog', 'violet', 'ExamConfig'],
      ['exam_apply_add', '考试报名', 'file-pen', 'blue', 'ExamApplyAdd'],
      ['exam_apply', '我的报名', 'files', 'blue', 'ExamApply'],
      ['exam_apply_audit', '报名审核', 'stamp', 'orange', 'ExamApplyAudit'],
    ],
    pointManageDataSource: [
      ['point_record', '我的积分', 'coins', 'orange', 'PointRecord'],
      ['point_mall', '积分商城', 'shopping-bag', 'red', 'ZQPointMall'],
      ['point_reward', '积分奖励', 'award', 'orange', 'PointReward'],
      ['point_config', '积分设置', 'sliders-horizontal', 'violet', 'PointConfig'],
      ['point_exchange', '积分兑换', 'gift', 'red', 'PointExchange'],
    ],
  },
};
