using System.Text.Json;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data.General;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Character;
using Solvane.Share.Responses.Item;
using Solvane.Share.Responses.User;

namespace Client.Tests.Data;

public sealed class PlayerTests : LoadedGame
{
    [Theory]
    [InlineData(10, 400, 12, 140)]
    [InlineData(49, 400, 50, 140)]
    [InlineData(10, 179, 10, 1)]
    [InlineData(10, 180, 11, 180)]
    [InlineData(10, -10, 10, 190)]
    public void Stamina_comes_back_point_by_point(int ap, int secondsAgo, int expected, int untilNext)
    {
        User.UserStatusInfo.MaxAp.Value = 50;
        User.UserStatusInfo.UserAp.UpdateByResponse(new() { Ap = ap, LastUpdate = Now.AddSeconds(1 - secondsAgo) });

        Player.Play(1.02f);

        Assert.Equal(expected, User.UserStatusInfo.UserAp.Ap.Value);
        Assert.Equal(untilNext, User.UserStatusInfo.UserAp.ChargeTime.Value.TotalSeconds);
    }

    [Fact]
    public void Stamina_beyond_the_maximum_stays()
    {
        User.UserStatusInfo.MaxAp.Value = 50;
        User.UserStatusInfo.UserAp.UpdateByResponse(new() { Ap = 55, LastUpdate = Now.AddDays(-1) });

        Player.Play(1.1f);

        Assert.Equal(55, User.UserStatusInfo.UserAp.Ap.Value);
    }

    [Fact]
    public void A_new_day_asks_for_the_boost_count_once_and_not_again_while_the_answer_is_on_its_way()
    {
        var reply = new TaskCompletionSource<UserResponse>();
        Server.Answer("GetUserData", () => reply.Task);
        var counts = new List<int>();
        User.ApBoostCount.UpdateByResponse(new() { LastUpdate = Now });
        User.ApBoostCount.UpdateBoostCountEvent.Subscribe(counts.Add);

        Now = Now.AddDays(1);
        Player.Play(1.5f);
        Assert.Empty(Server.Calls);

        // From here on somebody is logged in.
        ApplicationContext.Current.SetAuthInfo(JsonSerializer.Deserialize<UserAuthenticationInfo>("""{ "Uid": 1 }""")!);
        Player.Play(3.5f);
        ApplicationContext.Current.AuthInfo = null;
        Assert.Equal(["GetUserData"], Server.Calls);

        reply.SetResult(new() { UserApBoostCountResponse = new() { BoostCount = 3, LastUpdate = Now } });
        Waiting.WaitUntil(() => counts.Count > 0);
        Player.Play(2);
        Assert.Equal([3], counts);
        Assert.Single(Server.Calls);
    }

    [Theory]
    [InlineData("2026-03-05", "2026-03-20", 700)]
    [InlineData("2026-03-05", "2026-04-01", 0)]
    [InlineData("2025-12-30", "2026-01-02", 0)]
    [InlineData(null, "2026-01-02", 0)]
    public void Only_payments_of_this_month_count(string? paid, string now, int expected)
    {
        var record = SampleGame.User.UserResponse;
        record.LastMonthlyTotalPayment = 700;
        record.LastPaymentDate = paid is null ? null : DateTime.Parse(paid);
        User.UserStatusInfo.UpdateByResponse(record);
        Now = DateTime.Parse(now);

        Assert.Equal(expected, User.UserStatusInfo.CurrentMonthlyTotalPayment);
    }

    [Fact]
    public void What_a_reply_leaves_out_or_empty_stays()
    {
        var characters = User.CharacterList.All.Count;

        User.ReplaceUserData(new SolvaneUserDataResponse
        {
            Jewels = new() { PayJewel = 100, FreeJewel = 20 },
            Characters = [],
            Items = [new UserItemResponse { ItemId = 5, Num = 2 }],
        });

        Assert.Equal(120, User.UserJewel.TotalJewel.Value);
        Assert.Equal(characters, User.CharacterList.All.Count);
        Assert.Equal(2, User.UserItems.GetHasNum(5));
        Assert.Equal(0, User.UserItems.GetHasNum(6));
    }

