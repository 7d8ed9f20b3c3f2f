using Client.Tests.Data;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Gacha.Presenters;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Components.UI;

namespace Client.Tests.Characters;

public sealed class GettingCharactersTests : HubSceneTest
{
    private static readonly SolvaneObjectResponse[] Money = [new() { ObjectCategory = ObjectCategory.Gil, Num = 100 }, new() { ObjectCategory = ObjectCategory.Gil, Num = 50 }];

    public GettingCharactersTests()
    {
        Server.Answer("GetAllData", SampleGame.User.DeckListResponse);
        Begin();
    }

    /// <summary>Of several only the new and the perfect are worth a look, a single one always is.</summary>
    [Theory]
    [InlineData("1010", "阿燁")]
    [InlineData("1010 1020", "")]
    [InlineData("1010 1020! 1030 1040*", "星蘿 茉安")]
    public void Characters_worth_a_look_come_one_after_the_other(string got, string shown)
    {
        var isBack = Open([.. got.Split(' ').Select(static text => Get(text, []))]);
        foreach (var name in shown.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var stage = WaitForNext();
            Assert.Equal(name, stage.GetComponentInChildren<CharacterAnimationBase>()!.CharacterName!.NameText.Text);
            stage.GettingCharactersPresenter.NextStepButton.OnClick.Invoke();
            Play(0.2f);
        }

        StepUntil(isBack);
        Assert.Contains("GetAllData", Server.Calls);
    }

    [Fact]
    public void What_came_in_place_of_levels_is_told_at_the_end()
    {
        var isBack = Open([Get("1010", Money), Get("1020", Money)]);
        var levels = WaitFor<GachaCharacterLevelExcessRewardPopupScene>();
        Assert.Equal("300金幣", Assert.Single(levels.GetComponentsInChildren<GachaCharacterLevelExcessRewardNamePresenter>()).RewardName.Text);
        levels.Presenter.BackButton.OnClick.Invoke();
        WaitFor<GachaCharacterSkillLevelExcessRewardPopupScene>().Presenter.BackButton.OnClick.Invoke();
        StepUntil(isBack);
    }

    private static CharacterGetResultScene WaitForNext()
    {
        StepUntil(static () => Service.CurrentScene.Value is CharacterGetResultScene scene
            && scene.GettingCharactersPresenter.NextStepButton.GetComponent<UIElement>()!.Visibility.Value == Visibility.Visible);
        return (CharacterGetResultScene)Service.CurrentScene.Value!;
    }

    private static T WaitFor<T>()
        where T : class
    {
        StepUntil(static () => Service.CurrentScene.Value is T);
        Play(0.5f);
        return (T)(object)Service.CurrentScene.Value!;
    }

    private static Func<bool> Open(GotCharacterResponse[] got)
    {
        var isBack = false;
        Character.GetCharacterResultAsync(new GiftOpenResultResponse
        {
            CharacterGetResults = got,
            OpenedObjects = [.. got.Select(static entry => entry.CharacterGetResult.SolvaneObject)],
        }).Subscribe(_ => isBack = true);
        return () => isBack;
    }

    /// <param name="text">The character's id, with ! for one who is new and * for one with a perfect skill.</param>
    /// <param name="excess">What comes in place of levels, and of skill levels.</param>
    private static GotCharacterResponse Get(string text, SolvaneObjectResponse[] excess) => new()
    {
        CharacterGetResult = new()
        {
            SolvaneObject = new() { ObjectCategory = ObjectCategory.Character, ObjectId = int.Parse(text[..4]), Num = 1 },
            IsFirstGet = text.EndsWith('!'),
            IsSkillLevelMax = text.EndsWith('*'),
            BeforeRawSkillLevel = 10000,
            AfterRawSkillLevel = 20000,
        },
        LevelExcessRewards = excess,
        SkillLevelExcessRewards = excess,
    };
}
