/*
 * Keeps a player's progress through the guild and guild battle tutorials in one section stored
 * with the player. The answers move it forward, growing a veteran sets both to the end, and
 * filling the tutorial record copies it out.
 */
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Server;

/// <summary>How far a player is in the tours of guilds and their battles.</summary>
internal sealed class GuildLessonState
{
    public GuildTutorialStatus Guild { get; set; }

    public GuildBattleTutorialStatus Battle { get; set; }
}

internal sealed class GuildLessons : IFills<UserTutorialResponse>, IGrowsPlayers
{
    public void Fill(Player player, UserTutorialResponse record)
    {
        var lessons = player.Section<GuildLessonState>();
        (record.GuildTutorialStatus, record.GuildBattleTutorialStatus) = (lessons.Guild, lessons.Battle);
    }

    public void Grow(Player player, Growth growth)
    {
        if (growth.IsVeteran)
        {
            var lessons = player.Section<GuildLessonState>();
            (lessons.Guild, lessons.Battle) = (GuildTutorialStatus.End, GuildBattleTutorialStatus.End);
        }
    }
}

internal sealed class GuildLessonAnswers(Session session) : IAnswers<ITutorial>
{
    private GuildLessonState State => session.Player.Section<GuildLessonState>();

    /// <summary>
    /// Enum.GetValues sorts by value, so the first greater one is the next step even if the numbers
    /// have gaps. At the last step nothing is greater and the fallback keeps the status.
    /// </summary>
    public void UpdateNextGuildTutorialStatusAsync() => State.Guild = Enum.GetValues<GuildTutorialStatus>().FirstOrDefault(next => next > State.Guild, State.Guild);

    public void UpdateNextGuildBattleTutorialStatusAsync() => State.Battle = GuildBattleTutorialStatus.End;
}
