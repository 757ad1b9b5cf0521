using static Velmora.Data.EItemType;

namespace Velmora.GameData;

/// <summary>What players spend, and the letters that they win back.</summary>
static class Money
{
    public const long Gems = 10001, Gold = 10002, LooseThread = 10004, Buttons = 10005;

    /// <summary>
    /// The letters of the daily mission. Bosses of the worlds have
    /// stolen the post; three letters a day find their way home.
    /// </summary>
    public const long Letter = 2050;

    static readonly (long ID, EItemType Type, string Icon, Localized Name, Localized About)[] money =
    [
        (Gems, eResource, "Resources/UI/Sprites/icon_gem",
            ("Gems", "보석"),
            ("Pretty, bright and always a few too few.", "예쁘고, 반짝이고, 늘 조금 모자라요.")),
        (Gold, eResource, "Resources/UI/Sprites/icon_gold",
            ("Gold", "골드"),
            ("Jingles when you run. Everybody knows you are coming.", "뛰면 짤랑거려서 다들 오는 걸 알아요.")),
        (LooseThread, eResource, "itemicon/avatar_thread",
            ("Loose Thread", "풀린 실"),
            ("What remains of a costume. Buys patterns in the shop.", "옷을 풀면 남아요. 상점에서 옷본을 살 수 있어요.")),
        (Buttons, eResource, "itemicon/avatar_button",
            ("Odd Buttons", "짝 없는 단추"),
            ("No two alike. A collector in the shop adores them.",
             "똑같은 게 하나도 없어요. 상점의 수집가가 무척 좋아해요.")),
        (Letter, eMaterial, "Resources/UI/Sprites/icon_mail",
            ("Undelivered Letter", "배달 못 한 편지"),
            ("Bosses steal the post. Bring back three a day.", "보스들이 편지를 훔쳐 가요. 하루에 세 통씩 되찾아 주세요.")),
    ];

    /// <summary>Where the money comes from that the shop takes but does not sell.</summary>
    static readonly Localized fromCostumes =
        ("Take costumes apart to get more. Check-in brings some too.", "의상을 분해하면 나와요. 출석으로도 조금씩 모여요.");

    public static void Write(Tables to)
    {
        foreach (var (id, type, icon, name, about) in money) Items.Add(to, Items.Plain(id, type, icon), name, about);
        foreach (long id in (long[])[LooseThread, Buttons]) to.Say($"{id}_Source", fromCostumes);
    }
}
