using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Talmet.Quorin.Scene;
using Tests;

namespace Game.Tests;

using Player = Engine.Player;

public sealed class NoticeTests : StartedGame
{
    private readonly TestClock clock = new(DateTimeOffset.Now, TimeZoneInfo.Local);

    [Fact]
    public async Task The_foot_of_the_home_screen_tells_when_a_neighbour_sets_out_to_fight()
    {
        ServerTime = clock;
        await RestartServer();
        Begin();
        SeeHomeAtLast();

        using var realTime = InFlight.Track();
        Assert.True(PlayUntil(static () => SceneManager.FindFirst<FooterNotificationGenericContentPresenter>() is { Label.Text.Length: > 0 }));
    }

    [Fact]
    public async Task After_a_way_through_the_title_everything_is_still_heard_once()
    {
        ServerTime = clock;
        await RestartServer();
        Begin();
        SeeHomeAtLast();
        NavigationService.Current.ForceNavigateAsync(new RebootSceneArgs()).Subscribe();
        See("TitleWithMenu");
        SeeHomeAtLast();

        var heard = new List<string>();
        using var listening = ChatContext.Instance.ObserveStartedBattleReceived().Subscribe(battle => heard.Add(battle.Message));
        using var realTime = InFlight.Track();
        PlayUntil(() => heard.Count > 0);
        Player.Play(0.5f);
        Assert.Single(heard);
    }

    /// <summary>The server's clock moves on by a quarter of a minute each frame.</summary>
    private bool PlayUntil(Func<bool> hasHappened) => Player.Play(() =>
    {
        clock.Now += TimeSpan.FromSeconds(15);
        Server.CatchUpAsync().Wait();
        return hasHappened();
    });
}
