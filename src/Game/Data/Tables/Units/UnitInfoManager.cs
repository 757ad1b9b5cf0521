/*
 * Loads three content tables by name and keeps their loaders. InitCollection has to run before
 * anything reads the properties, which stay null until then despite their non-nullable types.
 */
namespace Velmora.Data;

/// <summary>Heroes, their avatars and the pets.</summary>
public sealed class UnitInfoManager : IGameInfoCollection
{
    public GameInfoLoader<UnitInfo> table { get; private set; } = null!;
    public GameInfoLoader<AvatarInfo> table_Avatar { get; private set; } = null!;
    public GameInfoLoader<PetInfo> table_Pet { get; private set; } = null!;

    public void InitCollection()
    {
        table = GameInfoLoader<UnitInfo>.Load("UnitInfo");
        table_Avatar = GameInfoLoader<AvatarInfo>.Load("AvatarInfo", byOwner: true);
        table_Pet = GameInfoLoader<PetInfo>.Load("PetInfo");
    }
}
