using System.Runtime.CompilerServices;
using Client.Tests.Data;
using Gallery;
using Solvane.Quorin.Areas.LoginBonus.Presenters;
using Solvane.Quorin.Areas.LoginBonus.Scenes;
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Scene;
using Solvane.Share.Enums;
using Solvane.Share.Responses.LoginBonus;
using Talmet.Quorin.Asset;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Scene;

namespace Client.Tests.LoginBonus;

public sealed class LoginBonusSceneTests : HubSceneTest
{
    // Made before the base gives the test a content folder of its own.
    private readonly ContentLoader loader = new();

    public LoginBonusSceneTests()
    {
        AssetLoader.AddHandler(loader);
        ApplicationContext.Current.HomeLoginBonusObservable = null;
        Begin();
    }

    public override void Dispose()
    {
        base.Dispose();
        AssetLoader.RemoveHandler(loader);
    }

    [Fact]
    public void A_tap_counts_only_after_a_moment()
    {
        var closed = Open(new ContinuousLoginBonusSceneArgs(new(new() { ContinuousLoginBonus = new(7, 3, new(ObjectCategory.Gil, 0, 12345), false) })));
        var scene = (ContinuousLoginBonusScene)Current;
        Assert.Equal("<color=#42f448>7天</color>連續登入中！", scene.ContinuousDaysText.Text);
        Assert.Equal(("×12345", 19), (scene.ItemPresenter.ItemIcon.NumText.Text, scene.ItemPresenter.ItemIcon.NumText.Source!.FontSize));
        Tap(scene.SkilpOrCloseButton);
        Play(1);
        Assert.Equal((scene, Visibility.Hidden), (Current, scene.DummyOkButton.Visibility.Value));

        Play(1.2f);
        Assert.Equal(Visibility.Visible, scene.DummyOkButton.Visibility.Value);
        Tap(scene.SkilpOrCloseButton);
        StepUntil(() => closed.Value);
        Assert.Equal("Start", Current.SceneName);
    }

    [Fact]
    public void The_daily_bonus_stamps_todays_reward_then_shows_the_next_and_leads_on()
    {
        var closed = Open(new LoginBonusSceneArgs(LoginBonusInfo.GetLoginBonusInfo(new() { DailyLoginBonus = new()
        {
            UnlockedBonusOrder = 2,
            CurrentPageItems = Week(1),
            NextPageItems = Week(2),
        } }).Await()));
        var scene = (LoginBonusScene)Current;
        Play(2.6f);
        var grid = scene.ItemListPresenter.ItemListParent;
        Assert.Equal((2, 4), (grid.Rows.Value, grid.Columns.Value));
        Assert.Equal("Received Stamped Coming Coming Coming Coming Coming", States(scene));

        Tap(scene.SkipOrCloseButton);
        Play(2.6f);
        Assert.Equal("Coming Coming Coming Coming Coming Coming Coming", States(scene));
        Assert.Equal(Visibility.Visible, scene.DummyOkButton.Visibility.Value);

        Tap(scene.SkipOrCloseButton);
        StepUntil(() => closed.Value);
    }

    [Fact]
    public void After_a_number_of_days_the_next_reward_is_shown_and_missions_can_be_reached()
    {
        var closed = Open(new TotalLoginBonusSceneArgs(new(new() { Rewards = new()
        {
            CurrentLoginDays = 30,
            CurrentItem = new() { ObjectCategory = ObjectCategory.Gil, Num = 1 },
            NextLoginDays = 60,
            NextItem = new() { ObjectCategory = ObjectCategory.Jewel, Num = 2 },
        } })));
        var scene = (TotalLoginBonusScene)Current;
        Assert.Equal(Visibility.Hidden, scene.NextButtonsBase.Visibility.Value);

        // Before this time's reward has come.
        scene.OkButton.OnClick.Invoke();
        Play(1.5f);
        Assert.Equal(Visibility.Visible, scene.NextButtonsBase.Visibility.Value);
        var shown = scene.EffectRoot.GetComponentsInChildren<TotalLoginBonusAnimation>().Select(static effect => effect.ItemNameText?.text).OfType<string>();
        Assert.Equal("魔寶石", Assert.Single(shown));

        scene.ToMissionButton.OnClick.Invoke();
        StepUntil(() => closed.Value);
        Assert.NotNull(ApplicationContext.Current.HomeLoginBonusObservable);
    }

    private static SolvaneSceneBase Current => (SolvaneSceneBase)Service.CurrentScene.Value!;

    private static StrongBox<bool> Open(SceneArgsBase screen)
    {
        var closed = new StrongBox<bool>();
        Service.NavigateWithWaitResultAsync<Unit>(screen, false).Subscribe(_ => closed.Value = true);
        StepUntil(() => Service.CurrentScene.Value?.SceneName == screen.SceneName && !SolvaneSceneBase.OnNavigation.Value);
        return closed;
    }

    private static void Tap(ObservableLongPointerDownTrigger area)
    {
        area.OnPointerDown(new(null));
        area.OnPointerClick(new(null));
    }

    private static string States(LoginBonusScene scene) => string.Join(' ', scene.ItemListPresenter.GetComponentsInChildren<LoginBonusItemPresenter>()
        .Select(item => item.GetComponent<Animator>()!.GetCurrentState()).Select(state => new[] { "Coming", "Received", "Stamped" }.First(state.IsName)));

    private static LoginBonusMasterResponse[] Week(int page) => [.. Enumerable.Range(1, 7).Select(order => new LoginBonusMasterResponse
    {
        BonusId = 1,
        PageNo = page,
        Order = order,
        Category = ObjectCategory.Gil,
        Num = order,
    })];
}
