namespace Velmora.GameData;

/// <summary>
/// What a hero may choose from during a run, and loses after it. Higher tiers are rarer and change more; from tier 3 on the devil knows them too.
/// </summary>
static class RunUpgrades
{
    /// <summary>How often each tier is offered beside the others.</summary>
    static readonly float[] weightOfTier = [10, 8, 5, 3, 1.5f];

    /// <param name="Times">How often it can be taken.</param>
    /// <param name="Each">Stats that each time gives; none where the skill does something of its own.</param>
    sealed record Upgrade(string Picture, int Tier, int Times, Text Name, Text Does, StatInfo? Each = null, EWorld From = EWorld.eWorld1);

    static readonly Upgrade[] ofAll =
    [
        new("attack_power", 1, 5, ("Second Helping", "한 그릇 더"), ("Attacks hurt {0} more.", "공격이 {0} 더 아파요."), new() { atk_p_ratio = 0.15f, atk_m_ratio = 0.15f }),
        new("attack_speed", 1, 5, ("Too Much Coffee", "커피 과다"), ("Attacks come {0} faster.", "공격이 {0} 더 빨라져요."), new() { attackSpeed = 0.18f }),
        new("max_health", 1, 5, ("Thick Socks", "두툼한 양말"), ("{0} more health.", "체력이 {0} 늘어나요."), new() { hp_ratio = 0.18f }),
        new("crit_chance", 1, 5, ("Lucky Poke", "럭키 콕콕"), ("{0} more blows are critical.", "치명타가 {0} 더 자주 나와요."), new() { critical_ratio = 0.12f }),
        new("move_speed", 1, 3, ("Late for Dinner", "저녁밥에 늦었다"), ("You walk 9% faster.", "9% 더 빨리 걸어요."), new() { moveSpeed = 120 }),
        new("regeneration", 1, 3, ("Pocket Soup", "주머니 수프"), ("In a fight, mends 1% of your health every 3 seconds.", "싸우는 동안 3초마다 체력이 1% 차올라요.")),
        new("iron_skin", 1, 3, ("Saucepan Lining", "냄비 안감"), ("Blows hurt you {0} less.", "받는 피해가 {0} 줄어요."), new() { def_p = 0.08f, def_m = 0.08f }),
        new("mana_spring", 1, 3, ("Deep Breath", "심호흡"), ("Mana returns {0} faster.", "마나가 {0} 더 빨리 차요."), new() { mp_recovery_ratio = 0.3f }),
        new("thorns", 1, 3, ("Porcupine Policy", "고슴도치 방침"), ("Whoever hits you gets it back threefold. Bosses get less.", "때린 적은 세 배로 돌려받아요. 보스는 덜 아파요.")),

        new("crit_damage", 2, 5, ("Sore Spot", "아픈 곳 콕"), ("{0} more blows are critical, and they hurt {1} more.", "치명타가 {0} 더 자주 나오고, {1} 더 아파요."), new() { critical_ratio = 0.05f, critical_damage = 0.5f }),
        new("burning", 2, 3, ("Hot Potato", "뜨거운 감자"), ("Blows set foes alight for 3 seconds.", "공격이 적을 3초 동안 불태워요.")),
        new("frost", 2, 3, ("Cold Feet", "시린 발"), ("Blows slow foes by a quarter.", "공격이 적을 4분의 1만큼 느리게 해요.")),
        new("poison", 2, 3, ("Grandma's Tonic", "할머니의 보약"), ("Blows poison foes. It is good for them, she says.", "공격이 적을 중독시켜요. 할머니는 몸에 좋대요.")),
        new("stunning_blow", 2, 2, ("Birds and Stars", "새랑 별이 빙빙"), ("One blow in ten leaves foes dizzy for a second.", "열 번에 한 번은 적이 1초 동안 어지러워해요.")),
        new("dodge", 2, 3, ("Wasn't Me", "나 아닌데"), ("{0} of all blows miss you.", "공격의 {0}가 빗나가요."), new() { evasion = 0.06f }),
        new("quick_cooldown", 2, 3, ("Impatience", "성질 급함"), ("Skills are ready {1} sooner, and mana returns {0} faster.", "기술이 {1} 더 빨리 준비되고, 마나가 {0} 더 빨리 차요."), new() { cooltimeReduceRatio = 0.15f, mp_recovery_ratio = 0.15f }),
        new("life_leech", 2, 3, ("Sticky Fingers", "끈적 손가락"), ("Blows mend you a little. Finders keepers.", "때릴 때마다 체력이 조금 차올라요. 주운 사람이 임자죠.")),
        new("bubble_shield", 2, 2, ("Bubble Bath", "거품 목욕"), ("A bubble stops one blow. It is back after 10 seconds.", "거품이 공격을 한 번 막아 줘요. 10초 뒤에 다시 생겨요.")),

        new("twin_arrows", 3, 2, ("Plus One", "하나 더"), ("A little ghost arrow flies along with every blow.", "공격할 때마다 작은 유령 화살이 함께 날아가요.")),
        new("pierce", 3, 2, ("Skewer", "꼬치구이"), ("Blows go through to one more foe.", "공격이 적 하나를 더 꿰뚫어요.")),
        new("ricochet", 3, 2, ("Rubber Points", "고무 촉"), ("Blows bounce off walls and foes once more.", "공격이 벽과 적에게서 한 번 더 튕겨요.")),
        new("chain_hit", 3, 2, ("Gossip", "소문내기"), ("Half of each blow spreads to the nearest foe.", "공격의 절반이 가장 가까운 적에게 퍼져요.")),
        new("exploding_kills", 3, 1, ("Party Poppers", "파티 폭죽"), ("Beaten foes burst and hurt their friends.", "쓰러진 적이 펑 터져서 친구들을 다치게 해요.")),
        new("orbiting_blades", 3, 3, ("Cutlery Drawer", "수저통"), ("A knife circles you. More times, more knives.", "칼 하나가 주위를 돌아요. 고를수록 늘어나요.")),
        new("fire_orbs", 3, 3, ("Tame Fireflies", "길들인 반딧불"), ("A ball of fire circles you and lights foes up.", "불덩이가 주위를 돌며 적에게 불을 붙여요.")),

        new("lightning_strike", 4, 3, ("Friends Upstairs", "윗집 친구"), ("Lightning strikes a foe every 4 seconds.", "4초마다 적에게 번개가 떨어져요.")),
        new("chain_lightning", 4, 1, ("Holding Hands", "손에 손잡고"), ("Critical hits send lightning through 4 foes.", "치명타가 번개를 네 마리에게 흘려보내요."), From: EWorld.eWorld2),
        new("falling_star", 4, 3, ("Careless Wish", "경솔한 소원"), ("Every 7 seconds a star falls on the nearest foe and its friends.", "7초마다 가장 가까운 적과 그 친구들에게 별이 떨어져요."), From: EWorld.eWorld2),

        new("second_wind", 5, 1, ("Not Yet", "아직은 아니야"), ("Once a run you get up again with half your health.", "한 판에 한 번, 체력 절반으로 다시 일어나요.")),
        new("giant_growth", 5, 1, ("Eat Your Greens", "편식 금지"), ("You grow. {0} more health, {1} more attack.", "몸이 커져요. 체력 {0}, 공격력 {1} 증가."), new() { hp_ratio = 0.4f, atk_p_ratio = 0.3f, atk_m_ratio = 0.3f }, EWorld.eWorld2),
    ];

