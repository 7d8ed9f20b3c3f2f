using Client.Tests.Data;
using Solvane.Quorin.Areas.News.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Book;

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

    [Theory]
    [InlineData(NewsNavigationType.EventTop)]
    [InlineData(NewsNavigationType.GemShop)]
    public void News_that_are_read_before_the_game_lead_nowhere_in_it(NewsNavigationType type)
    {
        Begin("Elsewhere");
        Finish(Service.NavigateAsync(new TitleWithMenuSceneArgs()));
        NewsNavigation.NavigateByNavigationType(type).Subscribe();
        StepUntil(static () => Service.Messages.Box.Value is OkCancelPopUpScene);
        Assert.StartsWith("請先進入遊戲", Service.Messages.Box.Value!.Body.Text);
    }
}
