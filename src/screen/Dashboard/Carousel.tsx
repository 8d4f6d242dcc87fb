/*
 * Draws the server's cards in a sideways row and opens the page behind each. The kind from kindOf
 * decides both the look and the target: a product without a picture becomes a ProductCard, the
 * picture kinds become one pressable picture, and everything else goes to ChallengeBanner, which
 * handles its own presses. Presses on the first two go through open, and banners from there to
 * openBanner. Quizzes and chats are handed to the parent.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import type { AppNavigation } from '@/routes';
import { openPageOutside } from '@/services/openOutside';
import { captureEvent } from '@/services/analytics';
import type { DashboardProduct } from '@/services/records';
import { openPlans } from '@/shared/shop/openPlans';
import { useAppSelector } from '@/store';
import { ChallengeBanner } from './ChallengeBanner';
import { Picture } from '@/components/Picture';
import { cardRow } from './Section';

/**
 * A kind missing here is drawn as a challenge. An "information" card is a picture whose press is
 * counted but leads nowhere.
 */
const pictureKinds = ['product', 'cgmplan', 'banner', 'information', 'link'];

/** Blanks around the kind don't count, except for products. */
function kindOf({ type }: DashboardProduct) {
  // A card may come without a type; it then counts as an empty kind, which is no picture kind.
  const written = (type ?? '').toLowerCase();
  const kind = written.trim();
  // "PRODUCT" gives "product" and " Banner " gives "banner", but " product " comes back with its
  // blanks. It then matches no picture kind and is drawn as a challenge.
  return kind === 'product' ? written : kind;
}

/**
 * The parent owns the chat and the quiz. The chat gets the navigation to work with, the quiz gets
 * the whole banner.
 */
interface CarouselProps {
  onChat: (page: AppNavigation) => void;
  onQuiz: (quiz: NonNullable<DashboardProduct['bannerObj']>) => void;
}

/** The cards that the server has for this participant: offers, films, links, challenges. */
export function Carousel({ onChat, onQuiz }: CarouselProps) {
  const navigation = useAppNavigation();
  const { width } = useAppWindow();
  const products = useAppSelector((state) => state.product.dashboardDetailData?.products ?? []);
  const user = useAppSelector((state) => state.auth.user);
  // On a window 400 wide, one card takes 368. Several take 328 each, which leaves the edge of the
  // next one in sight as a hint to scroll.
  const cardWidth = width * (products.length === 1 ? 0.92 : 0.82);
  // Stands below the hooks, since React needs the same hooks in the same order whether there are
  // cards or not.
  if (products.length === 0) return null;

  // The banner's inner type is compared in lower case. A missing banner or another type does
  // nothing.
  const openBanner = (banner: DashboardProduct['bannerObj']) => {
    switch (banner?.type?.toLowerCase()) {
      case 'video':
        return navigation.navigate('VideoPlayer', {
          videoUrl: banner.redirectURL,
          videoInstructions: banner.instructions,
        });
      case 'link':
        return openPageOutside(banner.redirectURL);
      case 'question':
        // A match on "question" proves that the banner exists, so it fits the parameter, which
        // allows no null.
        return onQuiz(banner);
      case 'independence':
        return onChat(navigation);
    }
  };

  const open = (product: DashboardProduct) => {
    // The event carries the type as the server wrote it, not the tidied kind, so " Banner " is
    // counted with its blanks.
    captureEvent(`Dashboard_Banner_${product.type}_clicked`, user);
    switch (kindOf(product)) {
      case 'product':
        return navigation.navigate('DeviceDetail', { productId: product.id });
      case 'cgmplan':
        return openPlans(navigation, { planType: 'cgmplan' });
      case 'banner':
        return openBanner(product.bannerObj);
      case 'link':
        return openPageOutside(product.redirectUrl);
    }
  };

  // Picks one of three looks, in an order that matters. Place serves as the key, as ids may be
  // missing.
  const card = (product: DashboardProduct, place: number) => {
    const kind = kindOf(product);
    // Must come before the test for picture kinds: "product" is among them, and a product without
    // a picture would otherwise be an empty frame.
    if (kind === 'product' && !product.bannerImage) {
      return <ProductCard key={place} product={product} width={cardWidth} onOpen={() => open(product)} />;
    }
    if (!pictureKinds.includes(kind)) {
      // Gets onChat but not open, because a challenge counts its own presses and chooses its own
      // page.
      return <ChallengeBanner key={place} challenge={product} width={cardWidth} onChat={onChat} />;
    }
    // The first text that isn't empty names the card for screen readers and also goes to the
    // picture. An empty heading1 counts as missing, which ?? would not do.
    const words = product.heading1 || product.bannerObj?.name || product.title || 'Offer';
    return (
      <Pressable key={place} accessibilityRole="button" accessibilityLabel={words} onPress={() => open(product)}>
        <Picture address={product.bannerImage} words={words} style={[styles.card, { width: cardWidth }]}>
          <Spinner size="small" />
        </Picture>
      </Pressable>
    );
  };

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={cardRow.list}
      contentContainerStyle={cardRow.content}
    >
      {products.map(card)}
    </ScrollView>
  );
}

