import { WebView } from 'react-native-webview';

/** A web page inside a screen. */
export const WebPage = ({ uri }: { uri: string }) => <WebView source={{ uri }} />;
