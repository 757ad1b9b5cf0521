/*
 * Supplies the gear of five body slots (eArmor, eLowArmor, eBoots, eGloves and eHelmet) as one
 * static table that is built once and holds no logic of its own. An entry joins an ID, a hero
 * type, a slot, a text key and two sets of stats with a list of five texts. The static usings let
 * the table name slots and hero types without their enum. As all entries carry eCommon, no piece
 * here is tied to a single hero. Code that reads the table gets the array itself, so a changed
 * element would change for all its readers.
 */
using static Velmora.Data.EEquipType;
using static Velmora.Data.EHeroType;

namespace Velmora.GameData;

/// <summary>The armour that all heroes wear together: a piece put on by one protects every one of them.</summary>
static class Armour
{
    /// <summary>
    /// IDs rise by 100 from 21100 to 21500, so a new slot needs a block that none of these uses.
    /// The first stats hold flat amounts: hp everywhere, from 40 on gloves to 120 on armor, and
    /// atk_p on gloves alone. The second stats name one stat for each slot. Four of these are
    /// fractions, such as def_p 0.012f, which is 1.2%, but moveSpeed on boots is a plain 10, so
    /// don't copy a number from one slot to another. Texts are pairs of name and description,
    /// English before Korean.
    /// </summary>
    public static readonly Gear[] All =
    [
        new(21100, eCommon, eArmor, "armor", new() { hp = 120 }, new() { def_p = 0.012f },
        [
            (("Patchwork Vest", "누더기 조끼"),
             ("More patch than vest by now.", "이제 조끼보다 헝겊이 더 많아요.")),
            (("Copper Belly", "구리 배"),
             ("Rings nicely when poked.", "콕 찌르면 맑은 소리가 나요.")),
            (("Sheriff's Breastplate", "보안관 흉갑"),
             ("The star is real. The sheriff was not.", "별은 진짜예요. 보안관은 가짜였고요.")),
            (("Crystal Manners", "수정 예절"),
             ("Sit up straight or it pinches.", "자세가 나쁘면 꼬집어요.")),
            (("Dragon's Hug", "용의 포옹"),
             ("Warm, tight and a bit much.", "따뜻하고, 꽉 끼고, 좀 부담스러워요.")),
        ]),
        new(21200, eCommon, eLowArmor, "lowarmor", new() { hp = 95 }, new() { def_collider = 0.01f },
        [
            (("Itchy Breeches", "따끔 바지"),
             ("You will run faster just to be home.", "얼른 집에 가고 싶어서 더 빨리 뛰게 돼요.")),
            (("Draughty Kilt", "바람 드는 치마"),
             ("Refreshing. Perhaps too refreshing.", "시원해요. 지나치게 시원해요.")),
            (("Tin Trousers", "양철 바지"),
             ("Sneaking was never the plan.", "살금살금은 애초에 계획에 없었어요.")),
            (("Icefall Skirts", "얼음 폭포 자락"),
             ("Chimes with every step.", "걸을 때마다 짤랑거려요.")),
            (("Ember Pleats", "불씨 주름"),
             ("Ironed by a very small dragon.", "아주 작은 용이 다림질했어요.")),
        ]),
        new(21300, eCommon, eBoots, "boots", new() { hp = 60 }, new() { moveSpeed = 10 },
        [
            (("Puddle Boots", "물웅덩이 장화"),
             ("Never walk round a puddle again.", "이제 웅덩이를 피해 다닐 필요가 없어요.")),
            (("Postman's Boots", "우체부의 장화"),
             ("They know every dog by name.", "동네 개 이름을 전부 알아요.")),
            (("Sunday Greaves", "일요일 정강이받이"),
             ("Too good for mud, sadly always in it.", "진흙에 닿기 아까운데 늘 진흙 속이에요.")),
            (("Skating Heels", "스케이트 뒤꿈치"),
             ("Stopping is sold separately.", "멈추는 기능은 별도 판매예요.")),
            (("Lion's Slippers", "사자의 슬리퍼"),
             ("He was asleep. Walk quietly.", "주무시고 계셨어요. 조용히 걸으세요.")),
        ]),
        new(21400, eCommon, eGloves, "gloves", new() { hp = 40, atk_p = 12 }, new() { critical_ratio = 0.008f },
        [
            (("Oven Mitts", "오븐 장갑"),
             ("For hot pies and hotter fights.", "뜨거운 파이와 더 뜨거운 싸움을 위해.")),
            (("Beekeeper's Gloves", "양봉가의 장갑"),
             ("The bees have signed them.", "벌들이 사인을 해 줬어요.")),
            (("Handshake, Firm", "묵직한 악수"),
             ("Nice to meet you. Ow.", "반갑습니다. 아야.")),
            (("Frostbitten Rings", "서리 낀 가락지"),
             ("Ten fingers, ten degrees below.", "손가락 열 개, 영하 십 도.")),
            (("Dragon Manicure", "용의 매니큐어"),
             ("Took four hours and one brave barber.", "용감한 미용사 한 분이 네 시간 걸렸어요.")),
        ]),
        new(21500, eCommon, eHelmet, "helmet", new() { hp = 75 }, new() { def_proj = 0.015f },
        [
            (("Sky Captain's Cap", "하늘 선장 모자"),
             ("The ship is still being looked for.", "배는 아직 찾는 중이에요.")),
            (("Rooster Helm", "수탉 투구"),
             ("Wakes up before you do.", "주인보다 먼저 일어나요.")),
            (("Teapot Visor", "찻주전자 투구"),
             ("Whistles when you get angry.", "화가 나면 삐 소리가 나요.")),
            (("Thinking Ice", "생각하는 얼음"),
             ("Keeps a cool head. Literally.", "머리를 차갑게. 진짜로 차갑게.")),
            (("Bull in the Shop", "그릇 가게의 황소"),
             ("Mind the doorframes.", "문틀을 조심하세요.")),
        ]),
    ];
}
