/*
 * Lists the films of the course library with their posters. A tap on a poster opens the player
 * screen with the row's data, so nothing has to be loaded again there.
 */
import { Image, Pressable, StyleSheet } from 'react-native';
import { Card, Line } from '../../common';
import { CourseLibraryBase, noCourse } from './CourseLibraryBase';
import type { CourseVideoDTO } from './records';

export class VideoLibraryMgrList extends CourseLibraryBase<CourseVideoDTO> {
  override title = '视频库';
  override idKey = 'videoId' as const;
  override path = '/biz/course/video';

  /**
   * Passes `noCourse` along with the new level, so that level and course are settled in one call
   * to the base.
   */
  override changeLevel(courseLevel: string | null) {
    super.changeLevel(courseLevel, noCourse);
  }

  /**
   * Names the fields that travel in the route one by one; a field added to the record reaches the
   * player screen only when it is added here too.
   */
  private play({ videoId, videoTitle, videoUrl, videoImage, videoDesc, courseName, courseLevelName }: CourseVideoDTO) {
    const video = { videoId, videoTitle, videoUrl, videoImage, videoDesc, courseName, courseLevelName };
    this.open('VideoLibraryView', { ...video, refresh: this.callBackFunction });
  }

  override renderRow(video: CourseVideoDTO) {
    return (
      <Card>
        <Line label="视频名称" value={video.videoTitle} />
        <Pressable role="button" aria-label="播放" onPress={() => this.play(video)}>
          <Image source={{ uri: video.videoImage }} style={styles.poster} />
        </Pressable>
        <Line label="课程名称" value={video.courseName} />
        <Line label="所属职级" value={video.courseLevelName} />
        <Line label="创建时间" value={video.gmtCreated} />
      </Card>
    );
  }
}

const styles = StyleSheet.create({ poster: { width: '100%', height: 160 } });
