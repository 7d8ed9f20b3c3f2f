using Solvane.Quorin.Areas.Book.Presenters.CharacterBook;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Server;
using Talmet.Quorin.Components.UI;

namespace Walkthrough;

internal sealed class BookJourneys : Journeys
{
    [Journey(Traveller.Beginner)]
    public void The_book_rewards_each_companion_once()
    {
        Await(Server.TakeTurnAsync(Uid, player =>
        {
            var friend = player.Characters[0];
            friend.SkillLevel = Server.Get<CharacterRecords>().MaxSkillLevelOf(friend);
        }));
        TapFooter("menu");
        See("Menu");
        Tap("book");
        See("BookTop");
        Tap("characters");
        See("CharacterBook");
        Tap("sort");
        See("CharacterSortSetting");
        Escape();
        Reach("CharacterBook");
        Tap(All<CharacterBookUnitPresenter>().First(static tile => tile.RemainingRewardIcon.Visibility.Value == Visibility.Visible));
        See("BookRewardDetail");
        Wait(2);
        Look("stamped");
        Tap("done");
        See("CharacterBookDetail");
        Tap("otherStage");
        Wait(1);
        Look("evolved");
        Escape();
        Reach("CharacterBook");
        var jewels = Jewels();
        Mishaps.Refused = "ReceiveCharacterBookRewardMulti";
        Tap("receiveAll");
        Reach("OkCancelPopUp");
        Tap("ok");
        Read(Mishaps.Excuse);
        Reach("OkCancelPopUp");
        Tap("ok");
        Reach("CharacterBook");
        Tap("receiveAll");
        Reach("OkCancelPopUp");
        Tap("ok");
        See("BookRewardReceiveMultiple");
        Wait(4);
        Look("done");
        Tap("done");
        See("CharacterBook");
        Assert.False(Offers("receiveAll"));
        Assert.True(Jewels() > jewels);
        Filter("角色LvMAX");
        Assert.Equal("38", The<ListCountPresenter>().CurrentCountText.Text);
        Filter("角色LvMAX");
        Filter("技能LvMAX");
        Assert.Equal("40", The<ListCountPresenter>().CurrentCountText.Text);
        Assert.Single(User.UserStamps.AllUserStampsOrderByStampId.Value, static stamp => !stamp.Master.IsDefault);
    }

    /// <summary>Turns a filter on or off.</summary>
    private static void Filter(string name)
    {
        Tap("sort");
        Reach("CharacterSortSetting");
        Tap(name);
        Tap("change");
        Reach("CharacterBook");
    }

    private long Jewels() => Await(Server.TakeTurnAsync(Uid, player => Server.Get<Possessions>().Count(player, ObjectCategory.Jewel, 0)));
}
