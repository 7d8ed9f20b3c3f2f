using Solvane.Server;
using Solvane.Server.Battles;

namespace Server.Tests.Battles;

/// <summary>How somebody fights for their guild.</summary>
internal enum Conduct
{
    /// <summary>They don't come.</summary>
    Away,
    Auto,

    /// <summary>They rise at once, and choose their skills and targets well.</summary>
    Attentive,
}

/// <summary>Battles of two guilds on their real fields, which are stepped here instead of by the clock.</summary>
internal static class SimulatedGuildBattle
{
    private const int Milliseconds = 180_000;

    /// <summary>The first guild's share of all points.</summary>
    /// <param name="game">The server.</param>
    /// <param name="battles">They begin now, and each has a number of its own.</param>
    /// <param name="uid">A member of the first guild.</param>
    /// <param name="conduct">What that member does.</param>
    public static async Task<double> FightAsync(GameServer game, GuildFixture[] battles, uint uid, Conduct conduct)
    {
        if (conduct != Conduct.Away)
        {
            List<GuildFight> fields = [];
            foreach (var battle in battles)
            {
                fields.Add(game.Get<BattleFields>().Find<GuildFight>(await game.TakeTurnAsync(uid, _ => game.Get<GuildFields>().Enter(battle, uid)))!);
            }

            await Task.Run(() => fields.AsParallel().ForAll(field => Fight(field, field.SeatOf(uid)!, conduct)));
        }

        return await game.TakeTurnAsync(uid, _ => battles.Average(battle =>
        {
            var sides = game.Get<GuildBattleForecast>().Decide(battle, game.Get<GuildFields>().Close(battle), isWatched: false);
            return (double)sides[0].Gp / sides.Sum(static side => side.Gp);
        }));
    }

    private static void Fight(GuildFight field, Seat seat, Conduct conduct)
    {
        var hand = new DuellingHand(field, seat);
        seat.Presence = Presence.Present;
        seat.Player.IsManuallyAuto = conduct == Conduct.Auto;
        while (field.Now < Milliseconds)
        {
            if (seat.Question is { } question)
            {
                field.Answer(seat, question.Type, question.Id);
            }

            if (conduct == Conduct.Attentive)
            {
                hand.Act();
            }

            field.Step();
        }
    }
}
