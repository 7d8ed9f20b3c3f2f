/*
 * Follows links from the news into the game and checks where they lead and what the player can do
 * meanwhile. The tests prepare the server's answers or the starting scene, call NewsNavigation,
 * and then read the current scene, the input state or the message box.
 */
using Client.Tests.Data;
using Client.Tests.Navigation;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Book;
using Solvane.Share.Responses.Help;

namespace Client.Tests.NewsBoard;

public sealed class LinkTests : HubSceneTest
{
    [Fact]
    public void The_book_of_companions_opens_with_what_was_reached_since_the_login()
    {
        Server.Answer<UserCharacterBookResponse[]>("RenewCharacterBooks", [new() { CharacterGroupId = CharacterMasterCache.ByCharacterGroupId.First().Key, RewardCategory = CharacterBookRewardCategory.FirstGet }]);
        Begin("Elsewhere");
        Finish(NewsNavigation.NavigateByNavigationType(NewsNavigationType.CharacterBook));
        Assert.Equal("CharacterBook", Service.CurrentScene.Value!.SceneName);
        Assert.Single(ApplicationContext.Current.User.UserCharacterBook.ByCharacterGroupId);
    }

    [Fact]
    public void What_lies_below_a_link_takes_no_input_until_the_link_has_led_somewhere()
    {
        // Holds the server's reply back until SetResult, so the test can look at the time in
        // between.
        var answer = new TaskCompletionSource<NewsInfoResponse?>();
        Server.Answer("GetTargetUserNews", () => answer.Task);
        Begin("Elsewhere");
        // Leaves Start first; otherwise the wait for Start below would be over at once.
        Finish(Service.NavigateAsync(new Args("Elsewhere")));
        var way = NewsNavigation.NavigateToNewsDetail(1);
        way.Subscribe();
        StepUntil(static () => Service.CurrentScene.Value!.SceneName == "Start");
        Play(1);
        Assert.False(SolvaneSceneBase.IsUserInputEnabled);

        // With null there is no news to open, yet input must be given back.
        answer.SetResult(null);
        Play(0.1f);
        Assert.True(SolvaneSceneBase.IsUserInputEnabled);
    }

    [Theory]
    [InlineData(NewsNavigationType.EventTop)]
    [InlineData(NewsNavigationType.GemShop)]
    public void News_that_are_read_before_the_game_lead_nowhere_in_it(NewsNavigationType type)
    {
        Begin("Elsewhere");
        Finish(Service.NavigateAsync(new TitleWithMenuSceneArgs()));
        // Not passed to Finish, because the message is examined while it is still unanswered.
        NewsNavigation.NavigateByNavigationType(type).Subscribe();
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene);
        Assert.StartsWith("請先進入遊戲", Service.Messages.Box.Value!.Body.Text);
    }
}
