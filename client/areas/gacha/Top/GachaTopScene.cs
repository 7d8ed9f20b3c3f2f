using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

/// <summary>All that can be summoned now, tab by tab.</summary>
public sealed class GachaTopScene : GachaSceneBase
{
    private GachaTop model = null!;

    [Stored]
    public GachaPlacePresenter GachaPlacePresenter { get; set; } = null!;

    [Stored]
    public GachaPanelCollectionPresenter GachaPanelCollectionPresenter { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    [Stored]
    public Button Backbutton { get; set; } = null!;

    [Stored]
    public Button GachaHistoryButton { get; set; } = null!;

    protected override object? DefaultArg => new GachaTopSceneArgs();

    private GachaTopSceneArgs Args => RawArg as GachaTopSceneArgs ?? throw new ArgumentNullException("args");

    public override IObservable<Unit> PrepareAsync()
    {
        model = new GachaTop(Args).AddTo(LifetimeDisposables);
        return base.PrepareAsync().SelectMany(_ => model.LoadAsync(Args.SelectedTab));
    }

    /// <summary>Tickets, limits and prices may have changed since the list was built.</summary>
    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        if (stayVisible)
        {
            return base.AdaptAsync(stayVisible, options);
        }

        model.GachaTopSceneArgs = Args;
        return model.LoadAsync(Args.SelectedTab).Do(_ => ScrollViewer.ResetScrollPosition());
    }

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options) =>
        base.Enter(stayVisible, options).Do(_ => model.Enabled.Value = true);

    public override void OnReady(bool stayVisible, NavigationOptions options)
    {
        base.OnReady(stayVisible, options);
        if (!stayVisible && TutorialGacha.IsTutorial)
        {
            new TutorialGacha(this, GachaPanelCollectionPresenter).NavigateTutorial();
        }
        else if (!stayVisible)
        {
            this.WhenFree(CanUserInput, () => GachaTop.LotteryOmakePopup(model.UnreadLotteryOmake).SelectMany(_ => model.ReturnTopGachaPopup()))
                .AddTo(LifetimeDisposables);
        }
    }

    public override IObservable<Unit> Leave(bool stayVisible, NavigationOptions options)
    {
        if (!stayVisible)
        {
            model.Enabled.Value = false;
            CharacterVoicePlayer.Stop();
        }

        return base.Leave(stayVisible, options);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        NavigationService.Current.SceneStack.Count == 0 && CanGlobalBackCore() ? GoHome() : base.GlobalBack(backType);

    protected override void InitializeCore()
    {
        model.CurrentTab.Skip(1).Subscribe(_ => ScrollViewer.ResetScrollPosition(forceUpdate: true)).AddTo(LifetimeDisposables);
        GachaPanelCollectionPresenter.Initialize(model.GachaList, SceneShared);
        GachaPlacePresenter.Initialize(model, SceneShared);
        BindClick(Backbutton, GoHome);
        BindClick(GachaHistoryButton, static () => NavigationService.Current.NavigateAsync(new GachaHistorySceneArgs()));
    }

    private static IObservable<Unit> GoHome() => NavigationService.Current.NavigateWithUnloadSelfAsync(new HomeSceneArgs());
}
