namespace Velmora.Data;

/// <summary>A hero. The row's id is the number of the hero type.</summary>
public sealed class UnitInfo : GameInfoBase
{
    public EHeroType HeroType;

    /// <summary>The folder with everything that belongs to the hero. Most other paths are relative to it.</summary>
    public string HeroPath = "";

    public string PrefabName = "";

    /// <summary>The avatar that the hero wears when the player chose none.</summary>
    public long DefaultAvatar;

    public string JobMarkPath = "";

    /// <summary>
    /// The path of the picture of the hero in action. It is a full
    /// one; the others are relative to <see cref="HeroPath"/>.
    /// </summary>
    public string ActionImagePath = "";

    public SceneObject? LoadAsset() => Load<SceneObject>(PrefabName);
    public Sprite? LoadJobMark() => Load<Sprite>(JobMarkPath);
    public Sprite? LoadActionImage() => ResourceManager.LoadOrCache<Sprite>(ActionImagePath, true);

    internal T? Load<T>(string path) where T : EngineObject => ResourceManager.LoadOrCache<T>(HeroPath + path, true);
}

/// <summary>A hero's costume. The row's id is the item's.</summary>
public sealed class AvatarInfo : GameInfoBase
{
    public EHeroType HeroType;

    /// <summary>The path of the costume's model, relative to the hero's folder.</summary>
    public string AvatarPath = "";

    /// <summary>
    /// The full path of the portrait. Portraits belong to the interface, which shows them without loading the hero.
    /// </summary>
    public string IconPath = "";

    public override long OwnerID() => (long)HeroType;

    public string nameKey => field ??= $"{ID}_AvatarName";
    public UnitInfo? unitInfo => field ??= FindUnit();

    public SceneObject? LoadAsset() => unitInfo?.Load<SceneObject>(AvatarPath);
    public void PreloadAsset() => ResourceManager.Preload(unitInfo?.HeroPath + AvatarPath);
    public Sprite? LoadIcon() => ResourceManager.LoadOrCache<Sprite>(IconPath, true);

    UnitInfo? FindUnit()
    {
        var unit = GameInfoManager.Instance.unit.table.Find((long)HeroType);
        if (unit is null) Debug.LogError($"유닛 정의를 찾지 못함. HeroType{HeroType}");
        return unit;
    }
}

/// <summary>A pet. The row's id is the item's.</summary>
public sealed class PetInfo : GameInfoBase
{
    /// <summary>The folder with everything that belongs to the pet.</summary>
    public string PetPath = "";

    /// <summary>The pet's template for battle, and its model for display.</summary>
    public string UnitPrefab = "", ModelPrefab = "";

    /// <summary>
    /// The part of its hero's stats that a pet has, and how much more it has for each grade and each level.
    /// </summary>
    public float BaseStatRatio, GradeStatRatio, LevelStatRatio;

    public float Scale;

    public static float GetStatRatio(PetInfo pet, DB_Item item) =>
        pet.BaseStatRatio + pet.GradeStatRatio * (int)item.ItemGrade + pet.LevelStatRatio * item.GetLevel();

    /// <summary>The part of its hero's stats that a pet has at its grade and level; null for other items.</summary>
    public static float? StrengthOf(DB_Item item) =>
        GameInfoManager.Instance.unit.table_Pet.Find(item.ItemID) is { } pet ? GetStatRatio(pet, item) : null;

    public SceneObject? LoadAsset() => ResourceManager.LoadOrCache<SceneObject>(PetPath + UnitPrefab, true);
    public SceneObject? LoadModel() => ResourceManager.LoadOrCache<SceneObject>(PetPath + ModelPrefab, true);
}
