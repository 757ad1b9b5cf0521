/*
 * Buys and raises what a hero can have on the talent, skill and costume pages, and compares
 * prices, texts, stats and the server's account afterwards. The constructor gives each test a
 * Runner with the guides skipped, and helpers such as FillUpTo and RaiseHeroTo bring purse and
 * level to known values. OpenGarden or OpenFromBattlePage opens a page, Act presses a button and
 * waits for the answer, and Confirm handles one message box per call. Boxes that follow each other
 * therefore need as many calls, in their order.
 */
using static Velmora.Data.EHeroType;

namespace Velmora.Play.Tests;

/// <summary>Talents, skills and costumes, bought by pointer from the real server.</summary>
public sealed class HeroScreenTests : IDisposable
{
    const int PlayGuide = 0, ItemGuide = 4, TalentGuide = 5;

    readonly Runner player = new();

    public HeroScreenTests()
    {
        player.SkipGuide();
        CompleteGuide(PlayGuide);
    }

    public void Dispose() => player.Dispose();

    static TotalGameData Data => Runner.Game.data;
    static DB_Character Hero => Runner.Game.currentChar;
    static GameInfoManager Tables => GameInfoManager.Instance;
    static long Gold => Data.inventory.Gold;

    static bool HasDot(string path) => GuidePathManager.Instance.FindPathCount([path]) > 0;

    void CompleteGuide(int id)
    {
        // Sending alone is not enough: the wait ends when the client's copy of the account has the
        // guide as complete.
        ClientSession.Instance.Send_GUIDE_COMPLETE_REQ(id);
        player.Until(() => Data.account.serverData.IsGuideComplete(id));
    }

    /// <summary>
    /// Gives what is missing: with 300 in the bag and 2,000 wanted, 1,700. The bag must not hold
    /// more than the wanted amount, or the gift would be negative.
    /// </summary>
    void FillUpTo(long itemid, long amount) => player.Give(itemid, amount - Data.inventory.GetItemCount(itemid));

    /// <summary>
    /// The whole sum for the level is added as experience, so a hero who has some already ends up
    /// above it.
    /// </summary>
    void RaiseHeroTo(int level) =>
        player.Cheat("Velmora_AddExp", new { eHeroType = eQuessa, exp = Tables.characterExp.GetTotalExp(level) });

    /// <summary>Presses a button, and lets the answer arrive and its numbers count.</summary>
    void Act(UiComponent button)
    {
        player.Press(button);
        Settle();
    }

    /// <summary>Drags from the middle of the screen.</summary>
    void Drag(Vector2 way)
    {
        const int Frames = 5;
        InputFeed.Press(0, Screen.Size / 2);
        for (int i = 0; i <= Frames; i++)
        {
            // Six moves, for i from 0 to 5, go from the middle to the full way in steps of a
            // fifth, so the game sees a drag and not one jump.
            InputFeed.Move(0, Screen.Size / 2 + way * i / Frames);
            player.Wait(0.05f);
        }
        InputFeed.Release(0);
        player.Wait(1);
    }

    void Settle()
    {
        player.UntilAnswered();
        player.Wait(0.8f);
    }

    /// <summary>Confirms the message box, and returns its text.</summary>
    string Confirm()
    {
        player.Until(() => RunEnds.Open<UIMessageBox>() is not null);
        var box = RunEnds.Open<UIMessageBox>()!;
        string text = string.Join('\n', box.Object.GetAllBelow<Text>().Select(line => line.Content));
        // The box must have exactly one of these two buttons, or Single throws.
        player.Press(box.Object.GetAllBelow<Button>().Single(button => button.Name is "btnOK" or "btnYes"));
        // Boxes can follow each other; without this wait the next Confirm could take the closing
        // box for the new one.
        player.Until(() => box.IsDestroyed);
        Settle();
        return text;
    }

    Velmora_TalentTab OpenGarden()
    {
        CompleteGuide(TalentGuide);
        player.Press("Talents tab");
        player.Wait(1);
        return Scenes.Find<Velmora_TalentTab>()!;
    }

    T OpenFromBattlePage<T>(string door) where T : Component
    {
        player.Press(door);
        return player.UntilOpen<T>();
    }

