/*
 * Makes an item row and a consume row for each potion of a short table. Write goes through the
 * table in order, and a potion's place there decides its id and its icon, while Size gives the
 * same id to callers that know only the number.
 */
using static Velmora.Data.EItemGrade;

namespace Velmora.GameData;

/// <summary>Potions give a hero experience.</summary>
static class Potions
{
    /// <summary>From the smallest to the largest.</summary>
    static readonly (int Exp, EItemGrade Grade, Localized Name, Localized About)[] all =
    [
        (150, eNormal,
            ("Warm Milk", "따뜻한 우유"),
            ("Heroes learn while they sleep. A little.", "영웅은 자면서도 배워요. 조금이지만요.")),
        (1000, eMagic,
            ("Hero's Cocoa", "영웅의 코코아"),
            ("With a marshmallow shaped like courage.", "용기 모양 마시멜로가 동동 떠 있어요.")),
        (6000, eRare,
            ("Last Year's Punch", "작년에 담근 펀치"),
            ("Nobody remembers the recipe. Or the evening.", "만드는 법은 아무도 기억 못 해요. 그날 저녁도요.")),
    ];

    /// <param name="size">1 to 3.</param>
    public static long Size(int size) => 26000 + size;

    public static void Write(Tables to)
    {
        foreach (var (no, potion) in all.Index())
        {
            // Places count from 0 and sizes from 1, so the first potion gets 26001 and the icon
            // potion_exp_1. Reordering the table would hand these ids to other potions.
            long id = Size(no + 1);
            var item = Items.Plain(id, EItemType.eComsumption, $"itemicon/potion_exp_{no + 1}");
            item.ItemMinGrade = potion.Grade;
            var en = potion.About.EN;
            var ko = potion.About.KO;
            Items.Add(to, item, potion.Name,
                ($"{potion.Exp:N0} experience for a hero. {en}", $"영웅 경험치 {potion.Exp:N0}. {ko}"));

            to.Item_ConsumeInfo.Add(new ItemConsumeInfo
            {
                ID = id, ConsumeType = EConsumptionType.eExpPotion, Param0 = potion.Exp,
            });
        }
    }
}
