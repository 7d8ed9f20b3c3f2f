using Solvane.Quorin.Areas.Book.Presenters.BookRewardDetail;
using Solvane.Quorin.Areas.Book.Presenters.CharacterBook;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Book;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Quorin.Features.Terms;
using Solvane.Server;
using Talmet.Quorin.Components.UI;

namespace Walkthrough;

internal sealed class BookJourneys : Journeys
{
    private const int Newcomer = 1090;

    [Journey(Traveller.Beginner)]
    public void The_book_rewards_each_companion_once()
    {
        OnServer(player =>
        {
            var friend = player.Characters[0];
            friend.SkillLevel = Server.Get<CharacterRecords>().MaxSkillLevelOf(friend);
        });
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
        Tap("zoom");
        Wait(1);
        Escape();
        Wait(1);
        Tap("otherStage");
        Wait(1);
        Look("evolved");
        Escape();
        Reach("CharacterBook");
        var jewels = Count(ObjectCategory.Jewel);
        Tap("receiveAll");
        Refuse("ReceiveCharacterBookRewardMulti", static () => Agree());
        Reach("CharacterBook");
        Tap("receiveAll");
        Agree();
        See("BookRewardReceiveMultiple");
        Wait(4);
        Look("done");
        Tap("banners");
        Reach("GachaTop");
        OnServer(player => Server.Get<Possessions>().Give(player, new Reward(ObjectCategory.Character, Newcomer, 1)));
        Escape();
        Reach("BookRewardReceiveMultiple");
        Tap("done");
        See("CharacterBook");

        // Who was summoned meanwhile has a reward waiting as well, once the book is opened anew.
        Escape();
        Reach("BookTop");
        Tap("characters");
        Reach("CharacterBook");
        Tap("receiveAll");
        Agree();
        Reach("BookRewardReceiveMultiple");
        Wait(4);
        Tap("done");
        Reach("CharacterBook");
        Assert.False(Offers("receiveAll"));
        Assert.True(Count(ObjectCategory.Jewel) > jewels);

        // The friend's two stages have given what skills bring.
        var pages = CharacterMasterCache.All.Count;
        Filter("角色LvMAX");
        Assert.Equal($"{pages - 2}", The<ListCountPresenter>().CurrentCountText.Text);
        Filter("角色LvMAX");
        Filter("技能LvMAX");
        Assert.Equal($"{pages}", The<ListCountPresenter>().CurrentCountText.Text);
        Assert.Single(User.UserStamps.AllUserStampsOrderByStampId.Value, static stamp => !stamp.Master.IsDefault);
    }

    [Journey]
    public void Pages_turn_in_a_ring_and_reward_whoever_looks_at_them()
    {
        Open(new CharacterBookSceneArgs());
        Reach("CharacterBook");
        Refuse("ReceiveCharacterBookReward", static () => Tap(All<CharacterBookUnitPresenter>()[0]));
        Reach("CharacterBookDetail");
        var first = ShownGroup();

        Turn("left");
        var last = ShownGroup();
        Assert.NotEqual(first, last);
        Reach("BookRewardDetail");
        Read(Term.Book.GetBookReward.GetTerm());
        Tap("done");
        Reach("CharacterBookDetail");

        Turn("right");
        Assert.Equal(first, ShownGroup());
        Reach("BookRewardDetail");
        Read(Term.Book.GetBookReward.GetTerm());
        Wait(2);
        Assert.Equal(All<BookRewardDetailUnitPresenter>().Count(static row => row.IsClearedIcon.Visibility.Value == Visibility.Visible), ReceivedTiers(first));
        Tap("done");
        Reach("CharacterBookDetail");

        Tap("rewards");
        See("BookRewardDetail");
        Read(Term.Book.CharacterRewardList.GetTerm());
        Assert.Equal(All<BookRewardDetailUnitPresenter>().Count(static row => row.IsClearedIcon.Visibility.Value == Visibility.Visible), ReceivedTiers(first));
        Tap("done");
        Reach("CharacterBookDetail");

        static int ShownGroup() => CharacterMasterCache.ByCharacterId[SpectacleTheater.Current.CurrentCharacter!.CharacterId].CharacterGroupId;

        static int ReceivedTiers(int group) => User.UserCharacterBook.ByCharacterGroupId[group]
            .Where(static entry => entry.ReceiveReward)
            .Sum(static entry => CharacterBookRewardMasterCache.ByCharacterGroupIdAndRewardCategory[(entry.CharacterGroupId, entry.RewardCategory)].Count());

        static void Turn(string arrow)
        {
            var group = ShownGroup();
            Tap(arrow);
            Until(() => ShownGroup() != group);
        }
    }

    /// <summary>Turns a filter on or off.</summary>
    private static void Filter(string name)
    {
        Tap("sort");
        Reach("CharacterSortSetting");
        Tap(name);
        Tap("submit");
        Reach("CharacterBook");
    }
}
