namespace Velmora.Data;

/// <summary>A hero. Its id is the number of the hero type.</summary>
public sealed class UnitInfo : GameInfoBase
{
    public EHeroType HeroType;

    /// <summary>Folder of everything that belongs to the hero.</summary>
    public string HeroPath = "";

    public string PrefabName = "";

    /// <summary>The avatar that the hero wears when the player chose none.</summary>
    public long DefaultAvatar;

    public string JobMarkPath = "";

    /// <summary>A full path; the others are relative to <see cref="HeroPath"/>.</summary>
    public string ActionImagePath = "";

    public SceneObject? LoadAsset() => Load<SceneObject>(PrefabName);
    public Sprite? LoadJobMark() => Load<Sprite>(JobMarkPath);
    public Sprite? LoadActionImage() => ResourceManager.LoadOrCache<Sprite>(ActionImagePath, true);

    internal T? Load<T>(string path) where T : EngineObject => ResourceManager.LoadOrCache<T>(HeroPath + path, true);
}

/// <summary>A hero's costume. Its id is the item's.</summary>
public sealed class AvatarInfo : GameInfoBase
{
    public EHeroType HeroType;

    /// <summary>Relative to the hero's folder.</summary>
    public string AvatarPath = "";

    /// <summary>A full path: the portraits belong to the interface, which shows them without loading the hero.</summary>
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

/// <summary>A pet. Its id is the item's.</summary>
public sealed class PetInfo : GameInfoBase
{
    /// <summary>Folder of everything that belongs to the pet.</summary>
    public string PetPath = "";

    /// <summary>The pet's template for battle, and its model for display.</summary>
    public string UnitPrefab = "", ModelPrefab = "";

    /// <summary>The pet has this share of its hero's stats, and more for each grade and level.</summary>
    public float BaseStatRatio, GradeStatRatio, LevelStatRatio;

    public float Scale;

    public static float GetStatRatio(PetInfo pet, DB_Item item) =>
        pet.BaseStatRatio + pet.GradeStatRatio * (int)item.ItemGrade + pet.LevelStatRatio * item.GetLevel();

    public SceneObject? LoadAsset() => ResourceManager.LoadOrCache<SceneObject>(PetPath + UnitPrefab, true);
    public SceneObject? LoadModel() => ResourceManager.LoadOrCache<SceneObject>(PetPath + ModelPrefab, true);
}
