using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

/// <summary>All that can be summoned now, tab by tab.</summary>
public sealed class GachaTopScene : GachaSceneBase
{
    private GachaTop? model;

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

    private GachaTop Model => model ??= new GachaTop(Args).AddTo(LifetimeDisposables);

    /// <summary>Whoever comes back finds the list at its top, too.</summary>
    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        ScrollViewer.ResetScrollPosition(forceUpdate: true);
        return base.Enter(options).Do(_ => Model.Enabled.Value = true);
    }

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (TutorialGacha.IsTutorial)
        {
            new TutorialGacha(this, GachaPanelCollectionPresenter).NavigateTutorial();
        }
        else
        {
            this.WhenFree(CanUserInput, () => GachaTop.LotteryOmakePopup(Model.UnreadLotteryOmake).SelectMany(_ => Model.ReturnTopGachaPopup()))
                .AddTo(ActiveTimeDisposables);
        }
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        Model.Enabled.Value = false;
        CharacterVoicePlayer.Stop();

        return base.Leave(options);
    }

    protected override void InitializeCore()
    {
        Model.CurrentTab.Skip(1).Subscribe(_ => ScrollViewer.ResetScrollPosition(forceUpdate: true)).AddTo(LifetimeDisposables);

        // The former tab is seen until the new one has its banners.
        Model.CurrentTab.Skip(1).Where(_ => IsActive).SelectMany(_ => Observable.Using(Rendering.KeepPicture, _ => PictureWait.UntilAsync(HasBanners)))
            .Subscribe().AddTo(LifetimeDisposables);
        GachaPanelCollectionPresenter.Initialize(Model.GachaList, SceneShared);
        GachaPlacePresenter.Initialize(Model, SceneShared);
        this.WhenDayBegins(CanUserInput, ComeBackAsync).AddTo(LifetimeDisposables);
        BindClick(Backbutton, GoHome);
        BindClick(GachaHistoryButton, static () => NavigationService.Current.NavigateAsync(new GachaHistorySceneArgs()));
    }

    /// <summary>Tickets, limits and prices may have changed since the list was built.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        Model.GachaTopSceneArgs = Args;
        return Model.LoadAsync(Args.SelectedTab).SelectMany(_ => base.ArriveAsync(arrival));
    }

    /// <summary>Asking has them drawn.</summary>
    private bool HasBanners()
    {
        var empty = GachaPanelCollectionPresenter.GahaPanelPrefab.GachaPanelImage.Sprite;
        return GetComponentsInChildren<GachaPanelPresenter>().All(panel => panel.GachaPanelImage.Sprite is { IsReady: true } banner && banner != empty);
    }

    private static IObservable<Unit> GoHome() => NavigationService.Current.NavigateWithUnloadSelfAsync(new HomeSceneArgs());
}
