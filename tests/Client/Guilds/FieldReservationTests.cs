using Client.Tests.Data;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Client.Tests.Guilds;

public sealed class FieldReservationTests : HubSceneTest
{
    private readonly UserResponse own = SampleGame.User.UserResponse;
    private readonly GuildResponse guild;

    public FieldReservationTests()
    {
        own.Uid = ApplicationContext.Current.Uid;
        guild = new()
        {
            Name = "燈火旅團",
            Users = [Member(own, GuildBattleFieldType.None, PlayerPosition.Any), Member(Neighbour, GuildBattleFieldType.Ace, PlayerPosition.Two)],
        };
        Server.Answer("GetTopStatusAsync", new GuildBattleTopResponse { StampInfo = new(), Matching = new() { Guild = guild, OwnUsers = [] } });
        Server.Answer("GetGuild", () => Task.FromResult(guild));
        Server.Answer("GetUserReservedFields", () => Task.FromResult<GuildUserReservedFieldResponse[]>(
            [.. guild.Users.Select(static member => new GuildUserReservedFieldResponse { Uid = member.Uid, ReservedFieldType = member.ReservedFieldType, ReservedFieldPos = member.ReservedFieldPos })]));
        Server.Answer("UpdateEnabledNotifyGuildBattleStart", own);
        Begin();
    }

    private UserResponse Neighbour
    {
        get
        {
            var user = SampleGame.User.UserResponse;
            (user.Uid, user.Name) = (own.Uid + 1, "乙");
            return user;
        }
    }

    [Theory]
    [InlineData(0, ReserveFieldResultType.Reserved, "預約戰場：已預約王牌戰場，\n從下一次排位置起生效。")]
    [InlineData(0, ReserveFieldResultType.Change, "預約戰場：已預約王牌戰場，\n從下一次排位置起生效。")]
    [InlineData(1, ReserveFieldResultType.Change, "變更位置：已和乙交換預約的位置。")]
    [InlineData(1, ReserveFieldResultType.ReleaseAndReverse, "變更位置：從乙手中換到王牌戰場的2號位置。\n對方的預約已經取消。")]
    public void A_member_hears_what_has_become_of_the_place(int place, ReserveFieldResultType result, string message)
    {
        Server.Answer("ReserveGuildBattleFieldAsync", () =>
        {
            guild.Users = [Member(own, GuildBattleFieldType.Ace, (PlayerPosition)place + 1), Member(Neighbour, GuildBattleFieldType.None, PlayerPosition.Any)];
            return Task.FromResult(new GuildBattleReservedFieldResponse { Guild = guild, Result = result });
        });
        var slots = Open();
        slots[place].ReserveButton.OnClick.Invoke();
        if (place == 1)
        {
            Answer(out _);
        }

        Answer(out var heard);
        Assert.Equal((message, "取消"), (heard, slots[place].ReserveButtonText.Text));
    }

    [Fact]
    public void The_reminder_can_be_switched_again_after_a_call_that_failed()
    {
        const string Call = "UpdateEnabledNotifyGuildBattleStart";
        Open();
        var reminder = ((GuildBattlefieldReservationScene)Service.CurrentScene.Value!).EntryAndNotifyInfo.PushOnOff.Selected;
        Server.Answer(Call, static () => Task.FromException<UserResponse>(new IOException("the line is dead")));
        reminder.Value ^= true;
        Play(0.5f);
        reminder.Value ^= true;
        Play(0.5f);
        Assert.Equal(3, Server.Calls.Count(static call => call == Call));
    }

    private static ReservedFieldPlayerPresenter[] Open()
    {
        Finish(Service.NavigateAsync(new GuildBattlefieldReservationSceneArgs()));
        Play(0.5f);
        return ((GuildBattlefieldReservationScene)Service.CurrentScene.Value!).ReservedList.Slots;
    }

    /// <summary>Agrees to a popup and tells what it said.</summary>
    private static void Answer(out string words)
    {
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene { CanGlobalBack: true });
        Play(0.4f);
        var popup = Service.Messages.Box.Value!;
        words = $"{popup.Title.Text}：{popup.Body.Text}";
        popup.OkButton.OnClick.Invoke();
        StepUntil(static () => Service.CurrentScene.Value is GuildBattlefieldReservationScene);
        Play(0.4f);
    }

    private static GuildUserResponse Member(UserResponse user, GuildBattleFieldType field, PlayerPosition position) =>
        new() { Uid = user.Uid, UserModel = user, ReservedFieldType = field, ReservedFieldPos = position };
}
