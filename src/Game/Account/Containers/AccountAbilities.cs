/*
 * Holds an account's talents in a list that is scanned by id; a level change goes to the list,
 * then to the store if there is one, then to the action log.
 */
using Velmora.Data;

namespace Velmora.Account;

/// <summary>The talents that an account has learnt.</summary>
public sealed class AccountAbilities : AccountPart
{
    public List<DB_AbilityData> abilities = [];

    public AccountAbilities() { }
    public AccountAbilities(long accountUID, IDatabase? database) : base(accountUID, database) =>
        abilities = Load<DB_AbilityData>(DB_AbilityData.SP_SelectAll);

    /// <summary>
    /// A talent without a row counts as level 0.
    /// </summary>
    public int GetAbilityLevel(long id) => Find(id)?.AbilltyLevel ?? 0;
    public int GetTotalAbilityLevel() => abilities.Sum(a => a.AbilltyLevel);

    /// <summary>
    /// Replaces the level and does not add to it: 3 set over 5 gives 3.
    /// </summary>
    public DB_AbilityData ChangeAbilityLevel(long id, int level)
    {
        var row = Find(id);
        if (row is null) abilities.Add(row = new() { AccountUID = accountUID, AbilltyID = id });
        row.AbilltyLevel = level;
        database?.UpdateAbility(row);
        ServerActionLogData.NewDataLog<LdAccountAbilltyLog>().CopyFromDatabase(row);
        return row;
    }

    public void UpsertData(DB_AbilityData row) => Upsert(abilities, Find(row.AbilltyID), row);

    DB_AbilityData? Find(long id) => abilities.Find(a => a.AbilltyID == id);
}
