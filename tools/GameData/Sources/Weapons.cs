/*
 * A fixed table of the gear for four heroes, built once when the class is initialised and then
 * read through a single array. Each hero has two neighbouring entries, first the eWeapon one and
 * then the eSubWeapon one. An entry joins a number, a hero, a slot, a short word for the kind, two
 * sets of stats and five names with their descriptions, all in English and then Korean. Nothing is
 * computed here, so a change of balance or wording is a change of literals. The static usings let
 * the hero and slot values stand without their type names.
 */
using static Velmora.Data.EEquipType;
using static Velmora.Data.EHeroType;

namespace Velmora.GameData;

/// <summary>What heroes hold in their hands. Each has a weapon and something for the other hand.</summary>
static class Weapons
{
    /// <summary>
    /// The first numbers go up by 50, from 20000 to 20350, so a hero's second entry is 50 above the
    /// first: the bow has 20100 and the quiver 20150. Keep them distinct when adding an entry. The
    /// first set of stats holds whole amounts, the second fractions, such as 0.012f for 1.2
    /// percent; the eWeapon entries leave the second set empty. The staff splits its attack, 31 and
    /// 31, which adds up to the blade's 62. Both languages are plain strings, so the compiler won't
    /// notice when they are swapped. Readonly fixes the array reference, not its elements.
    /// </summary>
    public static readonly Gear[] All =
    [
        new(20000, eIronveil, eWeapon, "hammer", new() { atk_p = 58 }, new(),
        [
            (("Tent-Peg Mallet", "천막 말뚝 망치"), ("Has hit more thumbs than villains. So far.", "아직까지는 악당보다 엄지손가락을 더 많이 때렸어요.")),
            (("Copper Knocker", "구리 문두드리개"), ("Knock, knock. Nobody ever asks who is there.", "똑똑. 누구냐고 묻는 사람은 한 명도 없었어요.")),
            (("Parade Hammer", "행진용 망치"), ("Polished daily, apologised for weekly.", "매일 닦고, 매주 사과하는 망치예요.")),
            (("Glacier Molar", "빙하의 어금니"), ("Pulled from a glacier that should have flossed.", "이를 잘 안 닦은 빙하에서 뽑아 왔어요.")),
            (("Noon Bell", "정오의 종"), ("One swing and everybody knows what time it is.", "한 번 휘두르면 온 동네가 몇 시인지 알아요.")),
        ]),
        new(20050, eIronveil, eSubWeapon, "shield", new() { hp = 110, atk_p = 14 }, new() { def_p = 0.012f },
        [
            (("Pickle Barrel Lid", "장독 뚜껑"), ("Smells of vinegar and courage.", "식초 냄새와 용기 냄새가 나요.")),
            (("Cartwheel", "수레바퀴 방패"), ("Somewhere a cart is going in circles.", "어딘가에서 수레 한 대가 뱅글뱅글 돌고 있겠네요.")),
            (("Castle Gate, Small", "작은 성문"), ("For castles that travel light.", "짐이 가벼운 성을 위한 문이에요.")),
            (("Frozen Yawn", "얼어붙은 하품"), ("Whoever hits it feels terribly tired.", "때린 쪽이 괜히 졸려져요.")),
            (("Lion's Forehead", "사자의 이마"), ("Do not flick it.", "꿀밤 금지.")),
        ]),
        new(20100, eQuessa, eWeapon, "bow", new() { atk_p = 60 }, new(),
        [
            (("Kindling Bow", "장작 활"), ("One cold winter away from the stove.", "추운 겨울 한 번이면 난로에 들어갈 뻔했어요.")),
            (("Vinesong", "덩굴노래"), ("Hums when the wind is right. It knows one song.", "바람이 좋으면 흥얼거려요. 아는 노래는 한 곡뿐이에요.")),
            (("Patient Heron", "참을성 있는 왜가리"), ("Tall, silver and in no hurry at all.", "길고 은빛이고, 서두르는 법이 없어요.")),
            (("Splinterstar", "조각별"), ("Made from a star that landed badly.", "착지를 망친 별로 만들었어요.")),
            (("Sunthief", "해도둑"), ("The sun has asked for it back. Twice.", "해님이 돌려 달라고 했어요. 두 번이나.")),
        ]),
        new(20150, eQuessa, eSubWeapon, "quiver", new() { atk_p = 24 }, new() { critical_ratio = 0.012f },
        [
            (("Hand-Me-Down Quiver", "물려받은 화살통"), ("Three owners, one spider. The spider stays.", "주인은 세 번 바뀌었고 거미는 그대로예요.")),
            (("Mossback Quiver", "이끼등 화살통"), ("Water it and the arrows grow back.", "물을 주면 화살이 다시 자라요.")),
            (("Tin Swallow", "양철 제비"), ("Rattles a little before good luck.", "좋은 일이 생기기 전에 달그락거려요.")),
            (("Icicle Nursery", "고드름 유치원"), ("They are small now, but sharp for their age.", "아직 작지만 나이에 비해 뾰족해요.")),
            (("Phoenix Nest", "불새 둥지"), ("Kindly do not shoot the chicks.", "아기 새는 쏘지 말아 주세요.")),
        ]),
        new(20200, eOluma, eWeapon, "staff", new() { atk_p = 31, atk_m = 31 }, new(),
        [
            (("Sprouting Stick", "싹 난 지팡이"), ("Still growing. Water it on Sundays.", "아직 자라는 중이에요. 일요일마다 물을 주세요.")),
            (("Bubble Hoop", "비눗방울 고리"), ("The first spell everybody learns, and the best.", "누구나 처음 배우는, 그리고 최고의 마법이에요.")),
            (("Borrowed Crescent", "빌려온 초승달"), ("The moon gets it back at the end of the month.", "월말에는 달님에게 돌려줘야 해요.")),
            (("Frost Lecture", "서리 강의"), ("Long, cold and impossible to leave early.", "길고, 차갑고, 중간에 나갈 수 없어요.")),
            (("Dragon's Bedside Candle", "용의 머리맡 촛불"), ("Dragons are afraid of the dark. Tell no one.", "용은 어둠을 무서워해요. 비밀이에요.")),
        ]),
        new(20250, eOluma, eSubWeapon, "charm", new() { atk_m = 24 }, new() { mp_recovery_ratio = 0.03f, cooltimeReduceRatio = 0.01f },
        [
            (("Lucky Leaf", "행운의 잎사귀"), ("It fell on her head once. That counts.", "머리 위에 떨어진 적이 있어요. 그럼 행운이죠.")),
            (("Lost Cow's Bell", "길 잃은 소의 방울"), ("Ring it. If a cow comes, apologise.", "흔들어 보세요. 소가 오면 사과하시고요.")),
            (("Half a Night Sky", "밤하늘 반쪽"), ("The other half is being washed.", "나머지 반쪽은 세탁 중이에요.")),
            (("Glass Moth", "유리 나방"), ("Flies only when nobody is looking.", "아무도 안 볼 때만 날아다녀요.")),
            (("Nosy Sun", "참견쟁이 해님"), ("Sees everything and has remarks.", "모든 걸 보고, 한마디씩 해요.")),
        ]),
        new(20300, eTavor, eWeapon, "blade", new() { atk_p = 62 }, new(),
        [
            (("Butter Knife", "버터 칼"), ("Spreads fear. Also jam.", "공포를 발라요. 잼도 발라요.")),
            (("Fishmonger's Pride", "생선 장수의 자랑"), ("Gulls follow it around.", "갈매기들이 졸졸 따라다녀요.")),
            (("Silver Argument", "은빛 말대꾸"), ("Short, shining and always last.", "짧고, 반짝이고, 꼭 마지막에 한마디 해요.")),
            (("Brittle Temper", "살얼음 성질"), ("Keep cool. It certainly will.", "침착하세요. 이 칼은 이미 차가우니까요.")),
            (("Last Light", "마지막 노을"), ("Sunsets get jealous.", "저녁노을이 질투해요.")),
        ]),
        new(20350, eTavor, eSubWeapon, "offblade", new() { atk_p = 26 }, new() { critical_damage = 0.03f },
        [
            (("Letter Opener", "편지칼"), ("Also opens doors, jars and conversations.", "문도, 병도, 대화도 열어 줘요.")),
            (("Apple Peeler", "사과 깎이"), ("One long curl, every time.", "언제나 한 번에, 끊김 없이 돌돌.")),
            (("Second Opinion", "두 번째 의견"), ("For when the first blade was not clear enough.", "첫 번째 칼이 알아듣게 말 못 했을 때 써요.")),
            (("Cold Shoulder", "쌀쌀맞은 어깨"), ("Best served from behind.", "뒤에서 대접하는 게 제맛이에요.")),
            (("Encore", "앙코르"), ("The crowd did not ask. He does it anyway.", "아무도 안 불렀지만 또 나와요.")),
        ]),
    ];
}
