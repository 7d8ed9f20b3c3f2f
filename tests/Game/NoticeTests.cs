/*
 * Has the server post a friend's departure to the player's outbox, and checks that the running
 * game shows it at the foot of the home screen and hears it once. Both tests must be home before
 * SendNews.
 */
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Server;
using Solvane.Share.Responses.Chat;
using Talmet.Quorin.Scene;

namespace Game.Tests;

using Player = Engine.Player;

public sealed class NoticeTests : StartedGame
{
    private const string Departure = "阿燁帶隊出發了";

    [Fact]
    public void The_foot_of_the_home_screen_tells_when_a_friend_sets_out_to_fight()
    {
        Begin();
        SeeHomeAtLast();

        using var realTime = InFlight.Track();
        SendNews();
        Assert.True(Player.Play(static () => SceneManager.FindAll<FooterNotificationGenericContentPresenter>().Any(static notice => notice.Label.Text == Departure)));
    }

    [Fact]
    public void After_a_way_through_the_title_everything_is_still_heard_once()
    {
        Begin();
        SeeHomeAtLast();
        // A reboot walks through the title and logs in again. A subscription left over from the
        // first login would deliver the message twice.
        NavigationService.Current.ForceNavigateAsync(new RebootSceneArgs()).Subscribe();
        See("TitleWithMenu");
        SeeHomeAtLast();

        var heard = new List<string>();
        using var listening = ChatContext.Instance.ObserveStartedBattleReceived().Subscribe(battle => heard.Add(battle.Message));
        using var realTime = InFlight.Track();
        SendNews();
        Player.Play(() => heard.Count > 0);
        // Waits on after the first message, so that a second one would have time to arrive and
        // spoil the comparison.
        Player.Play(0.5f);
        Assert.Equal([Departure], heard);
    }

    /// <summary>Tells the player what the server tells friends of a host.</summary>
    private void SendNews() =>
        Server.TakeTurnAsync(Uid, player => Server.Get<Outbox>().Post(player.Uid, new StartedBattleNotificationResponse { Uid = 9001, Message = Departure })).Wait();
}
