/*
 * Checks that a front effect whose picture cannot be found still finishes, so that the one queued
 * behind it gets its turn.
 */
using Client.Tests.Shared;
using Solvane.Quorin.Areas.Battle.Components.Colosseum;
using Solvane.Share.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Client.Tests.Battle;

public sealed class ColosseumEffectTests : WidgetTest
{
    [Fact]
    public void An_announcement_whose_picture_is_missing_does_not_hold_up_the_next()
    {
        var effect = Add<ColosseumBattleFrontEffect>("<ColosseumBattleFrontEffect/>");
        var shown = 0;
        // Concat subscribes to the second effect only when the first completes, so one that never
        // ended would leave the count below 2.
        Observable.Range(0, 2).Select(_ => effect.PlayColosseumFrontEffectByResponse(new ExtraTimeFrontEffectResponse())).Concat().Subscribe(_ => shown++);

        Steps(70, 0.1f);

        Assert.Equal(2, shown);
    }
}
