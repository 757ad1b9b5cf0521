using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

// The cards of the level-up, the next hero and the angel.
public sealed partial class Velmora_AbilitySelect
{
    /// <summary>The part of his full health below which the hero gets one of the angel's gifts to choose.</summary>
    const float HurtBelow = 0.7f;

    const int AngelComments = 5;

    /// <summary>The cards from the left; there must be at least three.</summary>
    [Authored] public List<UIComponent_Ability> listCompAbiltiy = [];
    [Authored] public List<Text> listAbilityDesc = [];

    /// <summary>The ids of the abilities that the angel gives.</summary>
    [Authored] public List<long> commonAbilities = [];

    [Authored] public Text text_AngelComment = null!;

    /// <summary>The portrait of the angel, for stages without a close-up of her.</summary>
    [Authored] public SceneObject angelPortrait = null!;

    [Authored] public RunAbilities runAbilities = null!;

    /// <summary>The counter of ability points, shown only while cards cost any.</summary>
    [Authored] public SceneObject currentPoint = null!;
    [Authored] public Text abilityPoint = null!;

    /// <summary>Canvas units from the middle of one card to the next, with three of them and with two.</summary>
    [Authored] public float cardStep = 235, pairStep = 280;

    /// <summary>Real seconds from the choice to the closing. They must be as many as the state "Taken" lasts.</summary>
    [Authored] public float takeTime = 0.6f;

    /// <summary>The cards that show an offer, from the left.</summary>
    readonly List<UIComponent_Ability> dealt = [];

    long lastAbilityPoint;

    bool PricesCards => Velmora_BattleScene.UseAbilityPointSystem && levelupRoot.Active;

    void ShowLevelUp(AbilityOffer offer)
    {
        long minTier = offer._GetMinTier(1, GameDataManager.Instance.currentChar);
        long points = PricesCards ? PlayData.instantAbilityPoint : AbilityOffer.AnyPrice;
        selectionsID = offer.MakeSelections(listCompAbiltiy.Count, minTier, points);
        Deal(offer, [.. selectionsID]);
        animatorShowAbility.Play("Show_Select_Ability_LevelUp");
    }

    void ShowAngel(AbilityOffer offer)
    {
        bool isHurt = taker.hpRate < HurtBelow;
        long minTier = offer._GetMinTier(2, GameDataManager.Instance.currentChar);
        int draws = listCompAbiltiy.Count - (isHurt ? 1 : 0);
        selectionsID = offer.MakeSelections(draws, minTier, AbilityOffer.AnyPrice, isHurt ? commonAbilities : []);

        // The angel shows only the outer cards. Her gift is the last one, even in a short offer.
        Deal(offer, selectionsID is [var first, .., var last] ? [first, null, last] : [.. selectionsID]);
        angelPortrait.Active = Stage.Current?.angelCamera is not { IsOn: true };
        text_AngelComment.SetKey($"UI_천사멘트_{Chance.Between(0, AngelComments)}");
        animatorShowAbility.Play("Show_Select_Ability_Angel");
    }

    /// <param name="ids">The ability of each card; one without an id stays hidden.</param>
    void Deal(AbilityOffer offer, List<long?> ids)
    {
        dealt.Clear();
        foreach (var (index, card) in listCompAbiltiy.Index())
        {
            var row = ids.ElementAtOrDefault(index) is { } id ? GameInfoManager.Instance.ability.Get(id) : null;
            card.SetData(row);
            if (row is null) continue;
            card.onClick = OnSelect;
            card.onLongTouch = OnLongTouch;
            card.resetOnDisable = false;
            card.showPoint = PricesCards;
            Describe(listAbilityDesc[index], row, offer.LevelOf(row));
            card.face?.Deal(row, offer.LevelOf(row), place: dealt.Count);
            dealt.Add(card);
        }

        // If there is only one card, Enter takes it.
        foreach (var card in dealt) card.btn.isMain = dealt.Count == 1;
        Spread();
        runAbilities.Show(PlayData.GetAbilityID(includeItemAbility: false));
        currentPoint.Active = PricesCards;
        lastAbilityPoint = -1;
        ShowPoints();

        // The panel closes a frame later: the caller is still setting up what its callbacks undo.
        if (dealt.Count == 0) Decide(secondsToClose: 0);
    }

    static void Describe(Text label, AbilityInfo row, int level) =>
        label.SetKeyArgs(new StressedNumbers(row.Describe(level)));

    void Spread()
    {
        float step = dealt.Count > 2 ? cardStep : pairStep;
        foreach (var (place, card) in dealt.Index())
        {
            float x = step * (place - (dealt.Count - 1) / 2f);
            card.Placement.AnchoredPosition = card.Placement.AnchoredPosition with { X = x };
        }
    }

    void ShowPoints()
    {
        if (!currentPoint.Active || lastAbilityPoint == PlayData.instantAbilityPoint) return;
        lastAbilityPoint = PlayData.instantAbilityPoint;
        abilityPoint.Content = lastAbilityPoint.ToString("N0");
    }

    // ---- taking one ----

    /// <param name="card">The card that was chosen; none closes the panel without a choice.</param>
    public void OnSelect(UIComponent_Ability? card)
    {
        if (!IsOpen || isDecided) return;
        if (card is null)
        {
            Close();
            return;
        }
        if (card is not { SoldOut: false, resourceID: { } row }) return;
        if (!card.IsAffordable)
        {
            card.face?.Refuse();
            return;
        }
        Take(card, row);
        if (PricesCards && dealt.Exists(other => !other.SoldOut && other.IsAffordable)) ReportChoice();
        else Leave();
    }

    /// <summary>Does nothing: a finger that rests on a card takes it no more.</summary>
    static void OnLongTouch(UIComponent_Ability card) { }

    void Take(UIComponent_Ability card, AbilityInfo row)
    {
        taker.Take(row, isShown: true);
        if (card.showPoint) PlayData.instantAbilityPoint -= row.AbilityPoint;
        runAbilities.Show(PlayData.GetAbilityID(includeItemAbility: false));
        runAbilities.FlyHome(row, from: card.imageList[0]);
        card.SetSoldOut();
    }

    void Leave()
    {
        foreach (var card in dealt)
            if (!card.SoldOut) card.face?.Pass();
        animatorShowAbility.Play("Taken");
        Decide(takeTime);
    }
}
