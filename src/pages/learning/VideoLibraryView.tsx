/*
 * Takes everything from the route and makes no request itself.
 */
import { View } from 'react-native';
import { CommonStyles, Line, Screen, type Routes } from '../../common';
import { VideoPlayer } from './VideoPlayer';

/** Plays one film. */
export class VideoLibraryView extends Screen<Routes['VideoLibraryView']> {
  protected override hasBackText = true;

  override render() {
    // The defaults keep title and address strings when the route lacks them, as the player
    // requires an address, while the poster may be absent.
    const { videoTitle = '', videoUrl = '', videoImage, courseName, courseLevelName } = this.params;
    return this.renderPage(
      videoTitle,
      <>
        <VideoPlayer address={videoUrl} poster={videoImage} />
        <View style={CommonStyles.bodyViewStyle}>
          <Line label="课程名称" value={courseName} />
          <Line label="所属职级" value={courseLevelName} />
        </View>
      </>,
    );
  }
}
