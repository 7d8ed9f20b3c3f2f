/*
 * Offers players suggestions to join a guild until each has been shown as often as its table row
 * allows. The counts live in the player's GuildPromptState, which GuildPrompts reads and writes.
 * Clients get the remaining suggestions with their initial data or ask for a single one, then
 * report showings through UpdateGuildPromptAsync, which stores the number that later calls filter
 * by.
 */
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>How often a player has seen each suggestion to join a guild.</summary>
internal sealed class GuildPromptState
{
    /// <summary>
    /// By GuildPromptId. A missing key counts as zero showings.
    /// </summary>
    public Dictionary<int, int> Showings { get; set; } = [];

    /// <summary>
    /// One time shared by all suggestions, not one for each.
    /// </summary>
    public DateTimeOffset? LastShown { get; set; }
}

/// <summary>The suggestions to join a guild. Each comes only so often.</summary>
internal sealed class GuildPrompts(GuildTables tables, TimeProvider time) : IFills<InitialUserDataResponse>, IGrowsPlayers
{
    public void Fill(Player player, InitialUserDataResponse record) => record.UserGuildPromptResponses = [.. Left(player)];

    /// <summary>A veteran has heard it all.</summary>
    public void Grow(Player player, Growth growth)
    {
        if (growth.IsVeteran)
        {
            // A count equal to MostShowings fails the "less than" test in Left, so none of these
            // rows is offered. LastShown stays as it is.
            player.Section<GuildPromptState>().Showings = tables.GuildPrompt.ToDictionary(static row => (int)row.GuildPromptId, static row => row.MostShowings);
        }
    }

    /// <summary>
    /// Evaluated lazily, so the counts are read when the result is enumerated. With MostShowings 3,
    /// a row is offered at counts 0 to 2 and dropped at 3.
    /// </summary>
    public IEnumerable<UserGuildPromptResponse> Left(Player player) =>
        tables.GuildPrompt.Where(row => ShowingsOf(player, row) < row.MostShowings).Select(row => RecordOf(player, row));

    /// <summary>
    /// The number is the new total, not an increment: 2 stored and 3 sent gives 3, not 5.
    /// </summary>
    public UserGuildPromptResponse Count(Player player, long id, int showings)
    {
        var row = Array.Find(tables.GuildPrompt, row => row.GuildPromptId == id);
        // Comes before any write, so an unknown id or a number below 1 leaves the state untouched.
        Refusal.Unless(row is not null && showings > 0);
        var state = player.Section<GuildPromptState>();
        (state.Showings[(int)id], state.LastShown) = (showings, time.GetUtcNow());
        return RecordOf(player, row);
    }

    private static int ShowingsOf(Player player, GuildPromptRow row) => player.Section<GuildPromptState>().Showings.GetValueOrDefault((int)row.GuildPromptId);

    /// <summary>
    /// The date needs a count above zero, because LastShown may come from another suggestion or
    /// from before a reset.
    /// </summary>
    private UserGuildPromptResponse RecordOf(Player player, GuildPromptRow row) => new()
    {
        GuildPromptMasterResponse = row,
        GuildPromptId = row.GuildPromptId,
        Uid = player.Uid,
        DispNum = ShowingsOf(player, row),
        DispLastDate = ShowingsOf(player, row) > 0 && player.Section<GuildPromptState>().LastShown is { } shown ? time.ToLocal(shown) : null,
    };
}

internal sealed class GuildPromptAnswers(Session session, GuildPrompts prompts, Guilds guilds, GuildTables tables, Ranks ranks) : IAnswers<IGuild>
{
    public GuildPromptBannerResponse[] GetGuildPromptBannerResponsesAsync() => tables.GuildPromptBanner;

    /// <summary>
    /// The first match in table order wins. Asking doesn't count as a showing.
    /// </summary>
    public UserGuildPromptResponse? GetGuildPromptForHomeAsync() =>
        prompts.Left(session.Player).FirstOrDefault(static prompt => prompt.GuildPromptMasterResponse.ConditionCategory == GuildPromptConditionCategory.Home);

    /// <summary>Clients show none before the player has looked at the guilds once, so none is spent until then.</summary>
    public UserGuildPromptResponse? CheckDispGuildPromptForQuestAreaMapAsync() =>
        guilds.Of(session.Uid) is { Members.Count: > 1 } || session.Player.Section<GuildLessonState>().Guild == GuildTutorialStatus.None
            ? null
            : prompts.Left(session.Player).FirstOrDefault(prompt =>
                prompt.GuildPromptMasterResponse is { ConditionCategory: not GuildPromptConditionCategory.Home } rule && ranks.Of(session.Player).Level >= rule.ConditionValue0);

    public UserGuildPromptResponse UpdateGuildPromptAsync(long guildPromptId, int dispNum) => prompts.Count(session.Player, guildPromptId, dispNum);

    /// <summary>
    /// Makes every row with a positive MostShowings available again, for veterans too. LastShown is
    /// kept, but records omit it while their count is zero.
    /// </summary>
    public void ResetGuildPromptAsync() => session.Player.Section<GuildPromptState>().Showings.Clear();
}
