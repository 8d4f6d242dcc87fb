/**
 * Dishes that an Indian household knows: name | what 100 g hold, in kilocalories and in grams of
 * carbohydrates, fat and protein | its portions, with their weight where it isn't the usual one |
 * the meals at which it is usual, by the letters of `meals`.
 */
export const dishTable = `
# Breakfasts and tiffin
Idli|145 30 0.4 5|Piece 40|BD
Rava idli|165 27 4 5|Piece 50|B
Ragi idli|140 28 0.9 4.6|Piece 40|BD
Oats idli|138 24 2 5.8|Piece 40|BD
Plain dosa|168 29 3.7 3.9|Piece 80|BD
Masala dosa|166 25 5.5 3.8|Piece 160|BD
Ghee roast dosa|235 30 11 4.4|Piece 90|B
Onion dosa|172 28 4.6 4|Piece 100|BD
Neer dosa|125 25 1.5 2.5|Piece 50|B
Ragi dosa|155 28 3 3.6|Piece 80|BD
Rava dosa|195 30 6.5 4|Piece 90|B
Oats dosa|165 25 4.5 5.5|Piece 80|BD
Wheat dosa|160 28 3 5|Piece 80|BD
Pesarattu|155 22 3.5 8.5|Piece 90|BD
Adai|185 26 5 8|Piece 90|BD
Uttapam|165 27 4.2 4.4|Piece 120|BD
Vegetable uttapam|150 24 4 4.2|Piece 140|BD
Appam|150 28 3 2.8|Piece 60|BD
Idiyappam|145 32 0.5 2.6|Piece 50|BD
Puttu|165 33 2.2 3.2|Piece 100|B
Paniyaram|205 31 7 4.6|Piece 25|BS
Ven pongal|140 20 4.6 4.2|Katori, Bowl|B
Millet pongal|132 19 4 4.4|Katori, Bowl|B
Sweet pongal|210 36 6 3.4|Katori|BS
Vegetable upma|128 19.5 4 3.3|Katori, Bowl|B
Oats upma|120 17 4 4|Katori, Bowl|B
Broken wheat upma|115 19 2.8 3.6|Katori, Bowl|BD
Millet upma|118 19 3 3.6|Katori, Bowl|BD
Vermicelli upma|138 23 3.6 3.6|Katori, Bowl|B
Quinoa upma|125 18 4 4.6|Katori, Bowl|BD
Poha|135 23 3.6 2.8|Katori, Plate 200|B
Vegetable poha|125 21 3.2 2.9|Katori, Plate 200|B
Oats porridge|60 10 1.2 2.4|Bowl, Katori|B
Oats porridge with milk|90 13 2.3 4.2|Bowl, Katori|B
Masala oats|85 13 2 3.4|Bowl, Katori|BS
Ragi porridge|62 12 0.6 1.8|Bowl, Glass|EB
Ragi malt with milk|75 12 1.6 2.8|Glass, Cup|EB
Broken wheat porridge|75 14 0.9 2.6|Bowl, Katori|B
Rice kanji|45 9.6 0.2 1|Bowl, Glass|BN
Moong dal chilla|165 21 5 9|Piece 70|BS
Besan chilla|185 21 7.5 8|Piece 70|BS
Oats chilla|160 21 5 7|Piece 70|B
Thepla|290 42 10 8|Piece 35|BS
Dhokla|160 23 4.6 7|Piece 40|BS
Khandvi|155 15 7.5 7|Piece 20|S
Sabudana khichdi|190 31 6.6 2.2|Katori, Bowl|B
Misal pav|165 22 5.8 6|Plate|B
Vada pav|265 36 11 6|Piece 130|S
Pav bhaji|155 22 5.6 4|Plate|SD
Poori|370 44 19 6.6|Piece 25|B
Poori with potato masala|235 31 10.5 4.4|Plate 200|B
Bhatura|340 45 15 7|Piece 80|B
Chole bhature|240 31 10 7|Plate|B
Medu vada|280 29 15 8.5|Piece 45|BS
Dahi vada|160 17 7 7|Piece 80|SL
Masala vada|285 30 14.5 9|Piece 35|S
Bonda|270 34 13 4.4|Piece 45|S
Cornflakes with milk|110 18 2 4.2|Bowl|B
Wheat flakes with milk|105 17.5 1.8 4.4|Bowl|B
Muesli with milk|135 20 3.6 5|Bowl|B
# Breads
Chapati|243 46 3.7 8.5|Piece 35|LD
Phulka|235 47 1.3 8.5|Piece 28|LD
Chapati with ghee|285 45 8.5 8.2|Piece 38|LD
Multigrain roti|240 43 4 8.8|Piece 40|LD
Jowar roti|220 45 1.7 6.6|Piece 50|LD
Bajra roti|230 43 3.2 7|Piece 50|LD
Ragi roti|210 43 1.5 4.8|Piece 50|LD
Missi roti|265 42 6 11|Piece 45|LD
Akki roti|215 39 4.6 3.8|Piece 70|BD
Rumali roti|260 50 3.2 8|Piece 50|LD
Tandoori roti|265 52 2.2 8.8|Piece 60|LD
Naan|290 49 6 9|Piece 90|LD
Garlic naan|315 48 9.5 8.8|Piece 95|LD
Kulcha|290 48 7 8.4|Piece 80|LD
Plain paratha|310 43 12 7.6|Piece 60|BD
Aloo paratha|235 34 8.5 5.4|Piece 110|B
Gobi paratha|220 31 8 5.6|Piece 110|B
Mooli paratha|215 30 8 5.4|Piece 110|B
Methi paratha|265 37 10 7|Piece 70|B
Palak paratha|255 36 9.5 7|Piece 70|B
Paneer paratha|270 32 11.5 10|Piece 110|B
Malabar parotta|330 45 13.5 7|Piece 70|LD
White bread|265 50 3.2 8.6|Slice|B
Brown bread|250 45 3.2 9.5|Slice|B
Wholewheat bread|247 43 3.4 12|Slice|B
Multigrain bread|255 43 4 12|Slice|B
Wholewheat toast with butter|320 42 13 9.4|Slice 36|B
Pav|285 52 4.8 8.4|Piece 40|BS
Rusk|410 73 9 10|Piece 12|ES
Khakhra|410 62 13 11.5|Piece 15|S
# Sandwiches and other light meals
Vegetable sandwich|190 29 5.4 6|Piece 130|BS
Grilled vegetable sandwich|215 29 7.8 6.6|Piece 140|BS
Cheese sandwich|290 31 13 11|Piece 110|BS
Paneer sandwich|240 28 9.5 10|Piece 130|BS
Egg sandwich|225 24 9.5 10.5|Piece 130|BS
Chicken sandwich|225 23 8 14.5|Piece 140|BS
Egg roll|235 26 10 9|Piece 150|S
Vegetable pasta|140 22 3.8 4.6|Katori, Plate|D
Vegetable noodles|150 23 4.4 4|Katori, Plate|D
Instant noodles|140 20 5.2 3.2|Katori, Bowl|S
Vegetable pizza|250 32 9 10|Slice 100|D
Vegetable burger|235 33 8.4 6.4|Piece 150|S
# Rice
White rice|130 28.5 0.3 2.6|Katori, Cup, Bowl|LD
Brown rice|110 23 0.9 2.4|Katori, Cup, Bowl|LD
Parboiled rice|122 26.5 0.3 2.7|Katori, Cup, Bowl|LD
Red rice|112 23.5 0.9 2.5|Katori, Cup, Bowl|LD
Basmati rice|128 28 0.4 2.8|Katori, Cup, Bowl|LD
Foxtail millet|119 23 1.3 3.6|Katori, Cup|LD
Little millet|115 23 1.2 2.9|Katori, Cup|LD
Quinoa|120 21 1.9 4.4|Katori, Cup|LD
Broken wheat|105 22 0.4 3.4|Katori, Cup|LD
Curd rice|105 16 2.8 3.2|Katori, Bowl|LD
Lemon rice|165 27 5 3|Katori, Bowl|L
Tamarind rice|185 30 5.8 3.2|Katori, Bowl|L
Tomato rice|150 25 4.2 2.9|Katori, Bowl|L
Coconut rice|190 26 8 3.2|Katori, Bowl|L
Sambar rice|118 19 2.8 3.8|Katori, Bowl|LD
Bisi bele bath|130 20 3.6 4|Katori, Bowl|LB
Vangi bath|150 24 4.6 2.9|Katori, Bowl|L
Jeera rice|150 27 3.3 2.8|Katori, Plate|LD
Vegetable pulao|140 23 3.8 3.2|Katori, Plate|LD
Vegetable biryani|145 22 4.6 3.6|Katori, Plate|LD
Egg biryani|160 20 5.4 6.6|Katori, Plate|LD
Chicken biryani|170 18.5 6 10|Katori, Plate|LD
Mutton biryani|195 18 8.8 10.5|Katori, Plate|LD
Vegetable fried rice|155 25 4.6 3.4|Katori, Plate|LD
Egg fried rice|170 23 6 5.8|Katori, Plate|LD
Moong dal khichdi|110 17 2.6 4.4|Katori, Bowl|LD
Vegetable khichdi|100 15.5 2.4 3.8|Katori, Bowl|LD
Millet khichdi|105 16 2.6 4.2|Katori, Bowl|LD
# Dals, sambars and rasams
Toor dal|80 12 1.3 5|Katori, Bowl|LD
Moong dal|78 11.5 1.2 5.4|Katori, Bowl|LD
Masoor dal|82 12.2 1.3 5.4|Katori, Bowl|LD
Chana dal|98 14 2 5.8|Katori, Bowl|LD
Urad dal|96 12.5 2.3 6|Katori, Bowl|LD
Green moong dal|88 13 1.6 5.6|Katori, Bowl|LD
Dal tadka|100 12 3.4 5.3|Katori, Bowl|LD
Dal fry|105 12 4 5.2|Katori, Bowl|LD
Dal makhani|140 13.5 7 5.8|Katori, Bowl|LD
Palak dal|78 10.4 2 4.8|Katori, Bowl|LD
Lauki dal|68 9.6 1.6 4|Katori, Bowl|LD
Panchmel dal|96 13 2.4 5.8|Katori, Bowl|LD
Gujarati dal|78 13 1.4 3.8|Katori, Bowl|LD
Dal dhokli|125 19 3.4 4.8|Katori, Bowl|LD
Mango dal|78 12 1.5 4.4|Katori, Bowl|LD
Vegetable sambar|60 8.6 1.6 3|Katori, Bowl|BL
Onion sambar|64 9.2 1.8 3|Katori, Bowl|BL
Tomato rasam|24 3.6 0.7 0.9|Katori, Glass|LD
Pepper rasam|24 3.5 0.7 1|Katori, Glass|LD
Mor kuzhambu|70 5.6 4 2.8|Katori|L
Vatha kuzhambu|90 10.5 4.6 1.8|Katori|L
Kadhi|72 7 3.4 3.2|Katori, Bowl|LD
Vegetable kootu|82 9.6 3 4|Katori|LD
Keerai masiyal|58 6 2.4 3.2|Katori|LD
Rajma masala|118 15.5 3.4 6|Katori, Bowl|LD
Chole masala|135 17.5 4.2 6.4|Katori, Bowl|LD
Kala chana curry|128 17 3.6 6.6|Katori, Bowl|LD
Green peas curry|102 11.5 4.2 4.4|Katori|LD
Moong sprouts curry|98 12 2.8 6|Katori|LD
Soya chunks curry|118 8.6 4.6 10.5|Katori|LD
# Vegetables
Beans poriyal|74 9 3 2.6|Katori 100, Cup 130|LD
Cabbage poriyal|68 7.6 3.2 2|Katori 100, Cup 130|LD
Carrot poriyal|78 10 3.4 1.5|Katori 100, Cup 130|LD
Beetroot poriyal|80 10.5 3.2 2|Katori 100, Cup 130|LD
Cluster beans poriyal|72 8.6 2.8 3|Katori 100|LD
Avial|105 9.5 6.2 2.6|Katori|LD
Thoran|88 7.6 5.4 2.4|Katori 100|LD
Vegetable stew|82 8.6 4.4 1.9|Katori, Bowl|BD
Vegetable kurma|112 10.5 6.4 2.8|Katori|BD
Potato roast|155 22 6.4 2.4|Katori 100|LD
Potato masala|108 16.5 3.6 2.2|Katori|BD
Aloo gobi|92 11 4.2 2.6|Katori|LD
Aloo matar|98 13 3.6 3.2|Katori|LD
Jeera aloo|128 19 4.6 2.2|Katori 100|LD
Dum aloo|132 15.5 6.6 2.8|Katori|LD
Bhindi masala|92 9 5 2.4|Katori 100|LD
Baingan bharta|78 7.8 4.2 1.9|Katori|LD
Ennai kathirikai|122 9 8.4 2.4|Katori|L
Lauki sabzi|52 5.6 2.6 1.2|Katori|LD
Karela fry|105 8.6 7 2|Katori 100|LD
Pumpkin sabzi|66 9 2.6 1.4|Katori|LD
Mixed vegetable sabzi|82 9.4 3.8 2.6|Katori|LD
Capsicum masala|88 7.6 5.4 2|Katori|LD
Mushroom masala|82 6 4.8 3.6|Katori|LD
Palak paneer|135 5.2 9.6 7.2|Katori|LD
Matar paneer|145 8.4 9 7.4|Katori|LD
Paneer butter masala|215 8.2 16.5 8.6|Katori|LD
Kadai paneer|185 6.8 13.5 9|Katori|LD
Paneer bhurji|210 5.4 15 13|Katori 100|BD
Grilled paneer|210 4 16 14|Plate 100, Piece 25|D
Paneer tikka|195 6.4 13 13|Piece 30, Plate 150|SD
Tofu bhurji|125 4.4 7.8 9.6|Katori 100|BD
Malai kofta|225 13.5 16 6.6|Katori|LD
Undhiyu|142 14 7.8 4|Katori|L
Sarson ka saag|86 6.8 4.8 3.8|Katori|LD
Jackfruit curry|105 13 4.6 2.6|Katori|LD
Tapioca with coconut|165 32 3.8 1.4|Katori, Bowl|BS
Steamed vegetables|42 7 0.5 2.2|Katori, Bowl|LD
Stir-fried vegetables|72 7.8 3.6 2.4|Katori, Bowl|LD
# Salads, raitas and chutneys
Cucumber salad|16 2.8 0.1 0.7|Katori 100, Bowl 150|LD
Green salad|24 4.4 0.2 1.2|Katori 100, Bowl 150|LD
Kachumber salad|30 5.4 0.3 1.2|Katori 100, Bowl 150|LD
Carrot salad|44 8.6 0.4 1.1|Katori 100, Bowl 150|LD
Sprouts salad|88 14 0.8 6.4|Katori 100, Bowl 150|MS
Chickpea salad|118 17 2.8 6|Katori 100, Bowl 150|SD
Kosambari|96 12 2.6 6|Katori 100|L
Fruit salad|58 13 0.3 0.8|Katori, Bowl 200|MS
Chicken salad|112 4.6 4.6 13.2|Bowl 200|LD
Cucumber raita|48 4.2 2.2 2.6|Katori|LD
Boondi raita|92 8 4.8 3.8|Katori|LD
Mixed vegetable raita|52 5 2.2 2.7|Katori|LD
Coconut chutney|190 8 16 3.4|Tablespoon, Katori 60|BS
Tomato chutney|82 8.6 4.6 1.6|Tablespoon, Katori 60|BS
Mint chutney|48 6.6 1.2 2.4|Tablespoon, Katori 60|BS
Coriander chutney|46 6 1.2 2.4|Tablespoon, Katori 60|BS
Peanut chutney|285 12 22 11|Tablespoon, Katori 60|B
Tamarind chutney|165 39 0.3 1.2|Tablespoon|S
Idli podi with oil|480 34 31 16|Tablespoon 10|B
Mango pickle|175 8 15 1.4|Teaspoon 8|LD
# Eggs, fish and meat
Boiled egg|155 1.1 10.8 12.8|Piece 50|BS
Boiled egg white|50 0.7 0.2 11|Piece 33|BS
Omelette|175 1.6 13 12|Piece 65|B
Masala omelette|165 3 11.8 11|Piece 80|B
Scrambled egg|170 1.8 12.8 11.4|Katori 100|B
Egg bhurji|170 3.6 12 11.4|Katori 100|BD
Fried egg|195 0.9 15 13.4|Piece 46|B
Egg curry|132 5 9 7.6|Katori|LD
Chicken curry|145 4.6 8.4 12.6|Katori, Bowl|LD
Butter chicken|185 6 12.4 12.2|Katori|LD
Chicken stew|105 5.4 5 9.4|Katori, Bowl|BD
Chicken 65|235 11 12.5 19.5|Plate 150|S
Tandoori chicken|165 3.2 7 22|Piece 90, Plate 180|D
Chicken tikka|155 3.4 6 22|Piece 30, Plate 150|SD
Grilled chicken|160 0.6 5 28|Piece 100|D
Chicken keema|175 4 10.4 16.4|Katori 100|D
Chicken soup|42 3 1.4 4.4|Bowl, Cup|D
Mutton curry|185 4.4 12.8 13|Katori|LD
Mutton keema|215 4.6 15.6 14|Katori 100|LD
Fish curry|112 4 5.8 11|Katori, Bowl|LD
Kerala fish curry|118 3.8 6.8 10.8|Katori, Bowl|LD
Fish fry|205 6.6 11.4 19|Piece 80|LD
Grilled fish|135 1 4.8 22|Piece 100|D
Steamed fish|108 0.6 2.4 21|Piece 100|D
Prawn curry|108 4 5.4 11|Katori|LD
# Soups
Tomato soup|40 6.2 1.2 1.1|Bowl, Cup|D
Vegetable soup|32 5 0.8 1.2|Bowl, Cup|D
Sweet corn soup|48 8 1 1.6|Bowl, Cup|D
Spinach soup|34 3.8 1.4 1.6|Bowl, Cup|D
Lentil soup|56 8 1 3.6|Bowl, Cup|D
Mushroom soup|50 4.8 2.6 1.8|Bowl, Cup|D
Drumstick soup|28 3.8 0.8 1.4|Bowl, Cup|D
# Snacks
Chickpea sundal|160 24 3.4 8|Katori 100|S
Green gram sundal|132 19.5 2.4 8|Katori 100|S
Sweet corn sundal|118 19.5 3 3.6|Katori 100|S
Boiled sweet corn|96 19 1.5 3.4|Katori 100, Piece 120|S
Roasted corn on the cob|105 21 1.6 3.4|Piece 120|S
Boiled peanuts|310 19 22 13.5|Handful, Katori 80|S
Roasted peanuts|585 21 49 24|Handful|MS
Peanut chikki|510 52 28 14|Piece 25|S
Roasted chana|370 56 6 21|Handful|MS
Roasted makhana|390 70 6.5 9.6|Katori 20, Bowl 35|MS
Puffed rice|380 86 0.8 7.5|Katori 15, Bowl 30|S
Bhel puri|185 30 5 5|Plate 120, Katori 60|S
Pani puri|165 25 5.8 3.8|Piece 30|S
Dahi puri|195 25 8 5|Piece 40|S
Papdi chaat|215 25 10 5.4|Plate 150|S
Aloo tikki|185 25 8 3.4|Piece 60|S
Samosa|290 32 16 4.8|Piece 70|S
Kachori|395 42 22 7.4|Piece 50|S
Onion pakora|310 28 19 7|Piece 20, Plate 100|S
Vegetable pakora|285 26 17 6.8|Piece 20, Plate 100|S
Banana bajji|245 30 12.5 3.4|Piece 35|S
Vegetable cutlet|190 24 8.6 4.2|Piece 60|S
Vegetable momo|165 27 3.8 5|Piece 25, Plate 150|S
Chicken momo|180 22 5.6 10|Piece 25, Plate 150|S
Spring roll|240 28 12 4.8|Piece 60|S
French fries|310 40 15 3.6|Plate 120|S
Potato chips|540 52 35 6.4|Handful 20|S
Banana chips|520 58 31 2.4|Handful 20|S
Murukku|510 55 28 8.6|Piece 15|S
South Indian mixture|530 46 33 12|Handful 25|S
Chivda|470 52 25 9|Handful 25|S
Sev|550 42 37 13|Handful 20|S
Papad, roasted|310 50 3 21|Piece 10|LD
Papad, fried|430 42 21 17.5|Piece 12|L
Marie biscuit|440 76 11.5 7.6|Piece 6|ES
Salted cracker|490 63 23 7.4|Piece 5|S
Protein bar|375 41 12.5 26|Piece 50|MS
Popcorn|390 74 5.5 12|Bowl 15|S
Dates and nuts ladoo|410 54 19.5 8|Piece 25|MS
Ragi ladoo|430 59 19 6.4|Piece 30|S
Sesame ladoo|495 50 29 10.5|Piece 20|S
Besan ladoo|490 54 27 8.6|Piece 35|S
# Nuts, seeds and dried fruit
Soaked almonds|580 18 50 21|Piece 1.4, Handful 14|ES
Almonds|600 20 51 21|Piece 1.2, Handful|EMS
Walnuts|665 13 64 15|Piece 4, Handful|EMS
Cashews|575 30 45 18|Piece 1.5, Handful|MS
Pistachios|575 27 46 20.5|Piece 0.7, Handful|MS
Mixed nuts|600 22 51 18|Handful|EMS
Pumpkin seeds|565 13 47 29|Tablespoon 10, Handful|MS
Flaxseeds|535 29 42 18|Tablespoon 10|EM
Chia seeds|480 42 31 16.5|Tablespoon 12|EM
Soaked fenugreek seeds|160 27 3 10.5|Teaspoon|E
Dates|290 69 0.4 2.4|Piece 8|EMS
Raisins|305 72 0.5 3|Tablespoon 10, Handful|EM
Dried figs|255 58 0.9 3.2|Piece 8|EM
# Fruit
Apple|56 13.2 0.2 0.3|Piece 160|MS
Banana|95 22.5 0.3 1.1|Piece 100|EMS
Nendran banana|125 30 0.3 1.3|Piece 140|BS
Guava|57 11.6 0.8 2.2|Piece 120|MS
Orange|48 10.8 0.1 0.9|Piece 130|MS
Sweet lime|42 9 0.3 0.8|Piece 140|MS
Papaya|40 9 0.2 0.5|Katori, Slice 100|MS
Mango|64 14.8 0.4 0.7|Piece 200, Katori|MS
Watermelon|32 7.3 0.2 0.6|Katori, Slice 200|MS
Muskmelon|33 7.4 0.2 0.7|Katori, Slice 150|MS
Pineapple|51 12.2 0.1 0.5|Katori, Slice 80|MS
Pomegranate|80 17 1 1.5|Katori, Piece 150|MS
Grapes|68 16.4 0.2 0.6|Katori, Handful 60|MS
Pear|56 13.4 0.2 0.4|Piece 160|MS
Plum|48 11 0.3 0.7|Piece 60|MS
Strawberries|36 7.4 0.3 0.7|Katori, Piece 15|MS
Kiwi|64 13.6 0.5 1.1|Piece 75|MS
Jamun|62 14 0.3 0.8|Katori, Handful 60|MS
Custard apple|98 22.4 0.4 1.8|Piece 120|MS
Sapota|92 20.6 1 0.5|Piece 80|MS
Jackfruit|98 22.6 0.5 1.7|Katori, Piece 25|MS
Dragon fruit|56 12 0.4 1.2|Piece 200, Katori|MS
Avocado|168 8.5 14.7 2|Piece 140|BM
Amla|50 10.4 0.5 0.9|Piece 30|EM
# Milk and what is made of it
Cow's milk|66 4.9 3.9 3.3|Glass, Cup|EBN
Toned milk|58 4.7 3 3.2|Glass, Cup|EBN
Low-fat milk|45 4.8 1.5 3.4|Glass, Cup|EBN
Skimmed milk|35 4.9 0.2 3.5|Glass, Cup|EBN
Buffalo milk|105 5 7.2 4|Glass, Cup|EBN
Soya milk|42 2.4 1.9 3.3|Glass, Cup|BN
Low-fat milk with turmeric|45 4.8 1.5 3.4|Glass 200, Cup 150|N
Badam milk|92 11 3.8 3.6|Glass, Cup|NS
Curd|62 4.6 3.4 3.4|Katori, Cup|LD
Low-fat curd|48 5 1.6 3.8|Katori, Cup|LD
Greek yogurt|78 4.2 3.6 7.4|Katori 100, Cup|MS
Buttermilk|20 2 0.75 1.3|Glass 200, Cup|ML
Spiced buttermilk|22 2.4 0.8 1.3|Glass 200, Cup|ML
Sweet lassi|82 12.4 2.4 2.6|Glass|LM
Salted lassi|48 3.8 2.6 2.6|Glass|LM
Paneer|290 4 23 18.5|Piece 25, Katori 100|LD
Low-fat paneer|190 5 9.6 21|Piece 25, Katori 100|LD
Tofu|95 2.6 5.4 9.6|Piece 25, Katori 100|LD
Cheese slice|310 6 25 16|Slice 20|BS
Ghee|890 0 99 0|Teaspoon, Tablespoon|LD
Butter|725 0.5 80 0.8|Teaspoon, Tablespoon|B
# Drinks
Lemon tea without sugar|5 1.3 0 0|Cup 150|ES
Green tea|2 0.4 0 0.1|Cup 150|ES
Black tea without sugar|2 0.4 0 0.1|Cup 150|ES
Ginger tea without sugar|20 1.8 1 0.9|Cup 150|ES
Tea with milk, no sugar|24 2 1.2 1.2|Cup 150|EBS
Tea with milk and sugar|44 7 1.2 1.1|Cup 150|EBS
Masala chai|48 7.6 1.3 1.2|Cup 150|EBS
Filter coffee without sugar|38 3 1.9 1.8|Cup 120|EBS
Filter coffee with sugar|60 8.6 1.9 1.7|Cup 120|EBS
Black coffee|2 0.3 0 0.2|Cup 150|EBS
Cold coffee|82 12 2.6 2.6|Glass|S
Hot chocolate|90 13 2.8 3.2|Cup|N
Tender coconut water|19 4 0.1 0.4|Glass, Piece 300|M
Lime water without sugar|6 1.4 0 0.1|Glass|EM
Lime juice with sugar|36 9 0 0.1|Glass|M
Jaljeera|12 2.7 0.1 0.3|Glass|M
Aam panna|48 12 0.1 0.2|Glass|M
Sugarcane juice|58 14.2 0.1 0.2|Glass|M
Orange juice|44 10.2 0.2 0.7|Glass|BM
Mosambi juice|40 9.4 0.1 0.6|Glass|BM
Watermelon juice|30 7 0.1 0.5|Glass|M
Pomegranate juice|56 13.2 0.2 0.3|Glass|M
Carrot juice|38 8.6 0.2 0.8|Glass|EM
Amla juice|18 4.2 0.1 0.2|Glass 100|E
Bottle gourd juice|14 2.9 0.1 0.4|Glass|E
Banana smoothie|85 14.5 1.8 2.6|Glass|BM
Spinach smoothie|52 9.2 0.8 2|Glass|EB
Mango milkshake|98 16 2.6 2.6|Glass|S
Protein shake|62 4.2 1 9|Glass|BM
Cola|42 10.6 0 0|Glass|S
Barley water|20 4.5 0.1 0.4|Glass|EM
# Sweets
Gulab jamun|320 48 12.5 5|Piece 45|S
Rasgulla|185 38 1.8 4.6|Piece 50|S
Rasmalai|195 24 7.8 7.2|Piece 60|S
Jalebi|375 62 13.5 3|Piece 30|S
Rava kesari|285 42 12 2.8|Katori 100|BS
Mysore pak|560 50 38 5.4|Piece 30|S
Kaju katli|470 56 23.5 9|Piece 15|S
Barfi|410 52 19 9|Piece 30|S
Carrot halwa|215 27 10 4|Katori 100|S
Semiya payasam|135 21 4.2 3.4|Katori|L
Rice kheer|130 20 4 3.4|Katori|LD
Shrikhand|235 37 7 6.4|Katori 100|L
Mishti doi|145 21 4.6 4.6|Katori 100|LD
Puran poli|300 52 7 7|Piece 80|L
Vanilla ice cream|200 23.5 10.8 3.6|Katori 70|D
Kulfi|215 23 11 5.8|Piece 60|D
Dark chocolate|570 45 40 8|Piece 5|S
Jaggery|385 97 0.1 0.4|Teaspoon|S
Honey|320 80 0 0.3|Teaspoon|E
`;
