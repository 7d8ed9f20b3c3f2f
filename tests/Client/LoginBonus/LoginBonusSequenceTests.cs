using Client.Tests.Data;
using Client.Tests.Server;
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Share.Enums;
using Solvane.Share.Responses.LoginBonus;

namespace Client.Tests.LoginBonus;

public sealed class LoginBonusSequenceTests : LoadedGame
{
    private readonly RecordedNavigation navigation = RecordedNavigation.Install();

    private static LoginBonusMasterResponse[] Slots => [new() { BonusId = 1, PageNo = 1, Order = 1, Category = ObjectCategory.Gil, Num = 1 }];

    private static LoginBonusResponse Everything => new()
    {
        BeginnerLoginBonus = new() { UnlockedBonusPageNo = 1, UnlockedBonusOrder = 1, AllItems = Slots },
        ComebackLoginBonus = new() { UnlockedBonusPageNo = 1, UnlockedBonusOrder = 1, AllItems = Slots },
        DailyLoginBonus = new() { UnlockedBonusOrder = 1, CurrentPageItems = Slots, NextPageItems = Slots },
        LimitedTimeLoginBonuses = [new(LimitedTimeLoginBonusKind.Morning, Slots, 0, true)],
        ContinuousLoginBonus = new(5, 5, new(ObjectCategory.Gil, 0, 1), true),
        TotalLoginBonus = new() { Rewards = new() },
    };

    [Fact]
    public void Every_bonus_has_its_turn()
    {
        Show(Everything);
        Assert.Equal("BeginnerLoginBonus ComebackLoginBonus LoginBonus LimitedTimeLoginBonus ContinuousLoginBonus TotalLoginBonus", navigation.Names);
    }

    [Fact]
    public void The_next_bonus_waits_until_the_player_has_seen_the_one_before()
    {
        LoginBonusSequence.ShowAsync(Everything).Subscribe();
        Assert.Equal("BeginnerLoginBonus", navigation.Names);
    }

    [Fact]
    public void What_is_empty_or_known_already_is_left_out()
    {
        Show(new() { SpecialLoginBonuses = [], LimitedTimeLoginBonuses = [], TotalLoginBonus = new() { IsUnlockedAlready = true } });
        Assert.Empty(navigation.Visited);
    }

    [Fact]
    public void A_bonus_that_cant_be_shown_doesnt_keep_the_player()
    {
        var response = Everything;
        response.BeginnerLoginBonus.UnlockedBonusOrder = 9;
        Show(response);
        Assert.StartsWith("ComebackLoginBonus", navigation.Names);
    }

    private void Show(LoginBonusResponse response)
    {
        navigation.Answer.OnNext(Unit.Default);
        LoginBonusSequence.ShowAsync(response).Await();
    }
}
