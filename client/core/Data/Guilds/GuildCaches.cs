/*
 * Gives the guild battle parameters and the guild union ranks from the master data. The parameters
 * are a single record that is kept as a table with one row, and the properties read their values
 * from that row. The ranks are an ordinary table looked up by rank.
 */
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Quorin.Data.GuildBattle
{
    /// <summary>How entering, waiting and moving between fields work in guild battles.</summary>
    public static class GuildBattleParameterMasterCache
    {
        /// <summary>
        /// The response has one object here, not a list, so it is wrapped into one. A table needs a
        /// key, but with a single row the seconds used for it aren't meant for lookups.
        /// </summary>
        internal static readonly MasterTable<int, GuildBattleParameterMasterResponse> Table =
            new(nameof(GuildBattleParameterMasterCache), data => [data.GuildBattleParameterMasterResponse], parameters => parameters.WaitingStartSeconds);

        public static GuildBattleParameterMasterResponse Data => Table.All[0];

        public static bool DisabledSecondEntry => Data.DisabledSecondEntry;

        /// <summary>
        /// Derived from the flag: 1 entry a day when the second is disabled, otherwise 2.
        /// </summary>
        public static int EntryNumByDay => DisabledSecondEntry ? 1 : 2;

        public static int WaitingRestartSeconds => Data.WaitingRestartSeconds;

        public static int WaitingStartSeconds => Data.WaitingStartSeconds;

        public static int WaitingMoveIntervalSeconds => Data.WaitingMoveIntervalSeconds;
    }
}

namespace Solvane.Quorin.Data.Association
{
    public static class GuildUnionRankMasterCache
    {
        internal static readonly MasterTable<int, GuildUnionRankMasterResponse> Table =
            new(nameof(GuildUnionRankMasterCache), data => data.GuildUnionRankMasterResponse, rank => rank.Rank);

        public static IReadOnlyDictionary<int, GuildUnionRankMasterResponse> ByRank => Table.Unique;
    }
}