    void CloseWindow()
    {
        player.Press(Key.Escape);
        player.Wait(0.5f);
    }

    [Fact]
    public void A_talent_a_skills_level_and_a_costume_are_what_the_hero_has_in_the_next_fight()
    {
        player.OpenAll();
        player.ReachLevel(4);
        RaiseHeroTo(5);
        player.Give(ItemInfoManager.ITEMID_GOLD, 10_000);
        player.Give(ItemInfoManager.ITEMID_CASH, 600);
        var skill = Tables.ability.GetActiveSkill(eQuessa)[1];
        player.Give(skill.LevelUpItemID, 5);
        var bow = Data.inventory.items
            .First(item => item.info is { EquipType: EEquipType.eWeapon, EquipCharacter: eQuessa });
        ClientSession.Instance.Send_EQUIP_CHAR_ITEM_REQ(new() { uidChar = Hero.CharacterUID, uidItem = bow.ItemUID });
        player.UntilAnswered();
        // Taken with the bow already worn but before skill, costume and talents, so the
        // differences checked further down come from these.
        var bare = HeroStats.curCharFinalStat;
        var reports = new Reports();

        var guide = OpenFromBattlePage<UIPopup_Character_Guide>("btn_charInfo");
        player.Press(guide.skills[1]);
        Assert.Equal([false, false, true], guide.skills.Select(card => card.lockMark.Active));
        player.Press(guide.btnLearn);
        Confirm();
        Act(guide.btnLevelup);
        Act(guide.btnLevelup);
        // Learning gives level 1 at 100%, and two raises of 10% make level 3 at 120%. The factor
        // of 1.2 in the fight is the same number.
        Assert.Equal("Power 120%, 10% more each level", guide.skillEffect.Object.Get<Text>()!.Content);
        // The survival dungeon's selector makes such a choice without telling the server.
        Hero.ActiveSkillID = (int)skill.ID;
        // The client already has this skill as its choice. The press must tell the server all the
        // same, or the fresh sign-in below would bring back another one.
        player.Press(guide.btnLongTap);
        Confirm();
        CloseWindow();

        var wardrobe = OpenFromBattlePage<UIPopup_Avatar>("btn_Avatar");
        var costume = wardrobe.lobbyEntity.avatarInfo!;
        Assert.Equal("Gear Bonus +6.00%", wardrobe.text_ItemAttr.Content);
        player.Press(wardrobe.btnBuy);
        Confirm();
        // The first box asks about the purchase, the second one reports it done.
        Confirm();
        CloseWindow();
        var portraits = Scenes.FindAll<UIComponent_CharToggleGroup>()
            .Select(row => row.listCharToggle.Find(portrait => portrait.charData == Hero)!);
        Assert.All(portraits, portrait => Assert.Equal(costume.LoadIcon(), portrait.imageIcon.Sprite));

        var health = OpenGarden().lstSlot[1];
        Act(health.btnLearn);
        Act(health.btnLearn);
        Assert.Equal("Health Bonus +3.00%", health.effect.desc.Content);
        Assert.Equal(2, reports.CountOf("SkillLevelUp"));
        // The talent was raised twice, but the first raise of an account is the one reported.
        Assert.Equal(1, reports.CountOf("FirstAccountAbility"));
        string promised = Scenes.Find<Velmora_LobbySelectChar>()!.text_HP.Object.Get<Text>()!.Content;
        Assert.Equal(bare.MAX_HP * 1.03f, HeroStats.curCharFinalStat.MAX_HP, 0.5f);
        Assert.Equal(0.06f, HeroStats.curCharFinalStat.equipStatRate);
        player.AssertAccountEqualsFreshSignIn();

        player.Begin();
        var unit = Runner.Hero;
        var asset = skill.LoadAsset<BattleSkillAsset>()!;
        var bar = Scenes.FindAll<UI_Battle_HPBar>().Single(bar => bar.owner == unit);
        // The bar has plain digits and the lobby has separators, so the number is formatted, 1234
        // as 1,234, before the two are compared.
        Assert.Equal(promised, $"{long.Parse(bar.hpBarNumber!.Content):N0}");
        Assert.Equal(1.2f, asset.skill.GetPhyAttack(unit.skillManager.GetSkillLevel(asset.Name)), 0.001f);
        int bigButton = unit.Object.Get<EnityController_VorrinStyle>()!.chargeSkillIndex;
        Assert.Equal(EntitySkillManager.ACTIVE_SKILL_START_INDEX + 1, bigButton);
        // The bow is in bare once already, so the costume's 6% adds 0.06 times the bow's attack
        // and no more.
        Assert.Equal(bare.atk_p + 0.06f * bow.info!.stat!.atk_p, unit.statManager.finalStat.atk_p, 0.01f);
        Assert.Contains(unit.Object.GetAllBelow<Animator>(), figure => figure.Name == costume.LoadAsset()!.Name);
    }

