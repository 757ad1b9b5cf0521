using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>A carousel of the dungeon's worlds. Its last entry stands for those that are yet to come.</summary>
public sealed class UIComponent_WorldSelector : UiComponent
{
    [Authored] public ScrollSelector scroll = null!;

    /// <summary>
    /// The templates of a world's entry, which has a <see cref="UIComponent_WorldSelector_GridItem"/>,
    /// and of the last entry.
    /// </summary>
    [Authored] public Button templateWorld = null!, templateComingSoon = null!;

    [Authored] public Text worldName = null!;
    [Authored] public Text? text_worldDesc;

    /// <summary>The plate behind the name, which is hidden with it.</summary>
    [Authored] public SceneObject? namePlate;

    /// <summary>The arrows at the sides. Each is hidden at its end of the carousel.</summary>
    [Authored] public Button? btnPrevious, btnNext;

    public Action<EWorld>? onSelectChange;

    DungeonDef dungeonDef = null!;

    /// <summary>The world on the carousel; <see cref="EWorld.eEnd"/> on the last entry.</summary>
    public EWorld currentWorld { get; private set; } = EWorld.eEnd;
    public EDifficulty curDifficulty { get; private set; }

    /// <summary>The index of the last entry.</summary>
    public int endIndex { get; private set; }

    protected override void OnCreated()
    {
        btnPrevious?.Click.Listen(() => Turn(-1));
        btnNext?.Click.Listen(() => Turn(1));
    }

    /// <summary>Fills the carousel. It does not report the world on which it begins.</summary>
    public void BuildWorldUI(DungeonDef dungeon, EDifficulty difficulty, EWorld world)
    {
        dungeonDef = dungeon;
        curDifficulty = difficulty;
        scroll.RemoveItems();
        for (endIndex = 0; FirstStageOf((EWorld)endIndex) is { } stage; endIndex++)
            scroll.AddItem(templateWorld).Object.Get<UIComponent_WorldSelector_GridItem>()?.SetData(difficulty, stage);
        scroll.AddItem(templateComingSoon);

        int index = Math.Min((int)world, endIndex);
        scroll.Begin(index, OnSelectChange);
        Show(index);
    }

    StageInfo? FirstStageOf(EWorld world) => world < EWorld.eEnd
        ? GameInfoManager.Instance.stage.FindStageInfo(curDifficulty, world, 1, dungeonDef.DungeonType)
        : null;

    /// <param name="way">1 = to the next world, −1 = to the one before.</param>
    public void Turn(int way) => scroll.Pick(scroll.selectedIndex + way);

    void OnSelectChange(int index)
    {
        Show(index);
        onSelectChange?.Invoke(currentWorld);
    }

    void Show(int index)
    {
        bool isWorld = index < endIndex;
        currentWorld = isWorld ? (EWorld)index : EWorld.eEnd;
        btnPrevious.SetVisible(index > 0);
        btnNext.SetVisible(isWorld);
        namePlate.SetVisible(isWorld);
        worldName.SetVisible(isWorld);
        text_worldDesc.SetVisible(isWorld && !dungeonDef.IsSpecial);
        if (!isWorld) return;
        worldName.SetKeyArgs(NameOf(currentWorld));
        text_worldDesc?.SetKey(currentWorld.EnumDesc());
    }

    LocalizedKeyArgs NameOf(EWorld world)
    {
        if (!dungeonDef.IsSpecial)
            return LocalizedKeyArgs.FormatArgs("{0}. {1}", (int)world + 1, LocalizedKeyArgs.FromEnum(world));
        var key = dungeonDef.DungeonType == DungeonType.ELITE ? "UI_ELITE_WORLDNAME" : "UI_SURVIVAL_WORLDNAME";
        return new(key, new LocalizedKeyArgs($"{nameof(EWorld)}.{world}.NumText"));
    }
}
