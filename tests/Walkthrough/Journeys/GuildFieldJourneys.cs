using Assets.Scripts.Areas.Battle.Scripts.Ragnarok;
using Assets.Scripts.Areas.Battle.Scripts.Ragnarok.Starter;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.Message;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.Battle.Scripts.Guild.SceneArgs;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Server.Battles;

namespace Walkthrough;

internal sealed class GuildFieldJourneys : Journeys
{
    [Journey]
    public void Two_guilds_meet_and_the_last_minutes_are_announced()
    {
        var battle = EnterGuildBattle();
        Film("opening");
        Read("距離開戰");
        Look("waiting");

        // A slow computer counts what it has missed.
        var left = battle.WaitingTime.Remain;
        Engine.Time.Miss(3);
        Wait(0.1f);
        Assert.InRange(left - battle.WaitingTime.Remain, 3, 3.5f);
        Engine.Time.Miss(-3);
        Until(() => battle.State.Value == GuildBattleFieldState.Battle, 40);
        Film("start");
        Assert.False(Shows("距離開戰"));
        Fell(battle, static (player, user) => player.Side != user.Side, 2);
        Film("points", 8, 0.25f);
        Read("連斬");
        Look("streak");
        Tap("auto");
        Until(() => battle.TimeLimit.Remain <= 119, 100);
        Watch("boost", 0.5f);
        Until(() => battle.TimeLimit.Remain <= 59, 100);
        Film("climax", 8, 0.5f);
        Until(() => battle.IsClearOrGameOver.Value, 100);
        Assert.DoesNotContain(battle.CurrentPlayer.CommandSkills, static skill => skill.WaitingMode.Value.IsWaiting());
        Film("end", 6, 0.25f);
        Reach("GuildBattleResultRewardPopup");
    }

    [Journey]
    public void One_who_falls_rises_again_and_leaves_the_field_to_others()
    {
        var battle = EnterGuildBattle();
        Until(() => battle.State.Value == GuildBattleFieldState.Battle, 40);
        Wait(3);
        var lastStand = new LimitationCommandSkill(battle.CurrentPlayer.Player.Value, new()
        {
            CommandSkillId = 2018,
            CommandSkillType = CommandSkillType.Limitation,
            LimitationType = CommandSkillLimitationType.Sucide,
        });
        lastStand.Initialize();
        Assert.False(lastStand.IsUsable.Value);
        Fell(battle, static (player, user) => player != user && player.Side == user.Side);
        Until(() => lastStand.IsUsable.Value);
        Until(() => !lastStand.IsUsable.Value, 40);

        // Friends have such a button too, and could raise the player by a skill if they stood.
        Fell(battle, static (_, _) => true);
        var view = (PlayerPresenterBase)The<BattleFieldPresenterBase>().Find(battle.CurrentPlayer.CurrentMemberId)!;
        var rising = view.FieldUIPresenter!.GetComponentInChildren<PlayerResurrectPresenter>()!;
        Until(() => rising.GetComponentInChildren<Text>()?.text.StartsWith("距離復活", StringComparison.Ordinal) == true);

        // The news of so many falls crosses the screen at any height.
        Until(static () => All<ShoutPresenter>().Length == 0);
        Look("fallen");
        Until(() => rising.GetComponentInChildren<Button>() is not null, 12);
        Look("may-rise");
        Tap(rising.GetComponentInChildren<Button>()!);
        Until(() => !view.Member.IsDead);
        Watch("risen", 0.5f);

        Tap("talk");
        Tap("showLog");
        Type("words", "右邊交給我");
        Tap("shout");
        Read("右邊交給我");
        Look("shout");
        Escape();
        Until(static () => !Offers("say"));

        Escape();
        Read("離開戰場");
        Look("menu");
        Tap("battleDetailButton");
        Read("王牌戰場");
        Look("standing");
        Escape();
        Until(static () => !Shows("王牌戰場"));
        Tap("exitButton");
        See("OkCancelPopUp");
        Escape();
        Reach("GuildBattle");
        Assert.False(battle.IsLeaving);
        Tap("exitButton");
        Agree();
        Reach("GuildBattleTop");

        new GuildBattleStarter().StartBattle(LoadingDisplay.GetSceneChange()).Subscribe();
        Reach("GuildBattle");
        Look("back");
        Assert.False(Shows("距離開戰"));
    }

    [Journey]
    public void A_guild_beats_one_wave_of_monsters_after_the_other()
    {
        JoinGuild(1);
        var starter = new RagnarokBattleStarter();
        Await(starter.CreateRagnarokBattle());
        starter.StartBattle(LoadingDisplay.GetSceneChange()).Subscribe();
        Reach("RagnarokBattle");
        Film("opening", 8, 0.4f);
        var raid = RagnarokBattleField.Current!;
        Look("waiting");
        Until(() => raid.State.Value == RagnarokBattleFieldState.Battle, 40);
        Until(static () => !Shows("距離開戰"));
        Tap("auto");
        Look("fight");
        while (!raid.IsClearOrGameOver.Value)
        {
            var wave = raid.CurrentWave.Value;
            Until(() => raid.IsClearOrGameOver.Value || raid.CurrentWave.Value != wave, 320);
            Film($"after-wave{wave.WaveId}", 8, 0.4f);
        }

        Assert.DoesNotContain(raid.CurrentPlayer.CommandSkills, static skill => skill.WaitingMode.Value.IsWaiting());
        Reach("HomeMain", 40);
    }

    private void Fell(GuildBattleField battle, Func<BattlePlayer, BattlePlayer, bool> isVictim, int count = int.MaxValue)
    {
        var field = Server.Get<BattleFields>().Find<GuildDuelField>(battle.BattleFieldId)!;
        field.Do(() =>
        {
            var user = field.Simulation.Players.First(player => player.Uid == Uid);
            foreach (var victim in field.Simulation.Players.Where(player => isVictim(player, user)).Take(count).ToArray())
            {
                // Some effects would keep them on their feet.
                victim.Effects.RemoveAll(static _ => true);
                victim.Hurt(victim.Hp, victim.Side == user.Side ? null : user, HpParameterChangeReason.Attack);
            }
        });
    }
}
