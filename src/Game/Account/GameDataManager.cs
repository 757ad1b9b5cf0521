using Velmora.Data;

namespace Velmora.Account;

/// <summary>Holds the player's account and the selected hero.</summary>
public sealed class GameDataManager : MonoSingleton<GameDataManager>
{
    /// <summary>The option of the app-information service that names a new player's hero.</summary>
    public const string StartHeroOption = "StartHero";

    const string HeroPreference = "CurrentPlayHero";
    const EHeroType StartHero = EHeroType.eQuessa;

    TotalGameData _data = new();
    EHeroType _currentHeroType;

    public readonly RankDataManager rankData = new();

    /// <summary>
    /// The account. It is replaced at each sign-in, also when a lost server is back. Another account clears the cached
    /// leaderboards.
    /// </summary>
    public TotalGameData data
    {
        get => _data;
        set
        {
            if (value.AccountUID != _data.AccountUID) rankData.Clear();
            _data = value;
        }
    }

    // ---- the hero ----

    /// <summary>The kind of the selected hero, which is remembered on this device.</summary>
    public EHeroType currentHeroType
    {
        get => _currentHeroType == EHeroType.eAccount ? _currentHeroType = ReadHero() : _currentHeroType;
        set
        {
            _currentHeroType = value;
            Preferences.Set(HeroPreference, value.ToString());
        }
    }

    static EHeroType ReadHero()
    {
        var text = Preferences.GetText(HeroPreference);
        if (text == "") text = ZURAdmin.Instance.GetOption(StartHeroOption);
        return Enum.TryParse(text, out EHeroType hero) && hero != EHeroType.eAccount ? hero : StartHero;
    }

    /// <summary>The selected hero, or the account's first if it lacks that one. An empty hero before sign-in.</summary>
    public DB_Character currentChar
    {
        get
        {
            if (data.account.character.FindByHeroType(currentHeroType) is { } hero) return hero;
            if (data.account.character.characters.FirstOrDefault() is not { } first) return new();
            currentHeroType = first.characterType;
            return first;
        }
    }

    public void ChangeChar(EHeroType eHeroType) =>
        currentHeroType = data.account.character.FindByHeroType(eHeroType) is null ? StartHero : eHeroType;

    public void ChangeCharByUID(long uid)
    {
        if (data.account.character.GetCharacter(uid) is { } hero) currentHeroType = hero.characterType;
    }

    public List<DB_Item> equipRunes => data.GetEquipRunes();
    public List<DB_Item> curCharacterEquipItems => data.GetCharacterEquipItems(currentChar);
    public List<DB_Item> relics => data.GetRelics();

    /// <summary>The order of equipment lists, for the current hero as he is dressed now.</summary>
    public Comparison<DB_Item> SortEquip =>
        curCharacterEquipItems.Count == 0 ? ItemOrder.SortFirstEquip(currentChar.characterType) : ItemOrder.SortEquip;

    // ---- expiring letters ----

    protected override void OnStarted() => Run(ThrowOldPostsAway());

    IEnumerator<Wait?> ThrowOldPostsAway()
    {
        yield return null;
        while (true)
        {
            if (data.account.postBox.DeleteExpired()) data.dfPostBoxChange.Dirty();
            yield return RoutineUtil.ms_wait_1_0;
        }
    }
}
