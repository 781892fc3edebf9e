/*
 * Holds a fixed gazetteer: for each country a list of cities, for each city its districts, and for
 * each district a few streets with a house number and a position. There is no logic here, so
 * lookups, distances and address texts are up to whoever imports the table. A reader goes from
 * country code to city entry, then by district name to the street tuples. Order carries meaning as
 * well as content, because some places are known by their position in the list. The table is one
 * shared, mutable object: sorting or pushing in place changes it for all importers, so copy before
 * rearranging.
 */
import type { IsoCode } from '../../src/lib/records/common.ts';

/**
 * Latitude comes before longitude, in decimal degrees; south of the equator it is negative, as in
 * Jakarta with -6.2436, 106.8106. Each longitude in the table is above 98, so a swapped pair shows
 * up as an impossible latitude beyond 90. The house number is text because it can hold more than
 * digits, such as `118/5` on Lê Văn Sỹ. The sub-district belongs to the street and not to the
 * district: in Bukit Bintang four streets have one and Jalan Alor has none, so its tuple ends
 * after the longitude and reading the fifth place gives undefined.
 */
export type Street = [name: string, houseNumber: string, lat: number, lng: number, subDistrict?: string];

/**
 * The top level is a city or a province, whichever the address names first: `Hà Nội` holds its own
 * districts, while `Lâm Đồng` holds the town `Đà Lạt` as if it were a district. District names are
 * plain keys, so a lookup needs the exact spelling, accents and script included, and an unknown
 * name gives undefined at run time. A street name alone identifies nothing: `Xuân Thủy` stands
 * under both `Thủ Đức` and `Cầu Giấy`, and `Jl. Teuku Umar` under both `Jakarta Pusat` and
 * `Denpasar`. Take city and district along when matching.
 */
export interface MappedCity {
  /** As a map writes it in the country's language. */
  name: string;
  /**
   * A second, fuller spelling of the same city, set just for `Hồ Chí Minh`, which also goes by
   * `Thành phố Hồ Chí Minh`. Elsewhere it is undefined, so code that reads it has to cope with
   * `name` alone. In `streets`, mind the order when adding places: the district nobody serves is
   * the last one of the first city, namely `Quận 7`, `ห้วยขวาง`, `Jakarta Utara` and `Cheras`. A
   * new district in a first city goes before that one, and a new city goes after the first, or the
   * unserved district is no longer where the table's own description puts it.
   */
  longName?: string;
  /** By district. */
  streets: Record<string, Street[]>;
}

/**
 * What the map knows. Besides the served cities every country has a district that nobody serves yet (the last one of
 * its first city), the closed city, and a town far from all of them.
 */