/**
 * A product drawn from its texts and prices. The card itself can't be pressed; its button alone
 * calls onOpen.
 */
function ProductCard({ product, width, onOpen }: { product: DashboardProduct; width: number; onOpen: () => void }) {
  // The original price is struck through just when it differs from the price: 500 and 400 show
  // both, 400 and 400 show one. Boolean is needed because a price of 0 would otherwise be rendered
  // as a bare number outside a text, which React Native doesn't allow.
  const { price, originalPrice } = product;
  return (
    <LinearGradient
      colors={['#F4F5D5', '#FFECDA']}
      start={{ x: 0, y: 1 }}
      end={{ x: 0.9, y: 0 }}
      style={[styles.card, styles.product, { width }]}
    >
      <View style={styles.headings}>
        {product.images?.[0] !== undefined && (
          <Picture address={product.images[0]} resizeMode="contain" style={styles.image} />
        )}
        <View style={styles.words}>
          <CustomText desc={product.heading1} p2 semibold numberOfLines={2} textColor={colorSchemes.black} />
          <CustomText desc={product.heading2} p3 regular numberOfLines={2} textColor={colorSchemes.greyBlack} />
        </View>
      </View>
      <View style={styles.headings}>
        <View style={styles.words}>
          {Boolean(originalPrice) && originalPrice !== price && (
            <CustomText
              desc={`₹ ${originalPrice}/-(MRP)`}
              p3
              regular
              numberOfLines={1}
              textColor={colorSchemes.greyBlack}
              style={styles.struck}
            />
          )}
          {Boolean(price) && (
            <CustomText desc={`₹ ${price}/-`} h5 bold numberOfLines={1} textColor={colorSchemes.appButtonTheme} />
          )}
        </View>
        <Button label={product.productButton || 'View'} onPress={onOpen} style={styles.buy} />
      </View>
    </LinearGradient>
  );
}

/**
 * All looks share the card's height, so the row stays even. The buy button's greatest width leaves
 * room for the prices when its text is long.
 */
const styles = StyleSheet.create({
  card: { height: 150, borderRadius: 18 },
  product: { justifyContent: 'space-between', padding: 14 },
  headings: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  image: {
    width: 50,
    height: 50,
    borderRadius: 25,
    borderWidth: 1,
    borderColor: '#FCACA7',
    backgroundColor: colorSchemes.white,
  },
  words: { flex: 1, gap: 2 },
  struck: { textDecorationLine: 'line-through' },
  buy: { minHeight: 44, maxWidth: '55%', paddingHorizontal: 12, paddingVertical: 2 },
});
