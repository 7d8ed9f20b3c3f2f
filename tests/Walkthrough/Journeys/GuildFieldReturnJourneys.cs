using System.Runtime.CompilerServices;
using Assets.Scripts.Areas.Battle.Scripts.Ragnarok.Starter;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.Battle.Scripts.Guild.SceneArgs;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Rpc;
using Solvane.Server;
using Solvane.Server.Battles;

namespace Walkthrough;

internal sealed class GuildFieldReturnJourneys : Journeys
{
    private static readonly TimeSpan slot = TimeSpan.FromMinutes(20);
    private static readonly TimeSpan draw = TimeSpan.FromMinutes(6);

    private static GuildBattleField Field => GuildBattleField.Current!;

    [Journey]
    public void A_lost_connection_leads_back_into_the_battle_until_its_end()
    {
        WaitForBattle();
        Join().Subscribe();
        See("GuildBattleLoginStamp");
        Reach("GuildBattle");
        Until(static () => Field.State.Value == GuildBattleFieldState.Battle && Field.MyParty.CurrentFieldGp.Value > 0);
        var (id, points) = (Field.BattleFieldId, Field.MyParty.CurrentFieldGp.Value);
        Wait(3);
        Look("late");

        ContextOf(Field.ServiceInvoker.Channel).Dispose();
        See("OkCancelPopUp");
        Read("因戰鬥進行時斷線");
        Tap("ok");
        ComeHome();
        Join().Subscribe();
        Reach("GuildBattle");
        Until(static () => Field.State.Value == GuildBattleFieldState.Battle);
        Assert.Equal((id, true), (Field.BattleFieldId, Field.MyParty.CurrentFieldGp.Value > points));
        Look("back");

        // On auto, and never short of HP or of the TP for the skill that takes the screen, which is ready again at once if a stun stops it.
        var fight = Server.Get<BattleFields>().All<GuildDuelField>().Single();
        Tap("auto");
        Until(
            () =>
            {
                fight.Do(() =>
                {
                    var figure = fight.SeatOf(Uid)!.Player;
                    (figure.Hp, figure.Tp) = (figure.Status.MaxHp, figure.Status.MaxTp);
                    figure.Skills.First(static skill => skill.Pauses).Refund();
                });
                return Field.IsServerPaused.Value;
            },
            60);
        var left = Field.TimeLimit.Remain;
        Wait(1.5f);
        Look("great-skill");
        Until(static () => !Field.IsServerPaused.Value);
        Assert.InRange(left - Field.TimeLimit.Remain, 1.5f, 8);

        // The clock is set to the battle's end while they fight.
        Skip(TimeSpan.FromSeconds(Field.TimeLimit.Remain));
        Reach("GuildBattleResultRewardPopup");
        Tap("ok");
        PassDeeds();
        See("GuildBattleResult");
    }

    [Journey]
    public void What_auto_has_used_while_the_field_loads_recharges_for_the_player_too()
    {
        WaitForBattle();
        Join().Subscribe();
        Reach("GuildBattleLoginStamp");
        Tap("ok");
        Until(static () => GuildBattleField.Current is { CurrentPlayer: not null });
        Assert.False(Field.IsJoinCompleted.Value);
        var fight = Server.Get<BattleFields>().All<GuildDuelField>().Single();
        fight.Do(() =>
        {
            var figure = fight.SeatOf(Uid)!.Player;
            figure.Tp = figure.Status.MaxTp;
            figure.Mode.Begin();
        });

        Reach("GuildBattle");
        Until(static () => Field.State.Value == GuildBattleFieldState.Battle);
        Wait(1);
        var left = fight.Do(() => fight.SeatOf(Uid)!.Player.Mode.ToRecord().CurrentChargeTimeSeconds);
        Look("recharging");
        Assert.InRange(Field.CurrentPlayer.ModeSkill.Value!.Recast.Value!.Remain, left - 3, left + 3);
    }

    [Journey]
    public void A_battle_that_is_suddenly_over_lets_its_people_go()
    {
        JoinGuild(1);
        var starter = new RagnarokBattleStarter();
        Await(starter.CreateRagnarokBattle());
        starter.StartBattle(LoadingDisplay.GetSceneChange()).Subscribe();
        Reach("RagnarokBattle");
        Wait(2);
        Server.Get<BattleFields>().All<RaidField>().Single().SeatOf(Uid)!.Send(RagnarokBattleFieldStreams.OnFieldStateChanged, RagnarokBattleFieldState.Finished);
        Reach("HomeMain");
        Assert.Null(BattleField.Current);
    }

