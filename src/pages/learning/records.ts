export interface CourseLevelDTO {
  courseLevelCode: string;
  courseLevelName: string;
}

export interface CourseDTO {
  courseId: number;
  courseName: string;
  courseSort: number | string;
  /** The code of the job level that a digital course is for. */
  courseLevel: string | null;
  courseLevelName?: string;
  /** "D" digital course, "T" training course. */
  scene: 'D' | 'T';
}

/** A course's document; the app only shows it. */
export interface DocumentDTO {
  documentId: number;
  documentName: string;
  courseId: number;
  courseName?: string;
  courseLevelName?: string;
  /** Who created it. */
  userId: number;
  userName?: string;
  documentAccessPath?: string;
  gmtCreated?: string;
}

export interface CourseVideoDTO {
  videoId: number;
  videoTitle: string;
  videoUrl: string;
  /** The address of the poster. */
  videoImage: string;
  videoDesc: string;
  courseName: string;
  courseLevelName: string;
  gmtCreated?: string;
}

/** What one user achieved in one course. */
export interface ScoreDTO {
  /** Null for a member of a department who has no score yet. */
  scoreId: number | null;
  courseId: number;
  courseName?: string;
  courseLevelName?: string;
  userId: number;
  staffName?: string;
  score: number | string | null;
  /** Tells the members of a department apart. */
  jobUserId?: number;
}

/** One lesson of a training course, for one class: a department. */
export interface CourseSchedulingDTO {
  schedulingId: number;
  courseId: number;
  courseName?: string;
  courseSketch: string;
  departmentId: number;
  departmentName?: string;
  teachingTeacher: string;
  teachingDate: string;
  /** Start and end, joined by " - "; one of them can be missing. */
  teachingTime: string;
  teachingClassroom: string;
}
