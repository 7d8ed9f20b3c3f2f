using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Scripts;

/// <summary>What several screens read from the record of a guild's battle.</summary>
public static class MatchingExtensions
{
    extension(GuildBattleMatchingResponse match)
    {
        /// <summary>When the guild fights next; none while the time isn't known.</summary>
        public string? NextBattle => match switch
        {
            { MatchingStatus: GuildBattleMatchingStatus.NoEntry } => Term.GuildBattle.NoEntry.GetTerm(),
            { StartTime: { } start } => Term.GuildBattle.NextBattleInfo.GetTermFormat($"{start:HH:mm}", $"{match.CloseTime:HH:mm}"),
            _ => null,
        };

        /// <summary>The fields on which the guild fights.</summary>
        public GuildBattleFieldType[] OpenFields => GuildBattleConstants.AllFieldTypes[..Math.Min(match.BattleGuild?.UseFieldNum ?? 0, GuildBattleConstants.AllFieldTypes.Length)];

        /// <summary>The player among the members who fight; none for who is not among them.</summary>
        public GuildBattleUserResponse? Self => Array.Find(match.OwnUsers ?? [], static user => user.User.Uid == ApplicationContext.Current.Uid);
    }

    /// <summary>Keeps the time of the next battle on a text.</summary>
    public static IDisposable SubscribeToNextBattle(this IObservable<GuildBattleMatchingResponse?> matching, TextElement text) =>
        matching.Select(static match => match?.NextBattle).OfType<string>().SubscribeToText(text);
}
