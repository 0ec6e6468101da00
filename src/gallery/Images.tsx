import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { container } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { LabelValue } from '@/components/basic/LabelValue';
import { fromZvDocCaptions } from '@/components/image/captions';
import { ImageView } from '@/components/image/ImageView';
import { PicturesField } from '@/components/image/PicturesField';
import { PlaceholderImage } from '@/components/image/PlaceholderImage';
import { Thumbnail } from '@/components/image/Thumbnail';
import { UploadCell } from '@/components/image/UploadCell';
import { picturesDraft, picturesText } from '@/components/image/uploadItems';
import { Toast } from '@/components/message/Toast';
import { Shelf, State } from './Shelf';

const picture = (width: number, height: number, color: string, name: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${color}"/><text x="50%" y="50%" font-size="${width / 6}" text-anchor="middle">${name}</text></svg>`,
  )}`;

const captions = {
  imgIds: ['#8EB5FF', '#C6F6D5', '#FED7D7'].map((color, n) => ({
    h240: [picture(180, 240, color, `${n + 1}`)],
    org: [picture(900, 1200, color, `No. ${n + 1}`)],
  })),
};
const pictures = fromZvDocCaptions(captions, 'imgIds');
const gone = [{ uri: 'data:image/png,gone', org: 'data:image/png,gone' }];

// The upload field sends what is picked in the name of whoever is signed in to the app beside the gallery.
container.resolve(UserStore).hydrate();

const Upload = observer(() => {
  const [draft] = useState(() => observable(picturesDraft('')));
  return (
    <>
      <PicturesField form={{ draft }} maxCount={4} numberOfCol={5} itemMargin={8} />
      <LabelValue label="Stored ids" value={draft.isUploading ? '…' : picturesText(draft)} />
    </>
  );
});

const FailedUploads = () => (
  <View style={styles.row}>
    {[68, 96].map(size => (
      <UploadCell
        key={size}
        items={[{ key: 'lost', status: 'error', errorMsg: '图片没有送到，请检查网络' }]}
        position={0}
        size={size}
        onRetry={() => Toast.show('Sent again')}
        onRemove={() => Toast.show('Removed')}
      />
    ))}
  </View>
);

export const ImagePieces = () => (
  <Shelf>
    <State name="Pictures of a record">
      <View style={styles.row}>
        {pictures.map(({ uri }, position) => (
          <ImageView key={uri} url={pictures} showIndex={position} style={styles.picture} />
        ))}
      </View>
    </State>
    <State name="No picture, a lost one, one without touches">
      <View style={styles.row}>
        <ImageView url={[]} placeholder={<PlaceholderImage />} />
        <ImageView url={gone} placeholder={<PlaceholderImage />} style={styles.picture} disableBrowser />
        <ImageView url={pictures} style={styles.picture} disableBrowser />
      </View>
    </State>
    <State name="Thumbnails">
      <View style={styles.row}>
        <Thumbnail size={64} pictures={pictures} />
        <Thumbnail size={64} pictures={[]} />
      </View>
    </State>
    <State name="Pictures that could not be sent">
      <FailedUploads />
    </State>
    <State name="Upload field">
      <Upload />
    </State>
  </Shelf>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  picture: { width: 72, height: 72, borderRadius: 8 },
});