    [Journey]
    public void A_place_that_is_gone_is_refused_and_the_next_one_is_open()
    {
        WaitForBattle();
        bool? isIn = null;
        BattleField? attempt = null;
        Join().Subscribe(outcome => isIn = outcome);
        Reach("GuildBattleLoginStamp");
        Server.Get<BattleFields>().All<GuildDuelField>().Single().Close();
        Tap("ok");
        Until(() => (attempt ??= BattleField.Current) is not null);
        Reach("OkCancelPopUp");
        Read("這場戰鬥已經結束了。");
        Tap("ok");
        Until(() => isIn == false);
        Assert.Equal((null, true), (BattleField.Current, attempt!.IsDisposed));
        Join().Subscribe();
        Reach("GuildBattle");
    }

    [Journey]
    public void A_member_who_is_sent_away_in_a_battle_comes_to_where_guilds_are_found()
    {
        WaitForBattle();
        Join().Subscribe();
        Reach("GuildBattleLoginStamp");
        Tap("ok");
        Reach("GuildBattle");
        Until(static () => Field.State.Value == GuildBattleFieldState.Battle);
        LoseGuild();
        Skip(TimeSpan.FromMinutes(2));
        Reach("IndependentTop", 60);
        Look();
    }

    [Journey]
    public void A_member_who_is_sent_away_while_the_guild_gathers_comes_to_where_guilds_are_found()
    {
        ExpectError("StatusCode=\"555\"");
        JoinGuild(1);
        Await(new SolvaneClient().GuildBattle.GetTopStatusAsync(false));
        Skip(slot - TimeSpan.FromTicks(Clock.Now.TimeOfDay.Ticks % slot.Ticks) - draw);
        Open(new GuildBattleTopSceneArgs());
        Reach("GuildBattleTop");
        Tap("goBattle");
        Reach("GuildBattleReady");
        LoseGuild();
        Skip(draw - TimeSpan.FromSeconds(50));
        Read("你現在沒有公會");
        Reach("OkCancelPopUp");
        Look("refused");
        Tap("ok");
        Reach("IndependentTop");
        Look();
    }

    [Journey]
    public void Whoever_leaves_a_battle_again_and_again_always_finds_the_way_back_at_once()
    {
        WaitForBattle();
        Join().Subscribe();
        Reach("GuildBattleLoginStamp");
        Tap("ok");
        for (var visits = 0; visits < 6; visits++)
        {
            Reach("GuildBattle");
            Until(static () => Field.State.Value == GuildBattleFieldState.Battle);
            var left = Field;
            Escape();
            Tap("exitButton");
            Agree();

            // An impatient player asks to leave again, and taps before the screen has come to rest.
            if (Offers("exitButton"))
            {
                Tap("exitButton");
            }

            for (var taps = 0; GuildBattleField.Current is not { IsDisposed: false } next || next == left; taps++)
            {
                Assert.InRange(taps, 0, 200);
                if (Offers("goBattle"))
                {
                    Tap("goBattle");
                }
                else
                {
                    Wait(0.05f);
                }
            }
        }

        Reach("GuildBattle");
        Until(static () => Field.State.Value == GuildBattleFieldState.Battle);
        Look("after-many-returns");
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "context")]
    private static extern ref ChannelContext ContextOf(BattleEngineChannel channel);

    private static IObservable<bool> Join() => new GuildBattleStarter().StartBattle(LoadingDisplay.GetSceneChange());

    private void LoseGuild() => OnServer(player => Server.Get<Guilds>().Release(Server.Get<Guilds>().Own(player), Uid));

    /// <summary>Joins a residents' guild, and waits until its next battle has run for a minute.</summary>
    private void WaitForBattle()
    {
        JoinGuild(1);
        Await(new SolvaneClient().GuildBattle.GetTopStatusAsync(false));
        Skip(slot - TimeSpan.FromTicks(Clock.Now.TimeOfDay.Ticks % slot.Ticks) - draw);
        Await(new SolvaneClient().GuildBattle.GetTopStatusAsync(false));
        Skip(draw + TimeSpan.FromMinutes(1));
    }
}
