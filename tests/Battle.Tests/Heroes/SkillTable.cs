/*
 * Plays a hero's skills in an arena and compares the results with the rows that a derived class
 * supplies. Hero and Cases are the only things a derived class must give; xUnit then runs both
 * inherited theories for it. Within one run the rows share an arena, but each is measured in its
 * own Bout.
 */
using Velmora.Practice;

namespace Velmora.Battle.Tests;

/// <summary>The table in which a hero's skills are played. Each hero derives from it with his rows.</summary>
public abstract class SkillTable
{
    protected abstract EHeroType Hero { get; }
    protected abstract SkillCase[] Cases { get; }

    [Theory, InlineData(30), InlineData(60), InlineData(144)]
    public void Each_skill_does_what_its_text_says(float framesASecond)
    {
        using var arena = new Arena(framesASecond: framesASecond);
        // Check returns null for a good row and OfType drops nulls, so one failure message lists
        // every broken promise.
        string[] broken = [.. Cases.Select(row => row.Check(new Bout(arena, Hero))).OfType<string>()];
        Assert.True(broken.Length == 0, string.Join("\n", broken));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void At_level_10_and_with_all_abilities_each_skill_ends_and_leaves_no_shot(bool isAlone)
    {
        using var arena = new Arena();
        var bout = new Bout(arena, Hero);
        foreach (var ability in RangeContent.Abilities(Hero).Where(row => row.AssetType == "Ability"))
            BattleRange.Give(bout.Hero, ability);
        if (isAlone) bout.BeatDummy();
        else bout.Swing(3);

        foreach (var skill in bout.Hero.skillManager.skills.OfType<BattleSkillAsset>().ToList())
        {
            bout.Hero.skillManager.AddSkillLevel(skill.Name, 10);
            bout.Use(skill.Name, aim: new(0, 0, 3));
            arena.PlayUntil(() => bout.Hero.currentState!.IsWalkOrIdle());
            bout.Wait(1);
        }

        if (!isAlone) bout.BeatDummy();
        arena.PlayUntil(() => BattleProjectile.activeBP.Count == 0);
    }
}
