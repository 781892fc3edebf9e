/*
 * Turns a small shelf of bedtime stories, each written in six languages, into complete story
 * records with an id, a picture address and one recording address per language. The text sits in a
 * table keyed by a short name, and the exported function walks that table and derives everything
 * else from the key. A key is therefore part of the contract with the asset files: renaming one
 * changes the record id, the picture address and the recording addresses together. Texts pass
 * through `t` once, when the module loads, while the records around them are built anew on each
 * call.
 */
import type { TellingStory } from '../../src/lib/records/shell.ts';
import { ORIGIN } from '../address.ts';
import { t } from './texts.ts';

/** For bedtime. `scripts/sounds/stories.ts` reads them aloud into assets/stories. */
const SHELF: Record<string, Pick<TellingStory, 'title' | 'description'>> = {
  moon: {
    title: t(
      'Bông and the moon',
      'Bông và mặt trăng',
      'บงกับดวงจันทร์',
      'Bông dan bulan',
      'Bông dan bulan',
      '봉이와 달님',
    ),
    description: t(
      'Every evening, when the fields turned blue, Bông rode the old buffalo home. And every evening the moon came along.\n\n“Why do you come with us?” asked Bông. The moon thought about it for three fields and one bridge. “You play the flute,” it said, “and up here it is so quiet.”\n\nSo Bông played a little longer that night. The buffalo walked a little slower. And when Bông lay in bed, the moon stood at the window and hummed the song back, very softly, until both of them were asleep.',
      'Chiều nào cũng vậy, khi cánh đồng ngả màu xanh thẫm, Bông cưỡi trâu già về nhà. Và chiều nào mặt trăng cũng đi theo.\n\n“Sao trăng cứ đi cùng bọn mình?” Bông hỏi. Mặt trăng nghĩ suốt ba thửa ruộng và một cây cầu. “Vì bạn thổi sáo,” trăng đáp, “mà trên này thì lặng quá.”\n\nTối đó Bông thổi sáo lâu hơn một chút. Trâu già bước chậm hơn một chút. Khi Bông nằm trên giường, mặt trăng đứng bên cửa sổ, khe khẽ hát lại bài ca ấy, cho đến khi cả hai cùng ngủ.',
      'ทุกเย็นเมื่อทุ่งนากลายเป็นสีน้ำเงิน บงขี่ควายเฒ่ากลับบ้าน และทุกเย็นดวงจันทร์ก็ตามมาด้วย\n\n“ทำไมถึงมากับเราล่ะ” บงถาม ดวงจันทร์คิดอยู่สามทุ่งนากับหนึ่งสะพาน “เพราะเธอเป่าขลุ่ย” ดวงจันทร์ตอบ “แล้วข้างบนนี้ก็เงียบเหลือเกิน”\n\nคืนนั้นบงจึงเป่าขลุ่ยนานขึ้นอีกนิด ควายเฒ่าเดินช้าลงอีกหน่อย พอบงนอนบนเตียง ดวงจันทร์ก็มายืนที่หน้าต่าง ฮัมเพลงนั้นเบาๆ จนทั้งสองหลับไป',
      'Setiap sore, saat sawah mulai membiru, Bông pulang naik kerbau tua. Dan setiap sore bulan ikut pulang.\n\n“Kenapa kamu ikut kami?” tanya Bông. Bulan berpikir selama tiga petak sawah dan satu jembatan. “Kamu bermain suling,” katanya, “dan di atas sini sepi sekali.”\n\nMalam itu Bông bermain sedikit lebih lama. Kerbau berjalan sedikit lebih pelan. Saat Bông berbaring di tempat tidur, bulan berdiri di jendela dan menyenandungkan lagu itu, pelan sekali, sampai keduanya tertidur.',
      'Setiap petang, apabila sawah bertukar biru, Bông pulang menunggang kerbau tua. Dan setiap petang bulan turut pulang.\n\n“Kenapa awak ikut kami?” tanya Bông. Bulan berfikir sepanjang tiga petak sawah dan satu jambatan. “Awak bermain seruling,” katanya, “dan di atas sini sunyi sekali.”\n\nMalam itu Bông bermain lebih lama sedikit. Kerbau berjalan lebih perlahan sedikit. Apabila Bông berbaring di katil, bulan berdiri di tingkap dan menyanyikan lagu itu semula, perlahan-lahan, sehingga kedua-duanya tertidur.',
      '저녁마다 들판이 파랗게 물들면 봉이는 늙은 물소를 타고 집으로 갔어요. 그리고 저녁마다 달님이 따라왔지요.\n\n“왜 우리를 따라와요?” 봉이가 물었어요. 달님은 논 세 개와 다리 하나를 지나는 동안 생각했어요. “네가 피리를 부니까.” 달님이 말했어요. “이 위는 너무 조용하거든.”\n\n그날 밤 봉이는 피리를 조금 더 오래 불었어요. 물소는 조금 더 천천히 걸었고요. 봉이가 침대에 눕자 달님은 창가에 서서 그 노래를 아주 작게 불러 주었어요. 둘 다 잠들 때까지요.',
    ),
  },
  owl: {
    title: t(
      'The owl who couldn’t sleep',
      'Chú cú không ngủ được',
      'นกฮูกที่นอนไม่หลับ',
      'Burung hantu yang tidak bisa tidur',
      'Burung hantu yang tidak dapat tidur',
      '잠 못 드는 부엉이',
    ),
    description: t(
      'Owls sleep by day. But one little owl lay awake, for the sun was so bright and the children in the street were so loud.\n\nShe counted leaves. She counted clouds. She counted all the bicycles. Then a sparrow sat down beside her. “I know that,” said the sparrow. “At night the frogs keep me awake.”\n\nSo they made a plan. By day the sparrow sang for the owl. By night the owl sang for the sparrow. And since then they both sleep well, one after the other.',
      'Cú ngủ ban ngày. Nhưng có một chú cú nhỏ cứ thức mãi, vì mặt trời quá sáng và bọn trẻ ngoài phố quá ồn.\n\nChú đếm lá. Chú đếm mây. Chú đếm hết xe đạp. Rồi một bạn chim sẻ đậu xuống bên cạnh. “Tớ hiểu mà,” chim sẻ nói. “Ban đêm lũ ếch làm tớ mất ngủ.”\n\nThế là hai bạn cùng nghĩ ra một cách. Ban ngày chim sẻ hát cho cú nghe. Ban đêm cú hát cho chim sẻ nghe. Từ đó cả hai đều ngủ ngon, bạn này ngủ rồi đến bạn kia.',
      'นกฮูกนอนตอนกลางวัน แต่นกฮูกน้อยตัวหนึ่งนอนไม่หลับ เพราะแดดจ้าและเด็กๆ บนถนนก็เสียงดัง\n\nมันนับใบไม้ นับก้อนเมฆ นับจักรยานทุกคัน แล้วนกกระจอกก็มาเกาะข้างๆ “ฉันเข้าใจ” นกกระจอกพูด “ตอนกลางคืนกบก็ทำให้ฉันนอนไม่หลับ”\n\nทั้งสองจึงตกลงกัน กลางวันนกกระจอกร้องเพลงให้นกฮูก กลางคืนนกฮูกร้องเพลงให้นกกระจอก ตั้งแต่นั้นมาทั้งคู่ก็หลับสบาย ผลัดกันคนละเวลา',
      'Burung hantu tidur di siang hari. Tapi seekor burung hantu kecil tidak bisa tidur, karena matahari terlalu terang dan anak-anak di jalan terlalu ramai.\n\nDia menghitung daun. Dia menghitung awan. Dia menghitung semua sepeda. Lalu seekor burung pipit hinggap di sebelahnya. “Aku mengerti,” kata burung pipit. “Malam hari katak membuatku terjaga.”\n\nMereka pun membuat rencana. Siang hari burung pipit bernyanyi untuk burung hantu. Malam hari burung hantu bernyanyi untuk burung pipit. Sejak itu keduanya tidur nyenyak, bergantian.',
      'Burung hantu tidur pada waktu siang. Tetapi seekor burung hantu kecil tidak dapat tidur, kerana matahari terlalu terang dan kanak-kanak di jalan terlalu bising.\n\nDia mengira daun. Dia mengira awan. Dia mengira semua basikal. Kemudian seekor burung pipit hinggap di sebelahnya. “Saya faham,” kata burung pipit. “Pada waktu malam katak membuat saya berjaga.”\n\nMereka pun membuat rancangan. Siang hari burung pipit menyanyi untuk burung hantu. Malam hari burung hantu menyanyi untuk burung pipit. Sejak itu kedua-duanya tidur lena, bergilir-gilir.',
      '부엉이는 낮에 자요. 그런데 꼬마 부엉이 하나가 잠을 못 잤어요. 해는 너무 밝고 골목 아이들은 너무 시끄러웠거든요.\n\n나뭇잎을 세고, 구름을 세고, 자전거도 모두 세었어요. 그때 참새가 옆에 앉았어요. “나도 알아.” 참새가 말했어요. “밤에는 개구리 때문에 내가 못 자거든.”\n\n둘은 좋은 생각을 해냈어요. 낮에는 참새가 부엉이에게 노래를 불러 주고, 밤에는 부엉이가 참새에게 불러 주기로요. 그때부터 둘 다 잘 자요. 한 번씩 번갈아 가면서요.',
    ),
  },
  turtle: {
    title: t(
      'Slow, slower, turtle',
      'Chậm, chậm hơn, rùa',
      'ช้า ช้ากว่า เต่า',
      'Pelan, lebih pelan, kura-kura',
      'Perlahan, lebih perlahan, kura-kura',
      '느릿느릿 거북이',
    ),
    description: t(
      'The turtle was invited to the rabbit’s birthday. She set out on Monday.\n\nOn Tuesday she met a snail and said good morning. On Wednesday it rained, and she listened to it. On Thursday she found a red flower and took it along.\n\nWhen she arrived, the party was long over. The rabbit sat alone among the plates. “Everybody ran in, ate and ran off,” he said. “You are the first who has time.” So they drank tea until it got dark, and that was the best part of the birthday.',
      'Rùa được mời đến sinh nhật thỏ. Rùa lên đường từ thứ Hai.\n\nThứ Ba, rùa gặp ốc sên và chào buổi sáng. Thứ Tư trời mưa, rùa nằm nghe tiếng mưa. Thứ Năm, rùa thấy một bông hoa đỏ và mang theo.\n\nKhi rùa đến nơi, tiệc đã tan từ lâu. Thỏ ngồi một mình giữa đống đĩa. “Ai cũng chạy vào, ăn rồi chạy đi,” thỏ nói. “Bạn là người đầu tiên có thời gian.” Thế là hai bạn uống trà đến khi trời tối, và đó là phần vui nhất của ngày sinh nhật.',
      'เต่าได้รับเชิญไปงานวันเกิดของกระต่าย เต่าออกเดินทางตั้งแต่วันจันทร์\n\nวันอังคารเจอหอยทากและทักทายกัน วันพุธฝนตก เต่าก็นั่งฟังเสียงฝน วันพฤหัสเจอดอกไม้สีแดงจึงเก็บไปด้วย\n\nเมื่อไปถึง งานเลี้ยงก็เลิกไปนานแล้ว กระต่ายนั่งอยู่คนเดียวท่ามกลางจาน “ทุกคนวิ่งมา กิน แล้วก็วิ่งไป” กระต่ายพูด “เธอเป็นคนแรกที่มีเวลา” ทั้งสองจึงดื่มชาด้วยกันจนฟ้ามืด และนั่นคือช่วงที่ดีที่สุดของวันเกิด',
      'Kura-kura diundang ke ulang tahun kelinci. Dia berangkat hari Senin.\n\nHari Selasa dia bertemu siput dan mengucapkan selamat pagi. Hari Rabu hujan turun, dan dia mendengarkannya. Hari Kamis dia menemukan bunga merah dan membawanya.\n\nSaat dia tiba, pesta sudah lama selesai. Kelinci duduk sendirian di antara piring. “Semua berlari masuk, makan, lalu berlari pergi,” katanya. “Kamu yang pertama punya waktu.” Mereka pun minum teh sampai gelap, dan itulah bagian terbaik dari ulang tahun itu.',
      'Kura-kura dijemput ke hari jadi arnab. Dia bertolak pada hari Isnin.\n\nPada hari Selasa dia bertemu siput dan mengucapkan selamat pagi. Pada hari Rabu hujan turun, dan dia mendengarnya. Pada hari Khamis dia menjumpai bunga merah dan membawanya.\n\nApabila dia tiba, majlis sudah lama tamat. Arnab duduk seorang diri di antara pinggan. “Semua berlari masuk, makan, lalu berlari pergi,” katanya. “Awak yang pertama ada masa.” Mereka pun minum teh sehingga gelap, dan itulah bahagian terbaik hari jadi itu.',
      '거북이가 토끼의 생일에 초대받았어요. 거북이는 월요일에 길을 나섰지요.\n\n화요일에는 달팽이를 만나 인사했어요. 수요일에는 비가 와서 빗소리를 들었고요. 목요일에는 빨간 꽃을 찾아 가져갔어요.\n\n도착했을 때 잔치는 벌써 끝나 있었어요. 토끼는 접시들 사이에 혼자 앉아 있었지요. “모두 뛰어와서 먹고 뛰어갔어.” 토끼가 말했어요. “시간이 있는 건 네가 처음이야.” 둘은 어두워질 때까지 차를 마셨어요. 그게 생일에서 가장 좋은 시간이었답니다.',
    ),
  },
};

