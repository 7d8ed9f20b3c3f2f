using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Talmet.Quorin.Scene;

namespace Game.Tests;

using Player = Engine.Player;

public sealed class NoticeTests : StartedGame
{
    [Fact]
    public async Task The_foot_of_the_home_screen_tells_when_a_neighbour_sets_out_to_fight()
    {
        ServerTime = new FastTime(speed: 100);
        await RestartServer();
        Begin();
        SeeHomeAtLast();

        using var realTime = InFlight.Track();
        Assert.True(Player.Play(static () => SceneManager.FindFirst<FooterNotificationGenericContentPresenter>() is { Label.Text.Length: > 0 }));
    }

    [Fact]
    public async Task After_a_way_through_the_title_everything_is_still_heard_once()
    {
        ServerTime = new FastTime(speed: 100);
        await RestartServer();
        Begin();
        SeeHomeAtLast();
        NavigationService.Current.ForceNavigateAsync(new RebootSceneArgs()).Subscribe();
        See("TitleWithMenu");
        SeeHomeAtLast();

        var heard = new List<string>();
        using var listening = ChatContext.Instance.ObserveStartedBattleReceived().Subscribe(battle => heard.Add(battle.Message));
        using var realTime = InFlight.Track();
        Player.Play(() => heard.Count > 0);
        Player.Play(0.5f);
        Assert.Single(heard);
    }

    /// <summary>Its timers ring as much earlier as it runs faster.</summary>
    private sealed class FastTime(int speed) : TimeProvider
    {
        private readonly DateTimeOffset start = System.GetUtcNow();

        public override DateTimeOffset GetUtcNow() => start + ((System.GetUtcNow() - start) * speed);

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
            System.CreateTimer(callback, state, dueTime > TimeSpan.Zero ? dueTime / speed : dueTime, period);
    }
}
