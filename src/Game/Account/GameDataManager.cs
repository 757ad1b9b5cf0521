using Velmora.Data;
using Velmora.Net;

namespace Velmora.Account;

/// <summary>The way to the player's account, and the hero that the player uses.</summary>
public sealed class GameDataManager : MonoSingleton<GameDataManager>
{
    const string HeroPreference = "CurrentPlayHero", StartHeroOption = "StartHero";
    const EHeroType StartHero = EHeroType.eQuessa;

    TotalGameData _data = new();
    EHeroType _currentHeroType;

    public readonly RankDataManager rankData = new();

    /// <summary>Each sign-in brings a new one; ranks of another account go with the old.</summary>
    public TotalGameData data
    {
        get => _data;
        set
        {
            _data = value;
            rankData.Clear();
        }
    }

    // ---- the hero ----

    /// <summary>Remembered on the device.</summary>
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

    /// <summary>When the account lacks the remembered one, its first hero takes over. Before the sign-in it is nobody.</summary>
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

    // ---- letters have their time ----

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