    static readonly (Hero Hero, Upgrade[] Upgrades)[] ofHeroes =
    [
        (Heroes.Ironveil,
        [
            new("rock_spikes", 2, 3, ("Garden Rocks", "정원석"), ("Every fourth blow raises spikes of rock.", "네 번째 공격마다 바위 가시가 솟아요.")),
            new("shield_throw", 2, 3, ("Frisbee", "원반던지기"), ("Every 6 seconds his shield flies out and back.", "6초마다 방패가 날아갔다 돌아와요.")),
            new("shield_wall", 3, 2, ("Closed on Mondays", "월요일 휴무"), ("From the second blow in a row, you take about half the damage.", "두 번째 연속 공격부터는 받는 피해가 절반쯤으로 줄어요.")),
            new("rally_horn", 3, 2, ("Wake-Up Call", "기상나팔"), ("After each skill, attacks hurt 25% more for 5 seconds.", "기술을 쓰면 5초 동안 공격이 25% 더 아파요.")),
            new("falling_anvil", 4, 3, ("Special Delivery", "특급 배송"), ("An anvil drops on whoever hurt you last.", "방금 때린 적 머리 위로 모루가 떨어져요.")),
            new("reflecting_guard", 5, 1, ("No, You", "반사"), ("Once a second, an arrow or bolt flies back where it came from.", "1초에 한 번, 화살이나 탄환이 온 곳으로 되돌아가요.")),
        ]),
        (Heroes.Quessa,
        [
            new("split_arrow", 2, 3, ("Family Outing", "가족 나들이"), ("Arrows split in three when they hit.", "화살이 맞으면 세 갈래로 갈라져요.")),
            new("root_snare", 2, 2, ("Shoelace Trick", "신발 끈 장난"), ("One arrow in eight ties a foe to the ground.", "여덟 발에 한 발은 적을 땅에 묶어요.")),
            new("homing_arrow", 3, 2, ("Nosy Arrow", "참견쟁이 화살"), ("Arrows turn after foes who step aside.", "옆으로 피하는 적을 화살이 따라가요.")),
            new("full_draw", 3, 3, ("Deep Breath, Then", "숨 한 번 참고"), ("After a short break from shooting, the next arrow hurts twice as much.", "잠깐 쏘지 않고 쉬면 다음 화살이 두 배로 아파요.")),
            new("hawk", 4, 3, ("Auntie Hawk", "매 이모"), ("A hawk dives at your target every 5 seconds.", "5초마다 매가 목표를 덮쳐요.")),
            new("explosive_tip", 5, 1, ("Loud Opinions", "시끄러운 의견"), ("Arrows burst when they hit. All of them.", "화살이 맞으면 폭발해요. 전부 다요.")),
        ]),
        (Heroes.Oluma,
        [
            new("twin_orbs", 2, 3, ("Left and Right", "왼쪽 오른쪽"), ("Two orbs circle outwards with every third blow.", "세 번째 공격마다 구슬 두 개가 돌며 퍼져요.")),
            new("frozen_moon", 2, 3, ("Night Light", "수면등"), ("A cold moon floats along and slows whoever comes near.", "차가운 달이 따라다니며 다가오는 적을 느리게 해요.")),
            new("star_familiar", 3, 2, ("Star Intern", "별님 인턴"), ("A small star helps out. It is unpaid but eager.", "작은 별이 도와줘요. 무급이지만 열심이에요.")),
            new("crystal_totem", 3, 2, ("House Cat", "집고양이"), ("Skills leave a crystal cat behind that scratches for 6 seconds.", "기술을 쓴 자리에 수정 고양이가 6초 동안 남아 할퀴어요.")),
            new("spell_echo", 4, 2, ("As I Was Saying", "아까 하던 말인데"), ("One skill in two is cast again, free.", "두 번에 한 번은 기술이 공짜로 한 번 더 나가요.")),
            new("gravity_well", 5, 1, ("Group Photo", "단체 사진"), ("Skills first pull every foe together.", "기술을 쓰면 먼저 모든 적이 한곳에 모여요.")),
        ]),
        (Heroes.Tavor,
        [
            new("bleeding_cut", 2, 3, ("Paper Cuts", "종이에 베인 듯"), ("Blows leave foes bleeding for 4 seconds.", "공격받은 적이 4초 동안 피를 흘려요.")),
            new("poison_dagger", 2, 3, ("House Special", "오늘의 특선"), ("Every fifth blow throws a poisoned dagger.", "다섯 번째 공격마다 독 단검을 던져요.")),
            new("smoke_bomb", 3, 2, ("Who, Me?", "누구, 저요?"), ("Dashing leaves smoke in which foes lose sight of you.", "돌진한 자리에 연기가 남아 적들이 당신을 놓쳐요.")),
            new("knife_fan", 3, 3, ("Hand of Knives", "칼 한 벌"), ("Dashing throws five knives around.", "돌진할 때 칼 다섯 자루를 사방에 던져요.")),
            new("backstab", 4, 2, ("Turn Around", "뒤돌아보세요"), ("After a dash, blows hurt 60% more for a moment.", "돌진한 뒤 잠깐 동안 공격이 60% 더 아파요.")),
            new("shadow_clone", 5, 1, ("Evil Twin", "못된 쌍둥이"), ("Your shadow fights along, with half your strength.", "그림자가 절반의 힘으로 함께 싸워요.")),
        ]),
    ];