    [Fact]
    public void A_talent_costs_what_it_shows_and_waits_for_gold_and_for_the_accounts_level()
    {
        player.ReachLevel(3);
        var garden = OpenGarden();
        var grip = garden.lstSlot[0];
        Assert.False(grip.abilityLv.IsOn);
        Assert.False(grip.effect.descNextLevel.IsOn);
        Assert.Equal("From level 4", garden.lstSlot[3].lowAccountLevel.Content);
        Assert.False(garden.lstSlot[3].btnLearn.IsOn);

        FillUpTo(ItemInfoManager.ITEMID_GOLD, 2_000);
        // A level costs 1,000 times the present level plus 500. The first takes 500 of the 2,000
        // and leaves 1,500, exactly the price of the second; had both clicks counted, the talent
        // would be at level 2 and the purse empty.
        player.DoubleClick(grip.btnLearn);
        Settle();
        Assert.Equal(1, grip.Level);
        Assert.Equal(1_500, Gold);
        Assert.Equal("+1.20%", grip.effect.descNextLevel.Content);

        Assert.True(HasDot("Talent"));
        Act(grip.btnLearn);
        Assert.Equal(2, grip.Level);
        Assert.Equal(0, Gold);
        Assert.Equal("From level 5", grip.lowAccountLevel.Content);
        Assert.False(grip.btnLearn.IsOn);

        // One short of the 500 that a first level costs.
        player.Give(ItemInfoManager.ITEMID_GOLD, 499);
        player.Press(garden.lstSlot[1].btnLearn);
        Assert.Contains("Not enough gold", Confirm());
        Assert.False(HasDot("Talent"));

        // The last one is reached by scrolling, and has one level only.
        player.ReachLevel(5);
        player.Give(ItemInfoManager.ITEMID_GOLD, 1);
        player.Wait(0.1f);
        // The button depends on the account's level and not on the purse: the next level costs
        // 2,500, and there are 500.
        Assert.True(grip.btnLearn.IsOn);
        Drag(new(0, Screen.Height * 0.45f));
        Drag(new(0, Screen.Height * 0.45f));
        var headStart = garden.lstSlot[^1];
        Act(headStart.btnLearn);
        Assert.Equal("MAX", headStart.abilityLv.Content);
        Assert.False(headStart.btnLearn.IsOn);
        Drag(new(Screen.Width * 0.45f, 0));
        Assert.True(Velmora_Lobby.Instance!.IsLobbyBattle());
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_risky_raise_is_asked_about_and_costs_its_gold_even_when_it_fails()
    {
        player.ReachLevel(40);
        player.Give(ItemInfoManager.ITEMID_GOLD, 10_000_000);
        var grip = OpenGarden().lstSlot[0];
        while (grip.Level < 4) Act(grip.btnLearn);

        // The raises up to level 4 brought no question, so Act was enough. From here on each round
        // needs Confirm, and the loop runs until one raise has failed and at least one has
        // succeeded, so that both outcomes are seen however the chances fall.
        bool hasFailed = false;
        while (!hasFailed || grip.Level == 4)
        {
            int level = grip.Level;
            long gold = Gold;
            // At level 4 the question must name level 5 and 80%, and the price is 4,500; at level
            // 5 it is 75% and 5,500.
            player.Press(grip.btnLearn);
            // Who is lucky for long gets to the low chances, which are written in red.
            Assert.Matches($@"to level {level + 1}\? The chance is (only <color=#\w+>)?{100 - 5 * level}%", Confirm());
            Assert.Equal(gold - (level * 1000 + 500), Gold);
            // The gold is checked before this line because it is spent either way. A failure alone
            // is followed by a second box.
            if (grip.Level > level) continue;
            Assert.Contains("Not this time", Confirm());
            hasFailed = true;
        }
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_raise_that_empties_the_purse_brings_the_merchants_offer_once()
    {
        player.ReachLevel(10);
        var talents = OpenGarden().lstSlot;
        // Four first levels at 500 each use up exactly 2,000. After the first, 1,500 remain; after
        // the second, 1,000, but the switch is off. At 500 the offer comes, and at 0 it does not
        // come again.
        FillUpTo(ItemInfoManager.ITEMID_GOLD, 2_000);
        Assert.False(OffersAfterRaise(talents[0], isAllowed: true));      // what is left pays for any next level
        Assert.False(OffersAfterRaise(talents[1], isAllowed: false));
        Assert.True(OffersAfterRaise(talents[2], isAllowed: true));
        CloseWindow();
        Assert.False(OffersAfterRaise(talents[3], isAllowed: true));
        Assert.Equal(0, Gold);
        player.AssertAccountEqualsFreshSignIn();

        bool OffersAfterRaise(UIComponent_TalentSlot talent, bool isAllowed)
        {
            RemoteConfigInit.Instance.SetABComplete(new() { ["package_recommend"] = isAllowed });
            Act(talent.btnLearn);
            player.Wait(2);
            return UISystem.Instance.IsOpen("UIPopup_PackageRecommend");
        }
    }

    [Fact]
    public void The_guide_to_talents_leads_to_the_first_raise_and_ends()
    {
        var guides = UIGuideFocus.Instance!;
        player.ReachLevel(4);
        FillUpTo(ItemInfoManager.ITEMID_GOLD, 2_000);
        CompleteGuide(ItemGuide);
        player.FollowsGuides = UIGuideFocus.newGuideEnable = true;

        // OpenGarden would complete the talent guide, so the page is reached here by the steps of
        // the guide itself.
        player.FollowGuide(() => Velmora_Lobby.Instance!.ablity);
        player.FollowGuide(() => Scenes.Find<Velmora_TalentTab>()!.lstSlot[0].btnLearn);
        player.UntilAnswered();
        Assert.Equal(1, Data.account.ability.GetTotalAbilityLevel());
        player.Wait(4);      // the closing line is typed
        // The raise alone does not end the guide; that takes the click that closes the last line.
        Assert.False(Data.account.serverData.IsGuideComplete(TalentGuide));
        player.Click(Screen.Size / 2);
        player.Wait(0.5f);

        Assert.False(guides.goFocus.Object.IsActive);
        Assert.True(Data.account.serverData.IsGuideComplete(TalentGuide));
        Assert.True(Velmora_Lobby.Instance!.ablity.Interactable);
        Assert.True(Velmora_Lobby.Instance!.ablity.Value);
    }

    [Fact]
    public void The_hero_guide_offers_only_what_the_server_grants()
    {
        var guide = OpenFromBattlePage<UIPopup_Character_Guide>("btn_charInfo");
        long notes = guide.Selected!.LevelUpItemID;
        player.Give(notes, 1);
        player.Press(guide.btnLevelup);
        Assert.Contains("You need more", Confirm());

        player.Give(notes, 4);
        player.Wait(0.1f);
        Assert.True(HasDot("CharActiveSkill/eQuessa"));
        // There are five notes, and one raise takes two. A double click that paid twice would
        // leave neither level 2 nor a rest of 3.
        player.DoubleClick(guide.btnLevelup);
        Settle();
        Assert.Equal("Lv. 2", guide.skills[0].skillLevel.Content);
        Assert.Equal(3, Data.inventory.GetItemCount(notes));

        // The server refuses: the client believes in notes that it does not have.
        Act(guide.btnLevelup);
        // This stack exists in the client alone, under a UID the server does not know. From here
        // on the two bags differ, so this test does not compare the account at its end.
        Data.inventory.UpsertItemData(new() { ItemUID = 999_999, ItemID = notes, ItemCount = 5 });
        player.ExpectedErrors.Add("SKILL_LEVELUP");
        Act(guide.btnLevelup);
        Confirm();
        Assert.Equal("Lv. 3", guide.skills[0].skillLevel.Content);
        Assert.True(guide.btnLevelup.button.Interactable);

        player.Press(guide.skills[1]);
        Assert.Equal("From level 5", guide.textLearnLevel.Content);
        Assert.True(guide.textLearnLevel.IsOn);
        Assert.False(guide.btnLearn.IsOn);
        Assert.False(guide.btnLevelup.IsOn);
        Assert.False(guide.skillEffect.IsOn);
        player.Press(guide.btnLongTap);
        Assert.Contains("isn't trained yet", Confirm());

        // A hero who is not won yet can be looked at, and nothing else.
        Velmora_LobbySelectChar.ChangeChar(eTavor);
        player.Give(guide.Selected!.LevelUpItemID, 5);
        player.Wait(0.1f);
        Assert.Equal(eTavor, guide.lobbyEntity.eHeroType);
        Assert.Equal(Hero.ActiveSkillID, guide.Selected.ID);
        Assert.True(guide.textOpenCondition.IsOn);
        Assert.False(guide.btnLevelup.IsOn);
        Assert.False(guide.btnLongTap.IsOn);
        // Five notes were enough for a raise above, yet a hero who is not owned gets no dot.
        Assert.False(HasDot("CharActiveSkill/eTavor"));
    }

    [Fact]
    public void Only_the_first_costume_is_put_on_and_one_that_is_owned_is_bought_again_only_after_a_warning()
    {
        var wardrobe = OpenFromBattlePage<UIPopup_Avatar>("btn_Avatar");
        var products = wardrobe.productParents.Object.GetAllBelow<UIComponent_ItemSlot>();
        Assert.Equal([EItemGrade.eRare, EItemGrade.eLegend], products.Select(slot => slot.data!.itemData!.ItemGrade));
        player.Press(products[1]);
        var legend = wardrobe.Previewed!;
        long price = wardrobe.shopInfo!.Price;
        FillUpTo(ItemInfoManager.ITEMID_CASH, price - 1);
        player.Press(wardrobe.btnBuy);
        Assert.Contains("too light", Confirm());

        // Enough for the legend twice and for the rare costume at 600, so the purse must end at 0.
        FillUpTo(ItemInfoManager.ITEMID_CASH, 2 * price + 600);
        Assert.DoesNotContain("already", Buy(products[1]));
        Assert.Contains("already", Buy(products[1]));
        Buy(products[0]);
        Assert.Equal(0, Data.inventory.Cash);
        // The first legend was put on when it was bought. Neither its double nor the rare one
        // replaces it, so one of the three owned is marked as worn.
        Assert.Equal(legend.ID, Data.inventory.GetAvatarID(Hero));
        var owned = wardrobe.inventoryParents.Object.GetAllBelow<UIComponent_ItemSlot>();
        Assert.Equal(3, owned.Count);
        Assert.Equal(1, owned.Count(slot => slot.equiped!.Active));
        player.AssertAccountEqualsFreshSignIn();

        Velmora_LobbySelectChar.ChangeChar(eTavor);
        Assert.Equal(eTavor, wardrobe.lobbyEntity.avatarInfo!.HeroType);
        Assert.False(wardrobe.btnBuy.IsOn);

        // With nothing for sale it shows what the hero wears.
        Tables.shop.GetShopByCategory("아바타")!.lstItems.Clear();
        Velmora_LobbySelectChar.ChangeChar(eQuessa);
        // Comes after the change of hero, since the page has to find the list still empty when it
        // turns to eQuessa.
        Tables.shop.RebuildShop();
        Assert.Equal(legend.ID, wardrobe.lobbyEntity.avatarInfo!.ID);
        Assert.False(wardrobe.btnBuy.IsOn);

        // Returns the text of the question, which is where a warning about a costume already owned
        // appears; the second box is checked here.
        string Buy(UIComponent_ItemSlot product)
        {
            player.Press(product);
            player.Press(wardrobe.btnBuy);
            string question = Confirm();
            Assert.Contains("fits perfectly", Confirm());
            return question;
        }
    }
}