    [Fact]
    public void Stronger_characters_make_the_current_deck_stronger()
    {
        var before = User.TotalPowor.Value;
        CharacterResponse[] characters = SampleGame.User.UserCharacterResponses;
        foreach (var character in characters)
        {
            character.CurrentPower.Attack += 1000;
        }

        User.ReplaceUserData(new SolvaneUserDataResponse { Characters = characters });

        Assert.True(User.TotalPowor.Value >= before + 1000);
        Assert.Equal(User.DeckManager.GetCurrentDeck().TotalParameter, User.TotalPowor.Value);
        Assert.True(User.DeckManager.ShouldUpdateByServerData);
    }

    [Fact]
    public void Settings_go_to_the_server_only_when_they_change()
    {
        var settings = new UserSystemSettings(new() { NotifyNews = true });
        Server.Answer("UpdateSystemSettings", Unit.Default);

        settings.UpdateSettings(false, false, true, false, false, ChatNotificationTargetType.AllUser, false, PowerSavingMode.None).Await();
        Assert.Empty(Server.Calls);

        settings.UpdateSettings(false, false, true, false, false, ChatNotificationTargetType.Friend, false, PowerSavingMode.None).Await();
        Assert.Equal(["UpdateSystemSettings"], Server.Calls);
    }

    [Fact]
    public void The_profile_follows_the_avatars_sex()
    {
        var record = SampleGame.User.UserResponse;
        record.AvatarInfos = new() { [CharacterSex.Female] = new() { AvatarHairId = 9 } };
        record.AvatarSex = CharacterSex.Female;
        User.UserInfo.UpdateByResponse(record);
        Assert.Equal(9, User.UserInfo.AvatarInfo.Value.AvatarHairId);

        User.UserInfo.AvatarSex.Value = CharacterSex.Male;

        Assert.Equal(0, User.UserInfo.AvatarInfo.Value.AvatarHairId);
        Assert.Equal(7, User.UserInfo.AutoSerifs.Length);
    }

    [Fact]
    public void Filling_the_model_anew_ends_the_timers_of_the_old_parts()
    {
        var old = User.UserStatusInfo.UserAp;
        User.Initial(SampleGame.User);
        old.UpdateByResponse(new() { Ap = 0, LastUpdate = Now.AddHours(-1) });

        Player.Play(1.5f);

        Assert.Equal(0, old.Ap.Value);
    }

    [Fact]
    public void Stamps_lie_on_the_palette_where_the_player_put_them()
    {
        StampMasterCache.Table.Register(new StampMasterResponse { StampId = 3 }, new() { StampId = 7 });

        var stamps = new UserStamps(new()
        {
            StampIds = [7, 3],
            PageSetting = [new() { StampId = 7, Page = 1, OrderInPage = 4 }, new() { StampId = 3, Page = 1, OrderInPage = 4 }, new() { StampId = 3, Page = 2 }],
        });

        Assert.Equal([3, 7], stamps.AllUserStampsOrderByStampId.Value.Select(stamp => stamp.Master.StampId));
        Assert.Equal(UserStamps.PageCount * UserStamps.StampsPerPage, stamps.PagedStamps.Value.Length);
        Assert.Equal([(7, (1, 4))], stamps.PagedStamps.Value.Where(place => place.Stamp.Master.StampId != 0).Select(place => (place.Stamp.Master.StampId, place.PageAndOrderKeyOwnedByUser)));
    }

    [Fact]
    public void The_avatar_has_one_line_for_each_occasion()
    {
        var record = SampleGame.User.UserResponse;
        record.AutoSerifs = [new() { AutoSerifType = AutoSerifType.WinBattle, Text = "first" }, new() { AutoSerifType = AutoSerifType.WinBattle, Text = "second" }];
        record.DeckNumPlus = new() { [RoleType.Healer] = 2 };
        User.UserInfo.DeckNumPlus[RoleType.Fighter] = 1;

        User.UserInfo.UpdateByResponse(record);

        Assert.Equal([null, "first", null, null, null, null, null], User.UserInfo.AutoSerifs.Select(line => line.Text));
        Assert.Equal((1, 2), (User.UserInfo.DeckNumPlus[RoleType.Fighter], User.UserInfo.DeckNumPlus[RoleType.Healer]));
    }

    [Fact]
    public void The_same_power_can_be_shown_again()
    {
        var shown = 0;
        using var watch = User.TotalPowor.Skip(1).Subscribe(_ => shown++);

        User.UpdateTotalPowor();
        Assert.Equal(0, shown);

        User.ForcePlayTotalPowerChangeAnimation();
        Assert.Equal(1, shown);
    }
}