    /// <summary>What an angel adds for a hurt hero. The panel of the choice names their ids.</summary>
    static readonly (string Picture, Text Name, Text Does)[] ofAngels =
    [
        ("angel_plaster", ("Plaster with Ducks", "오리 반창고"), ("Mends 40% of your health at once.", "체력이 바로 40% 차올라요.")),
        ("angel_cocoa", ("Cocoa, Extra Large", "코코아 특대"), ("Mends half your health, sip by sip.", "한 모금씩, 체력의 절반이 차올라요.")),
        ("angel_feather", ("Borrowed Feather", "빌린 깃털"), ("Stops blows and mends 7% each time. Three in one stage wear it out.", "공격을 막을 때마다 체력이 7% 차올라요. 한 스테이지에서 세 번 막으면 닳아 버려요.")),
    ];

    public static void Write(Tables to)
    {
        foreach (var (no, upgrade) in ofAll.Index()) Add(to, 101 + no, EHeroType.eCommon, $"{Abilities.Folder}ability_{upgrade.Picture}", upgrade);
        foreach (var (no, angel) in ofAngels.Index())
            Abilities.Add(to, new() { ID = 141 + no, AssetType = "Ability", HeroType = EHeroType.eCommon, AssetPath = $"{Abilities.Folder}{angel.Picture}", maxLevel = 99 }, angel.Name, angel.Does);
        foreach (var (hero, upgrades) in ofHeroes)
            foreach (var (no, upgrade) in upgrades.Index())
                Add(to, Skills.FirstID(hero) + 21 + no, hero.Type, $"{hero.Folder}ability_{hero.Word.ToLowerInvariant()}_{upgrade.Picture}", upgrade);
    }

    static void Add(Tables to, long id, EHeroType hero, string asset, Upgrade upgrade)
    {
        var row = new AbilityInfo
        {
            ID = id, AssetType = "Ability", HeroType = hero, AssetPath = asset, Tier = upgrade.Tier, AbilityPoint = upgrade.Tier, FirstWorld = upgrade.From,
            randomPickRatio = weightOfTier[upgrade.Tier - 1], maxLevel = upgrade.Times,
        };
        if (upgrade.Each is { } stats) Abilities.Add(to, row, stats, upgrade.Name, upgrade.Does);
        else Abilities.Add(to, row, upgrade.Name, upgrade.Does);
    }
}
