/*
 * Lays out the campus tabs and recruiting tiles as plain data. Entries are tuples read by
 * position, so the order inside them matters as much as the words.
 */
import type { AreaMenus } from '../menus';

/**
 * `CollegStudentList`, last in the student tile, is also the right that the student service asks
 * for by that very text, so the two spellings have to stay alike.
 */
export const tiles: AreaMenus = {
  // A role without the workbench opens on its first tab.
  tabs: [
    ['HomePageStackScreen', '首页', 'college', 'WelcomePage'],
    ['SchoolreCruitmentStackScreen', '校招', 'college', 'CollegPositionQuery'],
    ['MyselfStackScreen', '我的', 'college', 'Myself'],
  ],
  tiles: {
    collegeRecruitingMenuDataSource: [
      ['cr_professional', '专业管理', 'library', 'blue', 'CollegProfessionalList'],
      ['cr_class', '班级管理', 'school', 'blue', 'CollegClassGradesList'],
      ['cr_student', '学生管理', 'graduation-cap', 'blue', 'CollegStudentList'],
      ['cr_enterprise', '招聘企业', 'building', 'blue', 'PortalEnterpriseList'],
      ['cr_resume_query', '简历查询', 'file-search', 'green', 'CollegStudentResumeQuery'],
      ['cr_resume_collection', '我的收藏', 'star', 'orange', 'EnterpriseResumeCollection'],
      ['cr_invited', '已邀面试', 'mail-check', 'orange', 'EnterpriseInvitedInterView'],
      ['cr_position', '招聘岗位', 'briefcase', 'violet', 'EnterprisecrHiringPositionList'],
      ['cr_apply', '面试申请', 'file-input', 'violet', 'EnterpriseInvitedApply'],
    ],
  },
};