export const streets: Record<IsoCode, MappedCity[]> = {
  VN: [
    {
      name: 'Hồ Chí Minh',
      longName: 'Thành phố Hồ Chí Minh',
      streets: {
        'Quận 3': [
          ['Trần Quang Diệu', '27', 10.7865, 106.6789],
          ['Võ Văn Tần', '212', 10.7757, 106.6889],
          ['Nguyễn Đình Chiểu', '148', 10.779, 106.692],
          ['Cách Mạng Tháng Tám', '285', 10.7795, 106.6805],
          ['Kỳ Đồng', '38', 10.7838, 106.682],
        ],
        'Tân Bình': [
          ['Lê Văn Sỹ', '118/5', 10.7956, 106.6655],
          ['Cộng Hòa', '364', 10.8016, 106.6385],
          ['Hoàng Văn Thụ', '431', 10.799, 106.659],
          ['Trường Sơn', '60', 10.8108, 106.665],
          ['Phạm Văn Hai', '95', 10.7925, 106.661],
        ],
        'Thủ Đức': [
          ['Xuân Thủy', '42', 10.803, 106.734, 'Thảo Điền'],
          ['Quốc Hương', '18', 10.8065, 106.731, 'Thảo Điền'],
          ['Nguyễn Văn Hưởng', '167', 10.8095, 106.7345, 'Thảo Điền'],
          ['Song Hành', '170', 10.8015, 106.746, 'An Phú'],
          ['Phạm Văn Đồng', '720', 10.833, 106.719, 'Hiệp Bình Chánh'],
        ],
        'Quận 7': [
          ['Nguyễn Thị Thập', '215', 10.74, 106.704],
          ['Nguyễn Lương Bằng', '101', 10.723, 106.722],
        ],
      },
    },
    {
      name: 'Hà Nội',
      streets: {
        'Cầu Giấy': [
          ['Trần Thái Tông', '45', 21.0358, 105.7891],
          ['Xuân Thủy', '136', 21.0368, 105.7835],
          ['Cầu Giấy', '241', 21.0335, 105.7975],
          ['Trung Kính', '110', 21.0175, 105.793],
          ['Duy Tân', '78', 21.0305, 105.7835],
        ],
        'Ba Đình': [
          ['Kim Mã', '360', 21.031, 105.815],
          ['Liễu Giai', '29', 21.0345, 105.814],
          ['Đội Cấn', '189', 21.036, 105.82],
          ['Phan Đình Phùng', '42', 21.04, 105.842],
          ['Nguyễn Thái Học', '66', 21.031, 105.837],
        ],
        'Tây Hồ': [
          ['Xuân Diệu', '12', 21.062, 105.829, 'Quảng An'],
          ['Tô Ngọc Vân', '31', 21.069, 105.824, 'Quảng An'],
          ['Xuân La', '48', 21.065, 105.806, 'Xuân La'],
          ['Võ Chí Công', '205', 21.059, 105.803, 'Xuân La'],
          ['Lạc Long Quân', '405', 21.054, 105.809, 'Bưởi'],
        ],
      },
    },
    {
      name: 'Đà Nẵng',
      streets: {
        'Hải Châu': [
          ['Bạch Đằng', '74', 16.071, 108.2245],
          ['Nguyễn Văn Linh', '255', 16.06, 108.213],
          ['Trần Phú', '151', 16.068, 108.223],
          ['Lê Duẩn', '92', 16.0715, 108.215],
          ['Núi Thành', '218', 16.048, 108.221],
        ],
        'Ngũ Hành Sơn': [
          ['Lê Văn Hiến', '155', 16.021, 108.251],
          ['Châu Thị Vĩnh Tế', '60', 16.046, 108.242],
          ['Trần Văn Dư', '17', 16.048, 108.241],
          ['Hồ Xuân Hương', '83', 16.039, 108.245],
          ['Trường Sa', '8', 16.005, 108.264],
        ],
        'Sơn Trà': [
          ['Ngô Quyền', '510', 16.072, 108.235, 'An Hải Bắc'],
          ['Phạm Văn Đồng', '88', 16.07, 108.24, 'An Hải Bắc'],
          ['Nguyễn Công Trứ', '45', 16.068, 108.234, 'An Hải Bắc'],
          ['Hoàng Sa', '120', 16.09, 108.247, 'Mân Thái'],
          ['Trần Nhân Tông', '33', 16.088, 108.24, 'Mân Thái'],
        ],
      },
    },
    {
      name: 'Cần Thơ',
      streets: {
        'Ninh Kiều': [
          ['Mậu Thân', '201', 10.03, 105.764, 'Xuân Khánh'],
          ['Hai Bà Trưng', '52', 10.033, 105.788, 'Tân An'],
          ['Nguyễn Trãi', '15', 10.039, 105.785, 'Tân An'],
        ],
      },
    },
    {
      name: 'Lâm Đồng',
      streets: {
        'Đà Lạt': [
          ['Trần Phú', '18', 11.936, 108.438],
          ['Phan Đình Phùng', '122', 11.944, 108.434],
        ],
      },
    },
  ],
  TH: [
    {
      name: 'กรุงเทพมหานคร',
      streets: {
        วัฒนา: [
          ['ซอยสุขุมวิท 39', '88', 13.7367, 100.5718, 'คลองตันเหนือ'],
          ['ซอยทองหล่อ 10', '55', 13.733, 100.583, 'คลองตันเหนือ'],
          ['ซอยเอกมัย 12', '120', 13.729, 100.588, 'คลองตันเหนือ'],
          ['ถนนอโศกมนตรี', '41', 13.742, 100.561, 'คลองเตยเหนือ'],
          ['ซอยปรีดี พนมยงค์ 14', '203', 13.721, 100.595, 'พระโขนงเหนือ'],
        ],
        บางรัก: [
          ['ถนนสีลม', '323', 13.7265, 100.527],
          ['ถนนสาทรเหนือ', '98', 13.7225, 100.531],
          ['ถนนสุรวงศ์', '177', 13.729, 100.524],
          ['ถนนเจริญกรุง', '1180', 13.726, 100.515],
          ['ถนนคอนแวนต์', '12', 13.726, 100.533],
        ],
        จตุจักร: [
          ['ถนนพหลโยธิน', '1024', 13.813, 100.56],
          ['ถนนลาดพร้าว', '64', 13.812, 100.569],
          ['ถนนรัชดาภิเษก', '290', 13.82, 100.575],
          ['ถนนวิภาวดีรังสิต', '77', 13.83, 100.561],
          ['ถนนประชาชื่น', '15', 13.837, 100.542],
        ],
        ห้วยขวาง: [['ถนนประชาอุทิศ', '31', 13.776, 100.59]],
      },
    },
    {
      name: 'เชียงใหม่',
      streets: {
        เมืองเชียงใหม่: [
          ['ถนนนิมมานเหมินท์', '15', 18.7969, 98.9674, 'สุเทพ'],
          ['ถนนสุเทพ', '239', 18.79, 98.96, 'สุเทพ'],
          ['ถนนห้วยแก้ว', '138', 18.8, 98.965, 'สุเทพ'],
          ['ถนนช้างคลาน', '92', 18.781, 99, 'ช้างคลาน'],
          ['ถนนศรีดอนไชย', '44', 18.78, 98.996, 'ช้างคลาน'],
        ],
        หางดง: [
          ['ถนนเชียงใหม่-หางดง', '310', 18.7, 98.929],
          ['ถนนราชพฤกษ์', '18', 18.744, 98.926],
          ['ถนนเลียบคลองชลประทาน', '61', 18.738, 98.938],
        ],
        สันทราย: [
          ['ถนนเชียงใหม่-พร้าว', '201', 18.85, 99.015],
          ['ถนนแม่โจ้', '77', 18.895, 99.013],
          ['ถนนวงแหวนรอบสอง', '24', 18.83, 99.035],
        ],
      },
    },
    {
      name: 'ภูเก็ต',
      streets: {
        เมืองภูเก็ต: [
          ['ถนนวิเศษ', '49', 7.78, 98.325, 'ราไวย์'],
          ['ถนนใสยวน', '102', 7.788, 98.319, 'ราไวย์'],
          ['ถนนปฏัก', '210', 7.846, 98.295, 'กะรน'],
          ['ถนนถลาง', '68', 7.885, 98.389],
          ['ถนนดีบุก', '31', 7.886, 98.387],
        ],
        กะทู้: [
          ['ถนนพระภูเก็ตแก้ว', '88', 7.906, 98.345],
          ['ถนนราษฎร์อุทิศ 200 ปี', '160', 7.893, 98.298],
          ['ถนนทวีวงศ์', '94', 7.895, 98.295],
          ['ถนนวิชิตสงคราม', '305', 7.899, 98.36],
        ],
        ถลาง: [
          ['ถนนเทพกระษัตรี', '412', 8.02, 98.334],
          ['ถนนศรีสุนทร', '120', 7.996, 98.306],
          ['ถนนบ้านดอน-เชิงทะเล', '55', 8, 98.315],
        ],
      },
    },
    {
      name: 'ขอนแก่น',
      streets: {
        เมืองขอนแก่น: [
          ['ถนนมิตรภาพ', '88', 16.438, 102.828, 'ในเมือง'],
          ['ถนนศรีจันทร์', '210', 16.432, 102.834, 'ในเมือง'],
        ],
      },
    },
    {
      name: 'ประจวบคีรีขันธ์',
      streets: {
        หัวหิน: [
          ['ถนนเพชรเกษม', '71', 12.57, 99.957],
          ['ถนนนเรศดำริห์', '14', 12.569, 99.96],
        ],
      },
    },
  ],
  ID: [
    {
      name: 'Jakarta',
      streets: {
        'Jakarta Selatan': [
          ['Jl. Wijaya I', '24', -6.2436, 106.8106, 'Kebayoran Baru'],
          ['Jl. Senopati', '71', -6.233, 106.809, 'Kebayoran Baru'],
          ['Jl. Tebet Raya', '18', -6.228, 106.853, 'Tebet'],
          ['Jl. H.R. Rasuna Said', '7', -6.22, 106.832, 'Setiabudi'],
          ['Jl. Setiabudi Tengah', '15', -6.207, 106.827, 'Setiabudi'],
        ],
        'Jakarta Pusat': [
          ['Jl. Cikini Raya', '60', -6.192, 106.839],
          ['Jl. Teuku Umar', '33', -6.195, 106.833],
          ['Jl. Menteng Raya', '21', -6.186, 106.836],
          ['Jl. Kebon Sirih', '48', -6.184, 106.828],
          ['Jl. Cempaka Putih Tengah', '9', -6.176, 106.869],
        ],
        'Jakarta Barat': [
          ['Jl. Tomang Raya', '44', -6.174, 106.799],
          ['Jl. Raya Kebon Jeruk', '27', -6.195, 106.774],
          ['Jl. Puri Indah Raya', '12', -6.188, 106.738],
          ['Jl. Daan Mogot', '119', -6.165, 106.778],
          ['Jl. Tanjung Duren Raya', '83', -6.176, 106.788],
        ],
        'Jakarta Utara': [['Jl. Boulevard Raya', '5', -6.156, 106.906]],
      },
    },
    {
      name: 'Bali',
      streets: {
        Badung: [
          ['Jl. Raya Canggu', '8', -8.6478, 115.1385, 'Kuta Utara'],
          ['Jl. Petitenget', '40', -8.679, 115.153, 'Kuta Utara'],
          ['Jl. Raya Uluwatu', '112', -8.793, 115.16, 'Kuta Selatan'],
          ['Jl. Siligita', '21', -8.799, 115.223, 'Kuta Selatan'],
          ['Jl. Raya Mengwi', '63', -8.544, 115.17, 'Mengwi'],
        ],
        Denpasar: [
          ['Jl. Teuku Umar', '200', -8.674, 115.206],
          ['Jl. Gajah Mada', '37', -8.656, 115.213],
          ['Jl. Danau Tamblingan', '51', -8.69, 115.262],
          ['Jl. Hayam Wuruk', '144', -8.66, 115.231],
          ['Jl. Raya Sesetan', '310', -8.698, 115.217],
        ],
        Gianyar: [
          ['Jl. Raya Ubud', '22', -8.507, 115.262],
          ['Jl. Monkey Forest', '88', -8.514, 115.26],
          ['Jl. Hanoman', '16', -8.512, 115.265],
          ['Jl. Raya Sukawati', '70', -8.596, 115.282],
          ['Jl. Raya Mas', '9', -8.54, 115.27],
        ],
      },
    },
    {
      name: 'Bandung',
      streets: {
        Coblong: [
          ['Jl. Ir. H. Juanda', '155', -6.887, 107.615, 'Dago'],
          ['Jl. Dago Asri', '14', -6.878, 107.617, 'Dago'],
          ['Jl. Tamansari', '64', -6.896, 107.608, 'Lebak Siliwangi'],
          ['Jl. Dipati Ukur', '35', -6.891, 107.617, 'Lebak Siliwangi'],
        ],
        Sukajadi: [
          ['Jl. Sukajadi', '137', -6.889, 107.596],
          ['Jl. Dr. Djunjunan', '143', -6.895, 107.589],
          ['Jl. Sindang Sirna', '8', -6.88, 107.595],
          ['Jl. Cipedes Tengah', '40', -6.886, 107.593],
        ],
        Cicendo: [
          ['Jl. Pajajaran', '82', -6.907, 107.596],
          ['Jl. Kebon Kawung', '19', -6.913, 107.601],
          ['Jl. Pasir Kaliki', '121', -6.908, 107.598],
          ['Jl. Arjuna', '56', -6.912, 107.59],
        ],
      },
    },
    {
      name: 'Medan',
      streets: {
        'Medan Baru': [
          ['Jl. Jamin Ginting', '200', 3.56, 98.658, 'Padang Bulan'],
          ['Jl. Iskandar Muda', '75', 3.583, 98.66, 'Petisah Hulu'],
        ],
      },
    },
    {
      name: 'Kalimantan Timur',
      streets: {
        Balikpapan: [
          ['Jl. Jenderal Sudirman', '47', -1.272, 116.837],
          ['Jl. Ahmad Yani', '90', -1.259, 116.838],
        ],
      },
    },
  ],
  MY: [
    {
      name: 'Kuala Lumpur',
      streets: {
        'Bukit Bintang': [
          ['Jalan Pudu', '133', 3.143, 101.703, 'Pudu'],
          ['Jalan Galloway', '9', 3.144, 101.706, 'Pudu'],
          ['Jalan Imbi', '77', 3.143, 101.713, 'Imbi'],
          ['Jalan Barat', '12', 3.142, 101.715, 'Imbi'],
          ['Jalan Alor', '41', 3.146, 101.7085],
        ],
        Bangsar: [
          ['Jalan Telawi 3', '12', 3.1312, 101.6713],
          ['Jalan Maarof', '98', 3.134, 101.669],
          ['Lorong Maarof', '7', 3.133, 101.6705],
          ['Jalan Bangkung', '21', 3.137, 101.668],
          ['Jalan Ara', '15', 3.135, 101.674],
        ],
        'Mont Kiara': [
          ['Jalan Kiara', '5', 3.17, 101.652],
          ['Jalan Kiara 3', '22', 3.172, 101.65],
          ['Jalan Duta Kiara', '8', 3.174, 101.656],
          ['Jalan Solaris 2', '30', 3.1745, 101.66],
        ],
        Cheras: [['Jalan Cheras', '388', 3.105, 101.73]],
      },
    },
    {
      name: 'Selangor',
      streets: {
        'Petaling Jaya': [
          ['Jalan SS 21/39', '3', 3.1357, 101.6218, 'Damansara Utama'],
          ['Jalan SS 21/60', '45', 3.137, 101.623, 'Damansara Utama'],
          ['Jalan PJU 1A/3', '11', 3.113, 101.581, 'Ara Damansara'],
          ['Jalan PJU 1A/20', '27', 3.116, 101.583, 'Ara Damansara'],
          ['Jalan Gasing', '64', 3.099, 101.654],
        ],
        'Shah Alam': [
          ['Jalan Plumbum 7/102', '19', 3.072, 101.492],
          ['Jalan Kristal 7/68', '33', 3.075, 101.488],
          ['Persiaran Masjid', '2', 3.078, 101.521],
          ['Jalan Setia Prima', '8', 3.1, 101.456],
        ],
        'Subang Jaya': [
          ['Jalan SS 15/4', '66', 3.076, 101.588],
          ['Jalan SS 18/6', '29', 3.069, 101.585],
          ['Jalan USJ 10/1', '14', 3.05, 101.585],
          ['Persiaran Kewajipan', '5', 3.056, 101.592],
        ],
      },
    },
    {
      name: 'Pulau Pinang',
      streets: {
        'George Town': [
          ['Jalan Burma', '368', 5.431, 100.312, 'Pulau Tikus'],
          ['Jalan Kelawai', '52', 5.435, 100.31, 'Pulau Tikus'],
          ['Jalan Jelutong', '211', 5.398, 100.315, 'Jelutong'],
          ['Lebuh Armenian', '18', 5.415, 100.337],
          ['Lebuh Chulia', '140', 5.418, 100.336],
        ],
        'Bayan Lepas': [
          ['Persiaran Bayan Indah', '10', 5.333, 100.307],
          ['Jalan Tengah', '7', 5.33, 100.29],
          ['Jalan Sultan Azlan Shah', '96', 5.308, 100.285],
          ['Lintang Mayang Pasir 2', '15', 5.329, 100.297],
        ],
        'Tanjung Bungah': [
          ['Jalan Tanjung Bungah', '480', 5.463, 100.288],
          ['Jalan Lembah Permai', '24', 5.46, 100.29],
          ['Jalan Chee Seng', '33', 5.465, 100.28],
        ],
      },
    },
    {
      name: 'Johor',
      streets: {
        'Johor Bahru': [
          ['Jalan Tebrau', '180', 1.483, 103.76, 'Tebrau'],
          ['Jalan Larkin', '45', 1.49, 103.743, 'Larkin'],
        ],
      },
    },
    {
      name: 'Perak',
      streets: {
        Ipoh: [
          ['Jalan Sultan Idris Shah', '71', 4.597, 101.079],
          ['Jalan Raja Permaisuri Bainun', '25', 4.601, 101.084],
        ],
      },
    },
  ],
};