/**
 * Codes that end up both as keys of `audioUrl` and as the last part of each mp3 name, so a code
 * has to match the recorded file exactly. With three stories and six codes, 18 recordings are
 * addressed. The list is separate from the arguments given to `t`: adding a language here adds an
 * address but no text, and adding a text there adds no address. Both follow the same order,
 * English, Vietnamese, Thai, Indonesian, Malay, Korean, which makes them easy to compare, though
 * the lookup in `audioUrl` goes by code and not by position.
 */
const LANGUAGES = ['en', 'vi', 'th', 'id', 'ms', 'ko'] as const;

/**
 * The key `moon` gives the id `story-moon`, the picture `/pictures/story-moon.svg` and, for
 * Vietnamese, `/stories/moon-vi.mp3`, the last two after `ORIGIN`; the recording has no `story-`
 * prefix. Records come in the order of the shelf, since `Object.entries` keeps insertion order for
 * such keys; a key like `7` would jump to the front. The cast is needed because
 * `Object.fromEntries` forgets which keys it was given, so the compiler won't notice a language
 * missing from `LANGUAGES`. Addresses don't depend on the wording: after a text is edited, the
 * same address serves the old recording until it is made again.
 */
export const tellingStories = (): TellingStory[] =>
  Object.entries(SHELF).map(([name, story]) => ({
    _id: `story-${name}`,
    ...story,
    image: `${ORIGIN}/pictures/story-${name}.svg`,
    audioUrl: Object.fromEntries(
      LANGUAGES.map((language) => [language, `${ORIGIN}/stories/${name}-${language}.mp3`]),
    ) as TellingStory['audioUrl'],
  }));
