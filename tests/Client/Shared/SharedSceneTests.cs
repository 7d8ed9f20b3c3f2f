using Client.Tests.Navigation;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Enums;
using Talmet.Quorin.Scene;

namespace Client.Tests.Shared;

public sealed class SharedSceneTests : GameSceneTest
{
    private static readonly (string, string)[] Hours = [("20", "20:00"), ("21", "21:00"), ("22", "22:00")];

    [Theory]
    [InlineData(2, false, "21:00", "21")]
    [InlineData(1, true, "20:00", "20")]
    [InlineData(2, false, "取消", null)]
    public void A_choice_is_answered_with_its_key_and_a_cancellation_with_none(int columns, bool isolatesFirst, string label, string? key)
    {
        Begin();
        var answer = Service.NavigateWithWaitResultAsync<string?>(
            new SelectListPopupSceneArgs { ItemList = Hours, HorizontalNum = columns, IsIsolateFirst = isolatesFirst }, true);
        Tap<SelectListPopupScene>(label);
        Assert.Equal([key], Finish(answer));
    }

    [Fact]
    public void A_player_who_has_to_choose_finds_no_way_around_it()
    {
        Begin();
        Service.NavigateWithWaitResultAsync<string?>(new SelectListPopupSceneArgs { ItemList = Hours, DisableList = ["21"], DenyCancel = true }, true);
        var popup = WaitFor<SelectListPopupScene>();
        Assert.False(popup.CanGlobalBack);
        Assert.Equal([("20:00", true), ("21:00", false), ("22:00", true)], popup.GetComponentsInChildren<Button>().Select(static button => (LabelOf(button), button.Interactable)));
    }

    [Theory]
    [InlineData("0", 1)]
    [InlineData("24", 0.5f)]
    [InlineData("47", 0)]
    public void A_long_list_opens_at_the_present_choice(string key, float height)
    {
        Begin();
        Service.NavigateWithWaitResultAsync<string?>(new SelectListPopupSceneArgs { ItemList = [.. Enumerable.Range(0, 48).Select(static number => ($"{number}", $"{number}"))], SelectedKey = key }, true);
        var list = WaitFor<SelectListPopupScene>().GetComponentInChildren<ScrollRect>()!;
        Play(0.5f);
        Assert.Equal(height, list.VerticalNormalizedPosition, 0.1f);
    }

    [Fact]
    public void An_important_step_is_taken_before_its_popup_closes()
    {
        Begin();
        var (work, begun) = (new Subject<Unit>(), 0);
        var answer = Ask(() =>
        {
            begun++;
            return work;
        });
        Tap<ImportantlyExecutePopupScene>("拆下");
        Play(0.5f);
        Assert.Equal(1, begun);
        Assert.False(WaitFor<ImportantlyExecutePopupScene>(isOpen: false).CanGlobalBack);

        work.OnNext(Unit.Default);
        Assert.Equal([true], Finish(answer));
    }

    [Theory]
    [InlineData("取消", false)]
    [InlineData("拆下", true)]
    public void An_important_step_can_be_left_out(string label, bool result)
    {
        Begin();
        var answer = Ask(null);
        Tap<ImportantlyExecutePopupScene>(label);
        Assert.Equal([result], Finish(answer));
    }

    [Theory]
    [InlineData(false, DialogResult.OK)]
    [InlineData(true, DialogResult.Cancel)]
    public void An_animation_under_a_cover_ends_or_is_cut_short(bool taps, DialogResult result)
    {
        Begin();
        var (approval, end) = (new Subject<Unit>(), new Subject<Unit>());
        var answer = Service.NavigateWithWaitResultAsync<DialogResult>(new OverlaySceneArgs(approval, end), true);
        StepUntil(static () => Service.CurrentScene.Value is OverlayScene && !SolvaneSceneBase.OnNavigation.Value);
        var cover = (OverlayScene)Service.CurrentScene.Value!;
        cover.OverlayButton.OnClick.Invoke();
        Play(0.5f);
        Assert.Same(cover, Service.CurrentScene.Value);

        if (taps)
        {
            approval.OnNext(Unit.Default);
            cover.OverlayButton.OnClick.Invoke();
        }
        else
        {
            end.OnNext(Unit.Default);
            end.OnCompleted();
        }

        Assert.Equal([result], Finish(answer));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_empty_scene_leads_on_and_leaves_nothing_behind(bool unloadsAll)
    {
        Begin("Battle");
        Service.NavigateAsync(new EmptySceneArgs { ActualSceneArgs = new Args("Battle"), UnloadAllScene = unloadsAll });
        StepUntil(static () => Service.CurrentScene.Value?.SceneName == "Battle" && SceneManager.Scenes.All(static scene => scene.Name != "EmptyScene"));
        Assert.Equal(!unloadsAll, SceneManager.Scenes.Any(static scene => scene.Name == "Start"));
    }

    private static IObservable<bool> Ask(Func<IObservable<Unit>>? action) =>
        Service.NavigateWithWaitResultAsync<bool>(new ImportantlyExecutePopupSceneArgs("拆下飾品", "要拆下來嗎？", "拆下", action), true);

    private static T WaitFor<T>(bool isOpen = true)
        where T : SolvaneSceneBase
    {
        StepUntil(() => Service.CurrentScene.Value is T && !SolvaneSceneBase.OnNavigation.Value && (!isOpen || !Service.IsNavigating || Service.CurrentScene.Value is IPopup));
        Play(0.5f);
        return (T)Service.CurrentScene.Value!;
    }

    private static void Tap<T>(string label)
        where T : SolvaneSceneBase => WaitFor<T>().GetComponentsInChildren<Button>().Single(button => LabelOf(button) == label).OnClick.Invoke();

    private static string LabelOf(Button button) => button.GetComponentInChildren<Text>()!.text;
}
