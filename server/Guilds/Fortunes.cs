/*
 * Draws a fortune when a person posts a text or stamp in their guild's room, and passes its luck
 * on to battles. Hear stores the day and the luck in the player's section, and both Fill methods
 * read them from there. A luck counts only while its day is today's, so nothing has to reset it at
 * midnight.
 */
using Solvane.Server.Battles;
using Solvane.Share.Responses.Battle;

namespace Solvane.Server;

/// <summary>Who speaks to their guild for the first time on a day is told their fortune, which changes their luck until midnight.</summary>
internal sealed class Fortunes(FortuneTables tables, Guilds guilds, Players players, Talk talk, Calendar calendar, Random random)
    : IHears<MessagePosted>, IFills<BattleKit>, IFills<BattleResultResponse>
{
    public bool CanDraw(Player player) => guilds.Of(player.Uid) is not null && !HasDrawn(player);

    public void Hear(MessagePosted happening)
    {
        var (room, line) = happening;
        if (room.RoomType != ChatRoomType.Guild || line.Type is not (ChatMessageType.Text or ChatMessageType.Stamp)
            || players.Peek(line.Uid) is not { IsResident: false } speaker || HasDrawn(speaker))
        {
            return;
        }

        // The first one is unasked for, so it does no harm.
        var state = players.Get(line.Uid).Section<DailyFortune>();
        // A default Day means that the player has never drawn, and then rows with a Luck of 0 or
        // less are left out. Day must be read here, before the next line sets it.
        var fortune = random.Pick(Array.FindAll(tables.Fortune, row => row.Luck > 0 || state.Day != default), static row => row.Weight);
        (state.Day, state.Luck) = (calendar.Today, fortune.Luck);
        // Whole percents with a sign: 50 shows as +5%, -30 as -3% and 0 as +0%.
        talk.PostAsBot(room, $"{speaker.Name}今天的運勢是「{fortune.Name}」。\n{fortune.Text}\n今天的幸運：{fortune.Luck / 10:+0;-0}%");
    }

    /// <summary>
    /// Yesterday's Luck is still stored, so it must not be read without HasDrawn.
    /// </summary>
    public void Fill(Player player, BattleKit record) => record.Fortune = HasDrawn(player) ? player.Section<DailyFortune>().Luck : 0;

    public void Fill(Player player, BattleResultResponse record) => record.IsChatOmikujiAvailable = CanDraw(player);

    private bool HasDrawn(Player player) => player.Section<DailyFortune>().Day == calendar.Today;

    private sealed class DailyFortune
    {
        public DateOnly Day { get; set; }

        public int Luck { get; set; }
    }
}

internal sealed class FortuneTables : ITables
{
    public FortuneRow[] Fortune { get; set; } = [];
}

internal sealed class FortuneRow
{
    public string Name { get; set; } = "";

    public int Weight { get; set; }

    /// <summary>In tenths of a percent.</summary>
    public int Luck { get; set; }

    public string Text { get; set; } = "";
}
