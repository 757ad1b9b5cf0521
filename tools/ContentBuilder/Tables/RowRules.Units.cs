/*
 * Checks heroes, avatars, pets and three experience tables row by row; CheckLevels puts each of
 * those three through the same rules in its local Check.
 */
using Velmora.Data;

namespace Velmora.ContentBuilder.Tables;

sealed partial class RowRules
{
    void CheckUnits()
    {
        // The keys of the name and the stats are built from HeroType, so renaming one of its
        // members calls for new keys in the texts and stats.
        Each("UnitInfo", tables.unit.table, hero =>
        [
            names.Text($"EHeroType.{hero.HeroType}.Name", Title),
            names.Picture(hero.ActionImagePath),
            names.Item(hero.DefaultAvatar),
            names.Stat($"{hero.HeroType}"),
            names.Stat($"{hero.HeroType}_Lv"),
        ]);
        Each("AvatarInfo", tables.unit.table_Avatar, avatar =>
            [names.Item(avatar.ID), names.Text(avatar.nameKey, Title)]);
        Each("PetInfo", tables.unit.table_Pet, pet =>
            [names.Item(pet.ID), Unless(pet.Scale > 0, "Scale: nobody would see it")]);
    }

    void CheckLevels()
    {
        Check("RogueLikeExp", tables.roguelikeExp);
        Check("AccountExp", tables.accountExp);
        Check("CharacterExp", tables.characterExp);

        // Levels have to join without a gap: if GetTotalLevelupExp(4) is 900, row 5 needs a
        // TotalEXP of 900. Level 1 has none before it and starts at 0. In the second rule == binds
        // last, so with a maximum of 60, level 59 needs a LevelupEXP above 0 and level 60 must not
        // have one.
        void Check(string file, ExpTableManager levels) => Each(file, levels.table, level =>
        [
            Unless(level.TotalEXP == (level.ID == 1 ? 0 : levels.GetTotalLevelupExp((int)level.ID - 1)),
                "TotalEXP: it is not where the level before ends"),
            Unless(level.LevelupEXP > 0 == level.ID < levels.maximumLevel,
                "LevelupEXP: all levels take some, but for the last"),
        ]);
    }
}
