using System.Runtime.CompilerServices;
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.Battle.Scripts.Guild.SceneArgs;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Rpc;
using Solvane.Share.Enums;

namespace Walkthrough;

internal sealed class GuildFieldReturnJourneys : Journeys
{
    private static readonly TimeSpan slot = TimeSpan.FromMinutes(20);
    private static readonly TimeSpan draw = TimeSpan.FromMinutes(6);

    private static GuildBattleField Field => GuildBattleField.Current!;

    [Journey]
    public void A_lost_connection_leads_back_into_the_battle_until_its_end()
    {
        JoinGuild(1);
        Await(new SolvaneClient().GuildBattle.GetTopStatusAsync(false));
        Skip(slot - TimeSpan.FromTicks(Clock.Now.TimeOfDay.Ticks % slot.Ticks) - draw);
        Await(new SolvaneClient().GuildBattle.GetTopStatusAsync(false));
        Skip(draw + TimeSpan.FromMinutes(1));
        Join();
        Pass("GuildBattleLoginStamp");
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
        Join();
        Reach("GuildBattle");
        Until(static () => Field.State.Value == GuildBattleFieldState.Battle);
        Assert.Equal((id, true), (Field.BattleFieldId, Field.MyParty.CurrentFieldGp.Value > points));
        Look("back");

        // The clock is set while they fight.
        Skip(TimeSpan.FromMinutes(2));
        Reach("GuildBattleResultRewardPopup");
        Tap("ok");
        See("GuildBattleResult");
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "context")]
    private static extern ref ChannelContext ContextOf(BattleEngineChannel channel);

    private static void Join() => new GuildBattleStarter().StartBattle(LoadingDisplay.GetSceneChange()).Subscribe();
}
