using Dapper;
using Microsoft.Data.Sqlite;

namespace Velmora.Data;

/// <summary>
/// The players with a name in the order of the rank game, and how many of them have the same points. Triggers keep both
/// up to date with every change of points and every new name, so that nobody ever has to read or count all players.
/// </summary>
static class RankOrder
{
    const string Tables = """
        create table if not exists GdRankPlace (
            AccountUID integer primary key,
            RankGameSeasonNo integer not null,
            RankGamePoint integer not null);
        create index if not exists GdRankPlace_Order on GdRankPlace (RankGameSeasonNo, RankGamePoint desc, AccountUID);

        create table if not exists GdRankCount (
            RankGameSeasonNo integer not null,
            RankGamePoint integer not null,
            Players integer not null,
            primary key (RankGameSeasonNo, RankGamePoint)) without rowid;
        """;

    /// <summary>Gives the new row's player the place of his points, if he has a name.</summary>
    const string TakePlace = """
        begin
            delete from GdRankPlace where AccountUID=new.AccountUID;
            insert into GdRankPlace
                select AccountUID, RankGameSeasonNo, RankGamePoint
                from GdRankGame join GdNickName using (AccountUID) where AccountUID=new.AccountUID;
        end;
        """;

    const string Triggers = $"""
        create trigger if not exists GdNickName_Chosen after insert on GdNickName {TakePlace}
        create trigger if not exists GdRankGame_Begun after insert on GdRankGame {TakePlace}
        create trigger if not exists GdRankGame_Changed after update on GdRankGame {TakePlace}

        create trigger if not exists GdRankPlace_Taken after insert on GdRankPlace begin
            insert into GdRankCount values (new.RankGameSeasonNo, new.RankGamePoint, 1)
                on conflict do update set Players=Players+1;
        end;
        create trigger if not exists GdRankPlace_Left after delete on GdRankPlace begin
            update GdRankCount set Players=Players-1
                where RankGameSeasonNo=old.RankGameSeasonNo and RankGamePoint=old.RankGamePoint;
        end;
        """;

    public static void Create(SqliteConnection connection) => connection.Execute(Tables + Triggers);
}
